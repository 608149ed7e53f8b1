namespace Drossen;

/// <summary>What is shot, thrown or laid to hurt: which layers stop it and which it may hurt.</summary>
public abstract class AbstractProjectile : Component
{
    private static readonly int WALLS = Layers.Mask("Environment", "FloorRoof", "Turrets"), KILLABLES = Layers.Mask("Player", "Enemies", "Destructible");

    protected IShooter _owner = null!;
    /// <summary>The whole body that the owner is a part of: a gun mounted on an enemy must not hit that enemy.</summary>
    protected SceneObject _ownerBody = null!;
    /// <summary>The owner's layer when this was fired: the owner may have been destroyed since.</summary>
    protected int _ownerLayer;

    internal SceneObject? Thrower => IsAlive(_owner) ? _owner.Object : null;

    protected static int PlayerLayer => Layers.Number("Player");

    protected static bool CollidingWithEnvironmentOrFloorRoofOrCover(int layer) => (WALLS >> layer & 1) != 0;
    protected static bool CollidingWithPlayerShield(int layer) => layer == Layers.Number("PlayerShield");
    protected static bool CollidingWithKillable(int layer) => (KILLABLES >> layer & 1) != 0;

    protected void SetOwner(IShooter owner)
    {
        _owner = owner;
        _ownerBody = owner.Object.GetAbove<IKillable>()?.Object ?? owner.Object;
        _ownerLayer = owner.Object.Layer;
    }

    /// <summary>Thrown objects start inside their owner and must not bounce off him.</summary>
    protected void PassThroughOwnSide()
    {
        string? side = Layers.Name(_ownerLayer) switch
        {
            "Player" => "IgnoreCollisionsWithPlayer",
            "Enemies" => "IgnoreCollisionsWithEnemies",
            _ => null,
        };
        if (side != null)
            Object.SetLayerBelow(Layers.Number(side));
    }

    /// <summary>Chips and sparks, back toward the shooter.</summary>
    protected virtual void CreateDebris(Collider hit)
    {
        if (CollidingWithPlayerShield(hit.Object.Layer))
        {
            Shield.Flash(Transform.Position);
            return;
        }
        var back = Misc.Direction(Transform.Position, _owner.Object.Transform.Position);
        if (MiscPool.Instance.GetFromPool<Debris>("GenericDebris") is { } debris)
        {
            debris.Transform.Position = Transform.Position;
            debris.Init(back, 1);
        }
        Burst("SparksProjectileImpact", back);
    }

    protected void Burst(string effect, Vector3 direction)
    {
        if (MiscPool.Instance.GetFromPool(effect) is not { } burst)
            return;
        burst.Transform.Position = Transform.Position;
        burst.Transform.Rotation = Angle.Look(direction);
    }
}
