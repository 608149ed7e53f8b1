namespace Drossen;

/// <summary>After a successful blow a worker holds the player and bites him, harder each time. A dash or a hit frees him.</summary>
public sealed partial class ZombieDrossen
{
    private const float HOLD_DISTANCE = 2.6f, CLING_SPEED = 14, BITE_INTERVAL = 0.6f, FIRST_BITE = 0.5f, NEXT_BITE = 0.3f, GRIP_REST = 4, BREATH = 1.5f, THROWN_OFF = 45;
    private const int BITES = 5;

    internal bool _grips;
    private Countdown _gripRest;
    private bool _isHolding;

    private static string Advice => Controls.NameKeys(GameData.Locale.tearFree);
    private static bool IsThrownOff => Player.Dashing || GameData.IsShieldingAbilityInProgress();

    private bool MayHold => (IsNightmare || _grips && !Player._breath.IsRunning) && !_gripRest.IsRunning && !GameData.GameOver && Player.PlayerMovements.IsFree;

    protected override void AttackClimax()
    {
        if (Strike(_attackCenter.Transform.Position) && MayHold)
            Run(Hold());
    }

    private IEnumerator<Wait> Hold()
    {
        StopAttackCooldown();
        SetHolding(true);
        Play("Enemies/grip");
        Advise();
        float untilBite = BITE_INTERVAL;
        for (int bites = 0; _isHolding && bites < BITES && !IsThrownOff;)
        {
            Cling();
            if ((untilBite -= Time.Delta) <= 0)
            {
                untilBite = BITE_INTERVAL;
                Bite(bites++);
            }
            yield return Wait.Frame;
        }
        if (IsThrownOff)
            _body.Push(Misc.Direction(Player.Transform.Position, Transform.Position) * THROWN_OFF, Push.Velocity);
        LetGo();
        StartAttackCooldown(_attackCooldownDuration);
    }

    /// <summary>Shown again with each bite, so that the player notices it.</summary>
    private static void Advise() => EventManager.OnCustomDurationFloatingNotificationRequest.Dispatch(Advice, Player.Object, BITES * BITE_INTERVAL);

    /// <summary>Moves it along with the player.</summary>
    private void Cling()
    {
        var player = Player.Transform.Position;
        var place = player + Misc.Direction(player, Transform.Position) with { Y = 0 } * HOLD_DISTANCE;
        Transform.Position = Vector3.Lerp(Transform.Position, place, Math.Min(1, CLING_SPEED * Time.Delta));
        Transform.Yaw = Angle.Of(player - Transform.Position);
    }

    /// <summary>Bites the player. The first two bites also tell him how to get free.</summary>
    private void Bite(int before)
    {
        _animator.Trigger("bite");
        Play("Enemies/bite");
        Advise();
        DamagePlayer((int)(_attackDamage * (FIRST_BITE + NEXT_BITE * before)), isHard: before > 1);
    }

    private void LetGo()
    {
        if (!_isHolding)
            return;
        SetHolding(false);
        FloatingNotificationManager.Withdraw(Advice);
        _gripRest.Start(GRIP_REST);
    }

    private void SetHolding(bool holds)
    {
        Attacking = StandsStill = _isHolding = holds;
        _animator.Set("holding", holds);
        if (PlayerMain.Current is not { } player)       // the player is gone when the level ends
            return;
        player.PlayerMovements.Holder = holds ? Object : null;
        player._breath.Start(BREATH);
    }

    protected override void OnHurt(in Blow blow)
    {
        base.OnHurt(blow);
        if (!IsNightmare)       // on nightmare hits don't break the grip
            LetGo();
    }

    protected override void OnGameOver()
    {
        base.OnGameOver();
        LetGo();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        LetGo();
    }
}
