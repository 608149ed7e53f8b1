/*
 * Attaches up to two abilities when a level starts, and triggers each by its own key. Every frame
 * `OnFrame` hands both to `Execute`, which runs a ready one or tells the player that it still
 * charges. Which abilities are at work is tracked separately, through the execute and expire
 * events.
 */
namespace Drossen;

/// <summary>Carries the equipped abilities, and executes them.</summary>
public sealed class PlayerAbilities : Component
{
    public IAbility? PrimaryAbility { get; private set; }
    public IAbility? SecondaryAbility { get; private set; }
    /// <summary>
    /// Holds ids, one entry for each execute event. An expire event removes a single entry, so an
    /// id added twice needs two of them to disappear.
    /// </summary>
    public List<string> ExecutingAbilities { get; } = [];

    protected override void OnCreate()
    {
        EventManager.OnPlayerAbilityExecute.Add(id => ExecutingAbilities.Add(id));
        EventManager.OnPlayerAbilityExpire.Add(id => ExecutingAbilities.Remove(id));
        EventManager.OnLevelStart.Add(OnLevelStart);
    }

    private void OnLevelStart()
    {
        var run = GameData.SaveGameData;
        // A daily challenge brings its own primary ability and no secondary one; the saved choice
        // is left untouched.
        PrimaryAbility = Attach(GameData.PlayingDailyChallenge ? DailyChallengeData.AbilityId : run.primaryAbility);
        SecondaryAbility = Attach(GameData.PlayingDailyChallenge ? null : run.secondaryAbility);
    }

    private IAbility? Attach(string? id) => string.IsNullOrEmpty(id) ? null : Registry<AbstractAbility>.Attach(Object, id);

    protected override void OnFrame()
    {
        // Keys pressed while play is held are ignored, not kept for later.
        if (GameData.IsPlayHeld)
            return;
        Execute(PrimaryAbility, "ExecutePrimaryAbility");
        Execute(SecondaryAbility, "ExecuteSecondaryAbility");
    }

    private static void Execute(IAbility? ability, string action)
    {
        if (ability == null || !Input.Pressed(action))
            return;
        if (!ability.Ready)
        {
            SayCharging(ability);
            return;
        }
        ability.Execute();
        SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_UseAbility);
    }

    /// <summary>While it works, he sees that it does.</summary>
    private static void SayCharging(IAbility ability)
    {
        if (ability.Executing)
            return;
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "denied-buzz");
        FloatingNotification.Say($"{GameData.GetAbilityName(ability.GetType().Name)}: {GameData.Locale.abilityCharges}", PlayerMain.Instance.Object);
    }
}
