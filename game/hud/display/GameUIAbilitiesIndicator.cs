namespace Drossen;

/// Shows how far one ability's effect and then its recharge have run. Nobody else makes it usable again.
public sealed class GameUIAbilitiesIndicator : Component
{
    internal Canvas _canvas = null!;
    internal Label _caption = null!, _primaryAbilityLabel = null!, _primaryAbilityCooldownPercLabel = null!;

    internal bool _isSecond;
    /// How much higher the first stands when there is a second.
    internal float _step;

    private string? Ability => Find(_isSecond);

    private static string? Find(bool isSecond) => (GameData.playingDailyChallenge, isSecond) switch
    {
        (true, false) => DailyChallengeData.abilityId,
        (false, false) => GameData.saveGameData.primaryAbility,
        (false, true) => GameData.saveGameData.secondaryAbility,
        _ => null,
    };

    protected override void OnCreate()
    {
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnPlayerAbilityExecute.Add(OnPlayerAbilityExecute);
    }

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
        _primaryAbilityCooldownPercLabel.Text = "100%";
        _canvas.Transform.LocalPosition = new(0, _isSecond || string.IsNullOrEmpty(Find(isSecond: true)) ? 0 : _step, 0);
        _caption.PlaceBefore(_primaryAbilityLabel);
    }

    private void OnPlayerAbilityExecute(string abilityId)
    {
        if (abilityId == Ability && (_isSecond ? PlayerMain.Instance.secondaryAbility : PlayerMain.Instance.primaryAbility) is { } ability)
            Run(UpdatePerc(ability));
    }

    /// Down while the effect lasts, up while it recharges. Slow motion doesn't slow it, an open view stops it.
    private IEnumerator<Wait> UpdatePerc(IAbility ability)
    {
        for (float t = 0; t < 1; t += Step(ability.effectDuration))
        {
            Show(1 - t);
            yield return Wait.Frame;
        }
        for (float t = 0; t < 1; t += Step(ability.cooldownTime))
        {
            Show(t);
            yield return Wait.Frame;
        }
        Show(1);
        ability.MakeReady();
    }

    private static float Step(float duration) => GameData.currentOverview != null ? 0 : Time.RealDelta / duration;

    private void Show(float part) => _primaryAbilityCooldownPercLabel.Text = Percents[(int)MathF.Round(Math.Clamp(part, 0, 1) * 100)];

    /// Ready made: one is shown anew in every frame.
    private static readonly string[] Percents = [.. Enumerable.Range(0, 101).Select(percent => percent + "%")];
}
