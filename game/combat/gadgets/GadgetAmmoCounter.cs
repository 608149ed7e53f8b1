/*
 * Shows a number that follows its owner on the screen. `Init` comes first, as it sets the owner
 * and whether the label hides by itself; `Show` then makes it visible. With `_autohide`, each
 * `Show` or `UpdateLabel` starts the two seconds anew.
 */
namespace Drossen;

/// <summary>The number beside a deployed gadget: what it has left to fire.</summary>
public sealed class GadgetAmmoCounter : Component
{
    private const float X_OFFSET = 25, Y_OFFSET = 25, AUTOHIDE_DELAY = 2, BIGGER_LABEL_SIZE = 20;

    internal Label _label = null!;
    private SceneObject? _owner;
    private bool _autohide;
    private Routine? _autohideRoutine;

    public bool Shown => _label.Enabled;

    protected override void OnCreate()
    {
        EventManager.OnLevelComplete.Add(Hide);
        EventManager.OnGameOver.Add(Hide);
        Hide();
        if (GameData.IsSteamDeck)
            _label.FontSize = BIGGER_LABEL_SIZE;
    }

    public void Init(SceneObject owner, bool autohide) => (_owner, _autohide) = (owner, autohide);

    public void Show()
    {
        _label.Enabled = true;
        HideLater();
    }

    public void Hide() => _label.Enabled = false;

    /// <summary>
    /// Does not make a hidden label visible: `DeployedGadget.SpendAmmo` calls `Show` for that.
    /// </summary>
    public void UpdateLabel(int ammo)
    {
        _label.Text = $"{ammo}";
        HideLater();
    }

    private void HideLater()
    {
        // Without this the old timer would run on: after a shot 1.5 seconds later, the number
        // would vanish in half a second and not in two.
        Stop(_autohideRoutine);
        if (_autohide)
            _autohideRoutine = Run(HideSoon());
    }

    private IEnumerator<Wait> HideSoon()
    {
        yield return Wait.Seconds(AUTOHIDE_DELAY);
        Hide();
    }

    protected override void OnLateFrame()
    {
        if (Shown && IsAlive(_owner))
            _label.Follow(_owner!.Transform, X_OFFSET, Y_OFFSET);
    }

    /// <summary>
    /// A counter from the pool thus starts hidden, until its new owner calls `Show`.
    /// </summary>
    protected override void OnDisable() => Hide();
}
