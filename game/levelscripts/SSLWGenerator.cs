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
        _hint = GameData.Locale.inspectMessage;
        PortNumber = Level9.GeneratePortNumber();
        Log.Info("port number: " + PortNumber);
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (!Level9.InspectedGeneratorsPortNumbers.Contains(PortNumber))
            Level9.InspectedGeneratorsPortNumbers.Add(PortNumber);
        FloatingNotification.Say($"{GameData.Locale.generatorPort}: {PortNumber}", PlayerMain.Instance.Object);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Misc/beep-select");
        _plate.Text = PortNumber;
        StayLit();
    }
}
