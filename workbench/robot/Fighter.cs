/*
 * Plays a fight through the keys, the pointer and the walker. FindEnemy chooses whom to fight,
 * Fight aims, shoots or strikes and then picks the footwork, and Dodge leaves dangerous ground and
 * tells whether it or the hider has taken over. Chosen enemy, timers and last target are kept
 * between calls, so the methods expect to be called frame by frame with the seconds passed.
 */
namespace Drossen.Workbench;

/// <summary>Shoots from afar while there is ammunition, and strikes when there is none.</summary>
internal sealed class Fighter(Hands hands, Walker walker)
{
    private const float SIGHT = 34, BLOW = 4, LETTING_GO = 0.5f, LOOK_TIME = 0.1f, GADGET_REST = 10, COMMON_RADIUS = 1.6f, PATIENCE = 8, CHARGE = 26, LAST_MOMENT = 9;
    /// <summary>
    /// Distance to keep and rest between dashes. With a Newcomer set, enemies come as close as 6
    /// instead of 9, and dashes rest 5 seconds instead of 1.
    /// </summary>
    private static readonly (float TooNear, float DashRest) SURE = (9, 1), AFRAID = (6, 5);

    private readonly Dodger _dodger = new();
    private readonly BeachDodger _beach = new();
    private readonly Hider _hider = new(hands, walker);
    private AbstractEnemy? _enemy;
    private float _nextLook;
    /// <summary>How long it has shot at the same one in vain: something low may stand between them.</summary>
    private float _missedFor;
    private (AbstractEnemy, float) _target;

    /// <summary>How far its aim strays; people are no robots.</summary>
    internal float Sway { get; init; }
    internal Newcomer? Newcomer { get; init; }

    /// <summary>The nearest one that can be seen.</summary>
    internal AbstractEnemy? FindEnemy(Vector3 place, float seconds)
    {
        // A new search runs about ten times a second, and the last choice stands in between. Its
        // life is still checked on each call, so a fallen enemy is not returned until the next
        // look.
        if ((_nextLook -= seconds) < 0)
            (_enemy, _nextLook) = (Look(place), LOOK_TIME);
        return IsAlive(_enemy) && _enemy.Life > 0 ? _enemy : null;
    }

    /// <summary>
    /// Halving the distance lets a boss be noticed up to 68 away, and one at 30 wins over a common
    /// enemy at 16. Sleeping bosses are passed over, and a rooted one needs no clear sight. The ray
    /// comes last, so it is cast only for an enemy that would be the new nearest.
    /// </summary>
    private static AbstractEnemy? Look(Vector3 place)
    {
        AbstractEnemy? nearest = null;
        float best = SIGHT;
        foreach (var enemy in Scenes.All<AbstractEnemy>())
        {
            var way = enemy.Transform.Position - place;
            float distance = enemy is AbstractBoss ? way.Length() / 2 : way.Length();        // one can't overlook it
            if (enemy.Life > 0 && enemy is not AbstractBoss { Activated: false } && distance < best && (enemy is AbstractBoss { _isRooted: true } || !IsHidden(place, way)))
                (nearest, best) = (enemy, distance);
        }
        return nearest;
    }

    /// <summary>
    /// The ray starts 3 above the place, so it can pass over low things that still stop bullets;
    /// _missedFor makes up for that.
    /// </summary>
    private static bool IsHidden(Vector3 place, Vector3 way) => Physics.Ray(place + new Vector3(0, 3, 0), way, way.Length(), Layers.Mask("Environment"), out _);

    internal void Fight(PlayerMain player, AbstractEnemy enemy, float seconds)
    {
        var way = enemy.Transform.Position - player.Transform.Position;
        float time = (float)Time.Now;
        if (Newcomer != null)
            Newcomer.Point(enemy.Transform.Position);
        else
            Hands.Point(enemy.Transform.Position + new Vector3(MathF.Sin(time * 3.1f), 0, MathF.Cos(time * 2.3f)) * Sway);
        // A hit changes the life and a new target changes the enemy, and either sets the time to
        // zero. After 8 seconds without one the robot walks up to a common enemy instead of
        // keeping away.
        _missedFor = _target == (enemy, enemy.Life) ? _missedFor + seconds : 0;
        _target = (enemy, enemy.Life);
        if (player.Gadget != null)
            hands.Tap(Key.F, GADGET_REST);
        // Counts all rounds, not just the clip. A primary weapon that is not a Gun leaves the
        // robot unarmed here.
        bool isArmed = player.PrimaryWeapon is Gun gun && gun.Ammo >= gun.RoundsPerShot;
        bool mayShoot = enemy is not AbstractBoss { IsHard: true };      // rounds only glance off
        Aim(player, isArmed && mayShoot);
        if (player.PlayerMovements.Holder != null)
            hands.Tap(Key.Space, 0.5f);
        // The button may still be held from an earlier frame, so it is let go explicitly. For the
        // same reason Shoot also runs while the player still aims with an empty gun.
        if (!mayShoot)
            hands.Hold(Key.MouseLeft, false);
        else if (isArmed || player.Aiming)
            Shoot(player, time);
        else if (way.Length() < BLOW)
            hands.Tap(Key.MouseLeft, 0.4f);
        // The order matters: a charge is evaded first, armed or not. Walking up ends at 3, inside
        // the striking distance of 4.
        if (Charges(enemy) && way.Length() < CHARGE)
            StepAside(player.Transform.Position, enemy, way.Length());
        else if (isArmed && (enemy is AbstractBoss || _missedFor < PATIENCE))
            KeepAway(player, enemy, way);
        else if (way.Length() > BLOW - 1)
            walker.Go(player.Transform.Position, enemy.Transform.Position, seconds);
        else
            hands.Walk(default);
    }

