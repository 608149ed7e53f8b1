namespace Drossen.Workbench;

/// <summary>Keeps the nearest pillar between itself and the heart's guns while it can't answer, or is hurt.</summary>
internal sealed class Hider(Hands hands, Walker walker)
{
    private const float BEHIND = 5.5f, NEAR = 0.7f;
    private const int HURT = 50;

    /// <summary>False where it need not, or no pillar stands.</summary>
    internal bool Hide(PlayerMain player)
    {
        if (Spotted<Heart>.Now is not { Activated: true } heart || !heart.IsHard && player.Life >= HURT || !heart._guns.Exists(gun => gun.Shooting || gun._sight.Enabled))
            return false;
        var shelters = Scenes.All<HallPillar>().Where(pillar => pillar.Life > 0).Select(pillar => Behind(pillar, heart)).ToList();
        if (shelters.Count == 0)
            return false;
        var place = player.Transform.Position;
        var shelter = shelters.MinBy(shelter => Vector3.Distance(shelter, place));
        hands.Hold(Key.MouseLeft, false);
        if (Vector3.Distance(place, shelter) > NEAR)
            walker.Go(place, shelter, 1 / 60f);
        else
            hands.Walk(default);
        return true;
    }

    private static Vector3 Behind(HallPillar pillar, Heart heart) =>
        pillar.Transform.Position + Misc.Direction(heart.Transform.Position with { Y = 0 }, pillar.Transform.Position with { Y = 0 }) * BEHIND;
}
