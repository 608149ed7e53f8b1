namespace Drossen;

/// <summary>Shows its port number when it is inspected. The consoles accept only the ports of inspected generators.</summary>
public sealed class SSLWGenerator : BaseSwitch
{
    /// <summary>Painted before it, once it is known.</summary>
    internal WorldText _plate = null!;

    internal string PortNumber { get; private set; } = "";

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.inspectMessage;
        PortNumber = Level9.GeneratePortNumber(Object.Root.Name);
        Log.Info("port number: " + PortNumber);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (Level9.InspectedGeneratorsPortNumbers.Contains(PortNumber))
            Run(Recall());
    }

    /// <summary>A frame later, when its line on the floor and its mark on the map have subscribed.</summary>
    private IEnumerator<Wait> Recall()
    {
        yield return Wait.Frame;
        Tell();
    }

    private void Tell()
    {
        _plate.Text = PortNumber;
        StayLit();
        OnSwitchStateChange.Dispatch();
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        FloatingNotification.Say($"{GameData.Locale.generatorPort}: {PortNumber}", PlayerMain.Instance.Object);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Misc/beep-select");
        Tell();
        Level9.Inspect(Object.Root.Name, PortNumber);
    }
}
