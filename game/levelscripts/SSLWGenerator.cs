namespace Drossen;

/// Shows its port number when it is inspected. The consoles accept only the ports of inspected generators.
public sealed class SSLWGenerator : BaseSwitch
{
    /// Painted before it, once it is known.
    internal WorldText _plate = null!;

    internal string PortNumber { get; private set; } = "";

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.locale.inspectMessage;
        PortNumber = Level9.GeneratePortNumber();
        Log.Info("port number: " + PortNumber);
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (!Level9.inspectedGeneratorsPortNumbers.Contains(PortNumber))
            Level9.inspectedGeneratorsPortNumbers.Add(PortNumber);
        FloatingNotification.Say($"{GameData.locale.generatorPort}: {PortNumber}", PlayerMain.Instance.Object);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "Misc/beep-select");
        _plate.Text = PortNumber;
        StayLit();
    }
}