    /// <summary>Out from under what comes down, and out of the way of machines.</summary>
    internal bool Dodge(PlayerMain player)
    {
        var way = _dodger.Leave(player.Transform.Position);
        if (way == default)
            way = Caution.Leave(player.Transform.Position);
        // The beach is asked only if nothing else threatens, and only its way is run with Shift.
        // Hold is called in either case, so the key is released again.
        bool runs = way == default && (way = _beach.Leave(player.Transform.Position)) != default;
        hands.Hold(Key.LeftShift, runs);
        if (way == default)
            return _hider.Hide(player);
        Aim(player, false);     // whoever aims is slow
        hands.Walk(way);
        if (_dodger.MustDash(player.Transform.Position) || BeachDodger.MustDash(player.Transform.Position))
            hands.Tap(Key.Space, 1);
        return true;
    }

    /// <summary>
    /// The right button switches aiming on and off, so it is tapped only when the wanted state
    /// differs, and not during a swing or a reload.
    /// </summary>
    internal void Aim(PlayerMain player, bool aims)
    {
        if (aims != player.Aiming && !player.Swinging && player.PrimaryWeapon is not { Reloading: true })
            hands.Tap(Key.MouseRight);
    }

    /// <summary>Some weapons shoot when the trigger is let go.</summary>
    private void Shoot(PlayerMain player, float time)
    {
        // Reloads when the clip holds less than one shot, such as 1 round for a gun that fires 2.
        if (player.PrimaryWeapon is Gun { Ammo: > 0, Reloading: false } gun && gun.AmmoInClip < gun.RoundsPerShot)
            hands.Tap(Key.R);
        // For aiming weapons the button is up for a quarter of a second and down for the next,
        // which gives two shots a second at most.
        hands.Hold(Key.MouseLeft, player is { Aiming: true, PrimaryWeapon.Ammo: > 0 } && !(player.PrimaryWeapon is AbstractAimingWeapon && time % LETTING_GO < LETTING_GO / 2));
    }

    private static bool Charges(AbstractEnemy enemy) => enemy switch
    {
        ZombieBigDrossen => enemy._animator.GetFlag("charging"),
        ChargingEnemy => enemy.Attacking,
        _ => false,
    };

    /// <summary>Across its way, at the last moment: before that it still turns.</summary>
    private void StepAside(Vector3 place, AbstractEnemy enemy, float distance)
    {
        var ahead = enemy.Transform.Forward;
        // With 10 free, a way straight across scores 11 and one along the charge 1, so the latter
        // is taken only where the sides are blocked.
        hands.Walk(distance > LAST_MOMENT ? default : Dodger.Best(way => Dodger.Free(place, way, 10) * (1.1f - Math.Abs(Vector3.Dot(way, ahead)))));
        if (distance < LAST_MOMENT)
            hands.Tap(Key.Space, 0.5f);
    }

    private void KeepAway(PlayerMain player, AbstractEnemy enemy, Vector3 way)
    {
        var (tooNear, dashRest) = Newcomer == null ? SURE : AFRAID;
        // The distance grows with the enemy's size: a radius of 3.2 doubles 9 to 18.
        bool isNear = LootViewer.IsShown || way.Length() < tooNear * enemy._agent.Radius / COMMON_RADIUS;       // a crate shuts behind whoever steps back
        var place = player.Transform.Position;
        // A rooted enemy can be chosen unseen and may stand where nobody can walk, so the robot
        // heads for the nearest walkable place to it.
        if (enemy._isRooted && !isNear && IsHidden(place, way) && Navigation.Nearest(enemy.Transform.Position, float.MaxValue, out var shore))
        {
            walker.Go(place, shore, 1 / 60f);
            return;
        }
        // At a good distance it stands still to shoot, but approaches an enemy that can't be hurt
        // yet.
        hands.Walk(!isNear ? enemy.CanGetDamage ? default : way : enemy is AbstractBoss ? _dodger.Circle(place, way) : WayOut(place, way));
        if (isNear && player.PrimaryWeapon is { Reloading: false } && player.SprintLeft > 0.5f)
            hands.Tap(Key.Space, dashRest);
    }

    /// <summary>Along a wall where there is one behind.</summary>
    private static Vector3 WayOut(Vector3 place, Vector3 way)
    {
        var back = -Vector3.Normalize(way with { Y = 0 });
        foreach (float turn in (ReadOnlySpan<float>)[0, 50, -50, 100, -100])
        {
            var direction = Vector3.Transform(back, Angle.About(Vector3.UnitY, turn));
            // Threatens has to come before Kills, because it renews the list of hazards that Kills
            // reads.
            if (Navigation.CanWalk(place, place + direction * 6) && !Caution.Threatens(place + direction * 6) && !Caution.Kills(place, direction * 6))
                return direction;
        }
        // With all five directions barred it still backs straight off.
        return back;
    }
}
