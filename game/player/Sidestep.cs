namespace Drossen;

/// <summary>Leads the player round small obstacles and door posts instead of letting him get stuck at their edges.</summary>
internal sealed class Sidestep
{
    private const float REACH = 1, STEP = 0.8f, FARTHEST = 4.8f, MEMORY = 0.5f, BREAST = 2.5f, GIRTH = 1;

    private static readonly List<Hit> _hits = [];

    /// <summary>The obstacle that he is being led round.</summary>
    private Collider? _post;
    private Vector3 _aside;
    private Countdown _memory;

    /// <summary>The direction to walk in order to get on in direction `way`.</summary>
    internal Vector3 Find(Vector3 place, Vector3 way)
    {
        if (!IsHeld(place, way, REACH, out var post) || post.Collider.GetAbove<AbstractInteractable>() != null)
            return way;
        var side = Vector3.Cross(Vector3.UnitY, way);
        float right = FindEnd(place, way, side), left = FindEnd(place, way, -side);
        if (float.IsInfinity(MathF.Min(right, left)))
            return way;
        bool passesRight = right == left ? Vector3.Dot(post.Point - place, side) < 0 : right < left;
        if (post.Collider == _post && _memory.IsRunning)        // stay with the side once chosen
        {
            bool passedRight = Vector3.Dot(_aside, side) > 0;
            if (float.IsFinite(passedRight ? right : left))
                passesRight = passedRight;
        }
        (_post, _aside) = (post.Collider, passesRight ? side : -side);
        _memory.Start(MEMORY);
        return Misc.Normalize(way + _aside * 2);
    }

    /// <summary>The distance to one side at which the way is free.</summary>
    private static float FindEnd(Vector3 place, Vector3 way, Vector3 aside)
    {
        for (float far = STEP; far <= FARTHEST && !IsHeld(place, aside, far, out _); far += STEP)
            if (!IsHeld(place + aside * far, way, REACH, out _))
                return far;
        return float.PositiveInfinity;
    }

    /// <summary>Whether something solid stops him within this length, such as a wall or the edge of a pit.</summary>
    private static bool IsHeld(Vector3 from, Vector3 way, float length, out Hit hit)
    {
        Physics.SphereCastAll(from + Vector3.UnitY * BREAST, GIRTH, way, length, Layers.Mask("Environment", "IgnoreRaycast"), _hits);
        foreach (var found in _hits)
            if (!found.Collider.IsTrigger)
            {
                hit = found;
                return true;
            }
        hit = default;
        return false;
    }
}
