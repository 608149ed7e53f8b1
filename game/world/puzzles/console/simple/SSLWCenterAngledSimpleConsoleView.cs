/*
 * Shows the inspected generators of Level9 as buttons to hold, and the power as a gauge. OnOpen
 * ties button i to port i of the list, and OnButtonComplete relies on the same index to direct
 * that port. OnFrame lets the needle follow the power, including what half-held buttons promise,
 * and OnClosed reports it once there is enough.
 */
namespace Drossen;

/// <summary>Each generator that was inspected has a button, which gives its power away for good.</summary>
public sealed class SSLWCenterAngledSimpleConsoleView : SimpleConsoleView
{
    /// <summary>
    /// Turn of the needle for each unit of power: 50 units below ENOUGH_POWER give an angle of -60.
    /// </summary>
    internal const float DEGREES = 1.2f;

    private static SSLWCenterAngledSimpleConsoleView? _instance;
    internal Label _powerText = null!, _warning = null!;
    /// <summary>Of the gauge: it points up where the system can start.</summary>
    internal SceneObject _needle = null!;
    private float _shownPower;

    public static SSLWCenterAngledSimpleConsoleView Instance => Single.Of(ref _instance, "UI/SSLWCenterAngledSimpleConsoleView");

    protected override void OnOpen()
    {
        base.OnOpen();
        var ports = Level9.InspectedGeneratorsPortNumbers;
        for (int i = 0; i < _buttons.Count; i++)
        {
            _buttons[i].Disabled = i >= ports.Count;
            if (i >= ports.Count)
                continue;
            // Taken from Level9, since a port can also be directed or taken back at the command
            // console. The setter moves Progress to 1 or 0 as well.
            _buttons[i].Completed = Level9.DirectedPorts.Contains(ports[i]);
            _buttons[i].SetLabelText($"{GameData.Locale.sslwCenterAngledSimpleConsoleViewConnectPort} {ports[i]}");
        }
        ShowPower();
    }

    protected override void OnButtonComplete(int index)
    {
        Level9.Direct(Level9.InspectedGeneratorsPortNumbers[index], toSystem: true);
        ShowPower();
    }

    private void ShowPower()
    {
        _powerText.Text = GameData.Locale.Text($"sslwCenterAngledSimpleConsoleViewPower{Level9.SslwPower}");
        _warning.Enabled = Level9.SslwPower >= Level9.ENOUGH_POWER;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // A completed button adds nothing here, because its port is already part of SslwPower and
        // would count twice. One held halfway adds half of PORT_POWER.
        float power = Level9.SslwPower + Level9.PORT_POWER * _buttons.Sum(button => button.Completed ? 0 : button.Progress);
        // Closes part of the gap each frame, 12% for a frame of 0.02 seconds. Math.Min keeps a
        // long frame from carrying the needle past its goal.
        _shownPower += (power - _shownPower) * Math.Min(1, 6 * Time.RealDelta);
        _needle.Transform.LocalAngles = new(0, 0, (_shownPower - Level9.ENOUGH_POWER) * DEGREES);
    }

    protected override void OnClosed()
    {
        if (Level9.SslwPower >= Level9.ENOUGH_POWER && !GameData.ObjectivesIds.Contains("PowerUpSSLWSystem"))
            EventManager.OnConsoleViewActionSuccess.Dispatch("dirpower", $"{Level9.SslwPower}");
    }
}
