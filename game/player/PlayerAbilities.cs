namespace Drossen;

/// Carries the equipped abilities, and executes them.
public sealed class PlayerAbilities : Component
{
    public IAbility? primaryAbility { get; private set; }
    public IAbility? secondaryAbility { get; private set; }
    public List<string> executingAbilities { get; } = [];

    protected override void OnCreate()
    {
        EventManager.OnPlayerAbilityExecute.Add(id => executingAbilities.Add(id));
        EventManager.OnPlayerAbilityExpire.Add(id => executingAbilities.Remove(id));
        EventManager.OnLevelStart.Add(OnLevelStart);
    }

    private void OnLevelStart()
    {
        var run = GameData.saveGameData;
        primaryAbility = Attach(GameData.playingDailyChallenge ? DailyChallengeData.abilityId : run.primaryAbility);
        secondaryAbility = Attach(GameData.playingDailyChallenge ? null : run.secondaryAbility);
    }

    private IAbility? Attach(string? id) => string.IsNullOrEmpty(id) ? null : Registry<AbstractAbility>.Attach(Object, id);

    protected override void OnFrame()
    {
        if (GameData.IsPlayHeld)
            return;
        Execute(primaryAbility, "ExecutePrimaryAbility");
        Execute(secondaryAbility, "ExecuteSecondaryAbility");
    }

    private static void Execute(IAbility? ability, string action)
    {
        if (ability == null || !Input.Pressed(action))
            return;
        if (!ability.ready)
        {
            SayCharging(ability);
            return;
        }
        ability.Execute();
        SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_UseAbility);
    }

    /// While it works, he sees that it does.
    private static void SayCharging(IAbility ability)
    {
        if (ability.executing)
            return;
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "denied-buzz");
        FloatingNotification.Say($"{GameData.GetAbilityName(ability.GetType().Name)}: {GameData.locale.abilityCharges}", PlayerMain.Instance.Object);
    }
}
