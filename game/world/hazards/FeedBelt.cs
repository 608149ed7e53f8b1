/*
 * Moves slats, loose pieces, cargo and characters along its local z axis, from -12 at the start to
 * 12 at the fire, and burns those near that end. OnFrame first settles whether the belt stands,
 * then does the carrying and burning, unless it stands or the player is too far away. Halt and
 * Reverse steer this through _runs and the sign of _speed. Pieces and cargo that reach an end call
 * Flare, which lengthens the fire's reach for a moment.
 */
namespace Drossen;

/// <summary>A conveyor belt in the floor that carries objects and characters into a fire. It stops while the player searches a container.</summary>
public sealed class FeedBelt : Component, IHazard
{
    private const float HALF_WIDTH = 3, HALF_LENGTH = 12, HEIGHT = 2.5f, SPEED = 3, SLAT = 2, FARTHEST = 48, CARGO_REACH = 14;
    private const float FIRE = 4, FLARE = 7, FLARE_DURATION = 0.7f, BURN_INTERVAL = 0.3f;
    private const int PLAYER_BURN = 8, ENEMY_BURN = 30;

    /// <summary>Any of them ends it.</summary>
    internal List<BaseSwitch> _switchesListened = [];
    /// <summary>Lies at its beginning until the player is close enough to see it start, and goes into the fire once.</summary>
    internal List<SceneObject> _cargo = [];
    internal SceneObject _slats = null!;
    /// <summary>Pieces that return to the start of the belt again and again.</summary>
    internal List<SceneObject> _pieces = [];
    internal ParticleSystem _fire = null!, _flare = null!;
    internal AudioSource _audioSource = null!;
    private readonly List<Collider> _onIt = [];
    private bool _runs = true, _stands;
    private float _speed = SPEED, _way, _untilBurn, _flaring;

    private Vector3 Ahead => Transform.Forward;

    protected override void OnCreate() => _switchesListened.ForEach(listened => listened.OnSwitchStateChange.Add(Halt));

    internal void Halt()
    {
        _runs = false;
        _fire.Stop();
        _audioSource.Stop();
    }

    /// <summary>Runs it backward, even after a switch has stopped it.</summary>
    internal void Reverse()
    {
        (_speed, _runs) = (-SPEED, true);
        // Cargo only ever travels forward, so it is settled as an obstacle where it lies and then
        // forgotten.
        _cargo.ForEach(Navigation.Settle);
        _cargo.Clear();
        _fire.Play();
        _audioSource.Play();
    }

    /// <summary>When the belt stops, the objects on it become obstacles for enemies.</summary>
    private void LookWhetherItStands()
    {
        bool stands = !_runs || LootViewer.IsShown;
        // Only the change from running to standing settles the cargo, not each frame of standing.
        if (stands && !_stands)
            _cargo.ForEach(Navigation.Settle);
        _stands = stands;
    }

    protected override void OnFrame()
    {
        LookWhetherItStands();
        if (_stands || Vector3.Distance(Transform.Position, PlayerMain.Instance.Transform.Position) > FARTHEST)
            return;
        Turn();
        foreach (var piece in _pieces)
            CarryPiece(piece);
        CarryCargo();
        CarryThoseOnIt();
        Burn();
    }

    private void Turn()
    {
        // The remainder keeps the sign of its dividend, so adding SLAT keeps a backward step
        // positive: 0.01 - 0.05 becomes 1.96.
        _way = (_way + SLAT + _speed * Time.Delta) % SLAT;
        _slats.Transform.LocalPosition = new(0, 0, _way);
    }

    private void CarryPiece(SceneObject piece)
    {
        var place = piece.Transform.LocalPosition;
        place.Z += _speed * Time.Delta;
        if (MathF.Abs(place.Z) > HALF_LENGTH)
        {
            // Keeps the overshoot, and so the spacing of the pieces: 12.05 becomes -11.95, and
            // backward -12.05 becomes 11.95.
            place.Z -= MathF.CopySign(HALF_LENGTH * 2, place.Z);
            Flare();
        }
        piece.Transform.LocalPosition = place;
    }

    private void CarryCargo()
    {
        // The first object speaks for the whole cargo. It waits only while the player is over 14
        // away and it lies before -11; once past that, it travels on whatever the distance.
        if (_cargo.Count == 0 || Vector3.Distance(_cargo[0].Transform.Position, PlayerMain.Instance.Transform.Position) > CARGO_REACH && Progress(_cargo[0]) < 1 - HALF_LENGTH)
            return;
        foreach (var thing in _cargo)
            thing.Transform.Position += Ahead * (SPEED * Time.Delta);
        if (Progress(_cargo[0]) < HALF_LENGTH)
            return;
        _cargo.ForEach(thing => thing.Destroy());
        _cargo.Clear();
        Flare();
    }

    private float Progress(SceneObject thing) => Transform.ToLocal(thing.Transform.Position).Z;

    private void CarryThoseOnIt()
    {
        // The centre is raised by HEIGHT, which is also the half height, so the box spans 0 to 5
        // above the belt.
        Physics.OverlapBox(Transform.ToWorld(new(0, HEIGHT, 0)), new(HALF_WIDTH, HEIGHT, HALF_LENGTH), Transform.Rotation, Layers.Mask("Player", "Enemies"), _onIt);
        // The player's push is scaled by drag to make up for what drag takes, so he drifts at
        // about belt speed, and a dash escapes it. Living enemies are shifted directly.
        foreach (var collider in _onIt)
            if (collider.Get<PlayerMovements>() is { Dashing: false })
                collider.Get<Body>()!.Push(Ahead * (_speed * collider.Get<Body>()!.Drag * Time.Delta), Push.Velocity);
            else if (collider.Get<AbstractEnemy>() is { Dead: false } enemy)
                enemy.Transform.Position += Ahead * (_speed * Time.Delta);
    }

    private void Flare()
    {
        // A new flare restarts the countdown instead of adding to it.
        _flaring = FLARE_DURATION;
        _flare.Play();
        SfxManager.Instance.PlayOneShot(_audioSource, "Environment/fire-flares", 0.6f);
    }

    private void Burn()
    {
        _flaring -= Time.Delta;
        if (_flaring <= 0)
            _flare.Stop();
        if ((_untilBurn -= Time.Delta) > 0)
            return;
        _untilBurn = BURN_INTERVAL;
        // Half the reach serves as both half depth and offset, so the box always ends at the fire:
        // it covers 8 to 12 normally and 5 to 12 during a flare.
        float reach = Reach / 2;
        foreach (var victim in Victims.In(Transform.ToWorld(new(0, HEIGHT, HALF_LENGTH - reach)), new(HALF_WIDTH, HEIGHT, reach), Transform.Rotation))
            victim.Take(new(victim is PlayerMain ? PLAYER_BURN : ENEMY_BURN, Transform.ToWorld(new(0, 0, HALF_LENGTH)), Cause: GameData.Locale.deathByFurnace));
    }

    private float Reach => _flaring > 0 ? FLARE : FIRE;

    public bool Threatens(Vector3 place)
    {
        var there = Transform.ToLocal(place);
        // Reckons with the longer reach of a flare even when there is none, plus a margin of 1, so
        // z from 4 to 13 counts as threatened.
        return _runs && MathF.Abs(there.X) < HALF_WIDTH + 1 && there.Z > HALF_LENGTH - FLARE - 1 && there.Z < HALF_LENGTH + 1;
    }
}
