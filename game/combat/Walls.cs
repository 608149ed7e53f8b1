namespace Drossen;

/// <summary>Tests whether walls protect somebody.</summary>
internal static class Walls
{
    private const float EYE_HEIGHT = 3, CLEARANCE = 0.5f;

    /// <summary>Where a shot starts: at the muzzle or, if the barrel reaches through a wall, in front of that wall.</summary>
    internal static Vector3 Muzzle(IShooter owner, float height)
    {
        Vector3 from = owner.Object.Transform.Position with { Y = height }, muzzle = owner.ShootStartPoint.Position with { Y = height };
        return Physics.Ray(from, muzzle - from, Vector3.Distance(from, muzzle), Layers.Mask("Environment", "Destructible"), out var wall) ? wall.Point + wall.Normal * CLEARANCE : muzzle;
    }

    /// <summary>Whether a wall stands between the victim and the origin of the damage, at this height.</summary>
    internal static bool Shelter(SceneObject victim, Vector3 origin, float height = EYE_HEIGHT)
    {
        Vector3 from = origin with { Y = height }, to = victim.Transform.Position with { Y = height };
        return Physics.Ray(from, to - from, Vector3.Distance(from, to), Layers.Mask("Environment"), out var wall) && wall.Collider.GetAbove<IKillable>()?.Object != victim;
    }
}
