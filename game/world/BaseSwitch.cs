namespace Drossen;

/// <summary>A switch that can be used once. Its lamp blinks until then, and is blue afterwards.</summary>
public class BaseSwitch : AbstractInteractable
{
    private const float BLINK_DELAY = 0.5f;

    internal Light _light = null!;
    internal Renderer _lightRenderer = null!;
    internal string _messageLocaleID = nameof(Locale.useSwitchMessage);
    private Routine? _blink;

    public readonly GameEvent OnSwitchStateChange = new();

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.Text(_messageLocaleID);
        Shine(false);
    }

    protected override void OnStart()
    {
        if (!Disabled)
            _blink = Run(Change.Blink(BLINK_DELAY, Shine));
    }

    private void Shine(bool on)
    {
        _lightRenderer.Material = on ? SharedMaterials.EnvironmentMaterialEmissiveBlue : SharedMaterials.EnvironmentMaterialLighter;
        _light.Enabled = on;
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        OnSwitchStateChange.Dispatch();
        PlaySound();
        SetAsUsed();
    }

    protected static void PlaySound() => SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/switch-on");

    /// <summary>Shows it as used without telling its listeners.</summary>
    public void SetAsUsed()
    {
        Disabled = true;
        StayLit();
    }

    /// <summary>It blinks no more, and can still be used.</summary>
    private protected void StayLit()
    {
        Stop(_blink);
        Shine(true);
    }

    /// <summary>Makes it usable again.</summary>
    protected void SetAsUnused()
    {
        Disabled = false;
        Shine(false);
        _blink = Run(Change.Blink(BLINK_DELAY, Shine));
    }
}
