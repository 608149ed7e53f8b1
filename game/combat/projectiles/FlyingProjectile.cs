namespace Drossen;

/// <summary>Flies straight and tests its way for hits in each physics step: the nearest collider first, each one once.</summary>
public abstract class FlyingProjectile : AbstractProjectile
{
    /// <summary>Each test begins this far behind the projectile: a victim that runs towards it may have passed it between two steps.</summary>
    private const float LOOK_BACK = 1;
    private const float HEAD_HEIGHT = 6.5f;
    /// <summary>A shooter this close to a cover fires over it.</summary>
    private const float COVER_REACH = 5;
    private static readonly int MET = Layers.Mask("Environment", "FloorRoof", "Turrets", "PlayerShield", "Player", "Enemies", "Destructible");

    internal float _radius = 0.15f;

    private readonly List<Hit> _ahead = [];
    private readonly List<Collider> _around = [], _met = [];
    private float _lifeLeft;
    private bool _firstFrameCheckDone;
    private int _flight;

    protected float _speed;

    /// <summary>How long it flies, in game seconds.</summary>
    protected abstract float Life { get; }

    protected override void OnEnable()
    {
        _lifeLeft = Life;
        Transform.LocalRotation = Quaternion.Identity;
    }

    protected override void OnDisable() => Land();

    private protected void Land()
    {
        _flight++;
        _met.Clear();
        _firstFrameCheckDone = false;
    }

    /// <summary>Starts at the owner's muzzle, at the height at which all shots fly. Shots of enemies are half as fast, so that they can be dodged.</summary>
    protected void Launch(IShooter owner, float heading, float speed)
    {
        SetOwner(owner);
        _speed = _ownerLayer == Layers.Number("Enemies") ? speed / 2 : speed;
        Transform.Angles = Transform.Angles with { Y = heading };
        Transform.Position = owner.ShootStartPoint.Position with { Y = GameData.PROJECTILES_HEIGHT_FROM_GROUND };
    }

    /// <summary>The first step only looks, from the owner to the muzzle: a barrel reaches through thin walls and into whoever stands close.</summary>
    protected override void OnPhysics()
    {
        if (_firstFrameCheckDone)
            Move(_speed * Time.Step);
        else
            LeaveBarrel();
        _lifeLeft -= Time.Step;
        if (_lifeLeft <= 0 && Object.IsActive)
            Return();
    }

    private protected void LeaveBarrel()
    {
        _firstFrameCheckDone = true;
        var muzzle = Transform.Position;
        var from = _owner.Object.Transform.Position with { Y = muzzle.Y };
        Physics.OverlapSphere(from, _radius, MET, _around);
        int flight = _flight;
        foreach (var collider in _around)
            if (!Meet(collider, muzzle, flight))
                return;
        if (Sweep(from, muzzle, 0))
            Transform.Position = muzzle;
    }

    private protected void Move(float length)
    {
        var to = Transform.Position + Transform.Forward * length;
        if (Sweep(Transform.Position - Transform.Forward * LOOK_BACK, to, LOOK_BACK))
            Transform.Position = to;
    }

    /// <summary>Meets everything between two points; false when something has stopped it.</summary>
    private bool Sweep(Vector3 from, Vector3 to, float passed)
    {
        int flight = _flight;
        var direction = Misc.Direction(from, to);
        Physics.SphereCastAll(from, _radius, direction, Vector3.Distance(from, to), MET, _ahead);
        foreach (var hit in _ahead)
            if (!Meet(hit.Collider, from + direction * Math.Max(hit.Distance, passed), flight))
                return false;
        return true;
    }

    private bool Meet(Collider collider, Vector3 place, int flight)
    {
        if (_met.Contains(collider) || IsOwners(collider.Object))
            return true;
        _met.Add(collider);
        if (collider.Object.Layer == Layers.Number("Turrets") && Vector3.Distance(place, _owner.Object.Transform.Position) < COVER_REACH)
            return true;
        Transform.Position = place;
        OnMeet(collider);
        return _flight == flight;
    }

    private bool IsOwners(SceneObject? o)
    {
        while (o != null && o != _ownerBody)
            o = o.Parent;
        return o != null;
    }

    /// <summary>Called with the projectile at the point of contact. `Return` ends the flight.</summary>
    protected abstract void OnMeet(Collider collider);

    /// <summary>Walls and the player's shield stop it; the shield lets the player's own shots out.</summary>
    protected bool IsStoppedBy(Collider collider)
    {
        int layer = collider.Object.Layer;
        return CollidingWithEnvironmentOrFloorRoofOrCover(layer) || CollidingWithPlayerShield(layer) && _ownerLayer != PlayerLayer;
    }

    /// <summary>Enemies hit each other too; nobody else hits his own side.</summary>
    protected bool MayDamage(Collider collider) =>
        CollidingWithKillable(collider.Object.Layer) && (_ownerLayer == Layers.Number("Enemies") || collider.Object.Layer != _ownerLayer);

    protected IKillable? Damage(Collider collider, int damage, float force, BlowKind kind = BlowKind.Plain)
    {
        if (collider.GetAbove<IKillable>() is not { } victim)
            return null;
        victim.Take(new(damage, _owner.Object.Transform.Position, force, kind, CountsForAccuracy: true, IsHard: _owner.IsAnnounced, By: _owner.Object));
        return victim;
    }

    /// <summary>The blood flies on in the direction of the shot.</summary>
    protected void DrawBlood(IKillable? victim, string effect = "BloodImpact")
    {
        if (victim is AbstractBoss { IsHard: true })
            MiscPool.Instance.GetFromPool<SparksExplosion>("BlowImpact")?.Play(Transform.Position, -Transform.Forward);
        else if (victim is AbstractEnemy)
            MiscPool.Instance.GetFromPool<BloodBurst>(effect)?.Play(Transform.Position, Transform.Forward);
    }

    /// <summary>Sparks above the victim's head, where its body doesn't hide them.</summary>
    protected void ShowBlow(IKillable? victim)
    {
        if (victim is AbstractEnemy)
            MiscPool.Instance.GetFromPool<SparksExplosion>("BlowImpact")?.Play(Transform.Position with { Y = HEAD_HEIGHT }, Transform.Forward);
    }

    /// <summary>The sound of a ricochet, for about every third shot.</summary>
    protected static void Whistle()
    {
        if (Time.Frame % 3 == 0)
            SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "bullet-whistle1", 1.5f, pitch: Rng.Range(0.7f, 1.3f));
    }

    protected void Return() => ProjectilesPool.Instance.AddToPool(Object);
}
