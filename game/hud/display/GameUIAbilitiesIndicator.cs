/*
 * Names the ability that its slot holds and counts its charge in percent. _isSecond picks the
 * slot, both for the id looked up at level start and for the player's ability read in each frame.
 * OnLevelStart alone switches the canvas, and OnFrame writes nothing while it is off.
 */
namespace Drossen;

/// <summary>Shows how far one ability's effect and then its recharge have run.</summary>
public sealed class GameUIAbilitiesIndicator : Component
{
    internal Canvas _canvas = null!;
    internal Label _caption = null!, _primaryAbilityLabel = null!, _primaryAbilityCooldownPercLabel = null!;

    internal bool _isSecond;
    /// <summary>How much higher the first stands when there is a second.</summary>
    internal float _step;

    private string? Ability => Find(_isSecond);

    /// <summary>
    /// A daily challenge has one ability, so the second slot falls through to null there and its
    /// canvas goes off.
    /// </summary>
    private static string? Find(bool isSecond) => (GameData.PlayingDailyChallenge, isSecond) switch
    {
        (true, false) => DailyChallengeData.AbilityId,
        (false, false) => GameData.SaveGameData.primaryAbility,
        (false, true) => GameData.SaveGameData.secondaryAbility,
        _ => null,
    };

    protected override void OnCreate() => EventManager.OnLevelStart.Add(OnLevelStart);

    protected override void OnStart()
    {
        _primaryAbilityLabel.EnlargeOnHandheld();
        _primaryAbilityCooldownPercLabel.EnlargeOnHandheld();
    }

    private void OnLevelStart()
    {
        _canvas.Enabled = !string.IsNullOrEmpty(Ability);
        if (!_canvas.Enabled)
            return;
        _primaryAbilityLabel.Text = GameData.GetAbilityName(Ability!)?.ToUpperInvariant() ?? "";
        // The first moves by _step only if a second id exists; in a daily challenge it stays at 0.
        _canvas.Transform.LocalPosition = new(0, _isSecond || string.IsNullOrEmpty(Find(isSecond: true)) ? 0 : _step, 0);
        _caption.PlaceBefore(_primaryAbilityLabel);
    }

    protected override void OnFrame()
    {
        // The cast truncates: a Charge of 0.579 shows 57%. Charge must stay within 0 to 1, as
        // Percents ends at index 100.
        if (_canvas.Enabled && PlayerMain.Current is { } player && (_isSecond ? player.SecondaryAbility : player.PrimaryAbility) is { } ability)
            _primaryAbilityCooldownPercLabel.Text = Percents[(int)(ability.Charge * 100)];
    }

    /// <summary>Ready made: one is shown anew in every frame.</summary>
    private static readonly string[] Percents = [.. Enumerable.Range(0, 101).Select(percent => percent + "%")];
}
