namespace Drossen;

/// <summary>The world slows down, the volunteer's guns don't.</summary>
public sealed class UltraSpeed() : AbstractAbility(ABILITY_DURATION, COOLDOWN_TIME)
{
    private const float COOLDOWN_TIME = 50, ABILITY_DURATION = 8, TIMESCALE = 0.4f;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnInGameOverviewHidden.Add(Resume);
    }

    protected override void StartEffect()
    {
        TimeManager.Instance.ChangeTimeScale(TIMESCALE);
        Run(ExpireAfter(ABILITY_DURATION * TIMESCALE));
    }

    /// <summary>The display over play has just let time go on at its full pace.</summary>
    private void Resume()
    {
        if (_executing)
            TimeManager.Instance.ChangeTimeScale(TIMESCALE);
    }

    protected override void EndEffect() => TimeManager.Instance.ChangeTimeScale(1);
}
