namespace Drossen;

/// <summary>The giant eye's wide beam. It hurts only the player, and only breakwaters stop it, until they have melted.</summary>
public sealed class GiantEyeLaserRifleRay : LaserRifleRay
{
    private const float RADIUS = 1.5f;

    /// <summary>Shown where the beam ends.</summary>
    internal ParticleSystem _burn = null!;
    internal Light _light = null!;
    private readonly List<Hit> _hits = [];

    protected override void OnStop()
    {
        _burn.Stop();
        _light.Enabled = false;
    }

    protected override void Burn()
    {
        var (from, to) = Extend();
        var way = to - from;
        var end = way.Y < 0 && from.Y + way.Y < 0 ? from + way * (from.Y / -way.Y) : to;
        if (IsExtended)
        {
            Physics.SphereCastAll(from, RADIUS, way, Vector3.Distance(from, end), Layers.Mask("Player", "Environment"), _hits);
            end = Touch(end);
        }
        _line.Points[1] = end;
        Light(end);
    }

    /// <summary>Hurts or melts everything in the beam, the nearest first, and returns where the beam ends.</summary>
    private Vector3 Touch(Vector3 end)
    {
        foreach (var hit in _hits)
        {
            if (hit.Collider.Get<Breakwater>() is { } cover)
            {
                cover.Melt(Time.Delta);
                Spark(hit.Point);
                return hit.Point;
            }
            if (hit.Collider.Object.Layer == Layers.Number("Player") && !TryDamage(hit.Collider, contributeToAccuracy: true))
                Spark(hit.Point);
        }
        return end;
    }

    private void Light(Vector3 end)
    {
        _burn.Transform.Position = _light.Transform.Position = end with { Y = Math.Max(end.Y, 0.3f) };
        _light.Enabled = true;
        if (IsExtended)
            _burn.Play();
    }
}
