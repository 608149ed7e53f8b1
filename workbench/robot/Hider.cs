namespace Drossen.Workbench;

/// Keeps the nearest pillar between itself and whoever shoots.
internal sealed class Hider
{
    private const float BEHIND = 5.5f, NEAR = 0.7f;

    private readonly Hands _hands = new();
    private readonly Walker _walker;

    internal Hider() => _walker = new(_hands);

    internal void Act(AbstractEnemy shooter, float seconds)
    {
        _hands.Frame(seconds);
        var place = PlayerMain.Instance.Transform.Position;
        var shelter = Scenes.All<HallPillar>().Where(pillar => pillar.life > 0)
            .Select(pillar => pillar.Transform.Position + Misc.Direction(shooter.Transform.Position with { Y = 0 }, pillar.Transform.Position with { Y = 0 }) * BEHIND)
            .MinBy(behind => Vector3.Distance(behind, place));
        if (Vector3.Distance(place, shelter) > NEAR)
            _walker.Go(place, shelter, seconds);
        else
            _hands.Walk(default);
    }
}
