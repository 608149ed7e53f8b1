namespace Drossen.Content;

/// <summary>What only the sewers have.</summary>
internal static class Sewers
{
    /// <summary>For walls. Opens the sluice once the depot is empty.</summary>
    [Template("Objects/Misc/SewersSwitch")]
    private static void SewersSwitch(SceneObject o)
    {
        Switches.AddWallSwitch<SewersCustomObjectiveSwitch>(o);
        o.Get<CustomObjectiveSwitch>()!._objectiveId = "OpenSluiceGate";
    }

    /// <summary>For walls. One radio always lies in the sewers.</summary>
    [Template("Objects/Misc/RadioMicrophoneSwitch")]
    private static void RadioMicrophoneSwitch(SceneObject o) => Switches.Add<RadioMicrophoneSwitch>(o, "SwitchMicrophone", new(0, 5.6f, 0.5f));

    /// <summary>For walls.</summary>
    [Template("Objects/Props/DepotMonitor")]
    private static void DepotMonitor(SceneObject o)
    {
        o.Add<Renderer>().Model = "DepotMonitor";
        var monitor = o.Add<SewersSignalWallMountedMonitor>();
        (monitor._quadNegative, monitor._quadPositive) = (AddSign("SignDepotFull", "#FF513B"), AddSign("SignDepotEmpty", "#35FF9A"));

        SceneObject AddSign(string model, string colour)
        {
            var sign = o.AddAt(model, default);
            sign.Add<Renderer>().Model = model;
            sign.AddLight(new(0, 5, 2), colour, 0.8f, 16);
            return sign;
        }
    }
}
