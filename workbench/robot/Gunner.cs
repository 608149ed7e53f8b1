namespace Drossen.Workbench;

/// <summary>Stands behind a gun that is bolted down while nobody is near enough to reach it.</summary>
internal sealed class Gunner(Hands hands, Walker walker)
{
    private const float WAY = 14, REACH = 3.5f, TOO_NEAR = 8, RETREAT = 110, PATIENCE = 30;

    private bool _isAsked, _mans;
    private float _waited;
    private double _lastWait;

    /// <summary>Before each look round: lets go of a gun that nobody asked for any more.</summary>
    internal void Frame()
    {
        if (_isAsked)
            _isAsked = false;
        else if (_mans)
            LetGo();
    }

    /// <summary>Whoever hears a wave coming falls back to the nearest gun, and waits there for a while.</summary>
    internal bool Await(Vector3 place, float seconds)
    {
        bool isComing = Scenes.All<AbstractEnemy>().Exists(enemy => enemy is { Dead: false, WaveId: not "" });
        _waited = Time.Now - _lastWait < 1 ? _waited + seconds : 0;       // anew after each fight
        _lastWait = Time.Now;
        if (!isComing || _waited > PATIENCE || Nearest(place, RETREAT) is not { } gun)
            return false;
        if (Vector3.Distance(gun.Transform.Position, place) > REACH)
            walker.Go(place, gun.Transform.Position, seconds);
        else
            hands.Walk(default);
        return true;
    }

    private static AbstractTurret? Nearest(Vector3 place, float way) => Scenes.All<AbstractTurret>()
        .Where(turret => !turret.Disabled && turret._totAmmo > 0 && Vector3.Distance(turret.Transform.Position, place) < way)
        .MinBy(turret => Vector3.Distance(turret.Transform.Position, place));

    private bool LetGo()
    {
        hands.Hold(Key.E, false);
        return _mans = false;
    }

    /// <summary>False where there is none, or no time for it.</summary>
    internal bool Man(PlayerMain player, AbstractEnemy enemy, float seconds)
    {
        var place = player.Transform.Position;
        var gun = Vector3.Distance(place, enemy.Transform.Position) < TOO_NEAR ? null : Nearest(place, WAY);
        if (gun == null)
            return _mans && LetGo();
        _isAsked = _mans = true;
        if (!gun.Interacting && Vector3.Distance(gun.Transform.Position, place) > REACH)
        {
            walker.Go(place, gun.Transform.Position, seconds);
            return true;
        }
        hands.Walk(default);
        hands.Hold(Key.E, gun.Interacting || Time.Frame % 30 < 15);       // until it has taken hold
        Hands.Point(enemy.Transform.Position);
        hands.Hold(Key.MouseLeft, gun.Interacting);
        return true;
    }
}
