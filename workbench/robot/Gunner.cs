namespace Drossen.Workbench;

/// Stands behind a gun that is bolted down while nobody is near enough to reach it.
internal sealed class Gunner(Hands hands, Walker walker)
{
    private const float WAY = 14, REACH = 3.5f, TOO_NEAR = 8;

    private bool _isAsked, _mans;

    /// Before each look round: lets go of a gun that nobody asked for any more.
    internal void Frame()
    {
        if (_isAsked)
            _isAsked = false;
        else if (_mans)
            LetGo();
    }

    private bool LetGo()
    {
        hands.Hold(Key.E, false);
        return _mans = false;
    }

    /// False where there is none, or no time for it.
    internal bool Man(PlayerMain player, AbstractEnemy enemy, float seconds)
    {
        var place = player.Transform.Position;
        var gun = Vector3.Distance(place, enemy.Transform.Position) < TOO_NEAR ? null
            : Scenes.All<AbstractTurret>().Find(turret => !turret.disabled && turret._totAmmo > 0 && Vector3.Distance(turret.Transform.Position, place) < WAY);
        if (gun == null)
            return _mans && LetGo();
        _isAsked = _mans = true;
        if (!gun.interacting && Vector3.Distance(gun.Transform.Position, place) > REACH)
        {
            walker.Go(place, gun.Transform.Position, seconds);
            return true;
        }
        hands.Walk(default);
        hands.Hold(Key.E);
        Hands.Point(place + enemy.Transform.Position - gun.Transform.Position);
        hands.Hold(Key.MouseLeft, gun.interacting);
        return true;
    }
}
