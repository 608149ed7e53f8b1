namespace Drossen;

/// <summary>Works as long as it is equipped; there is nothing to use.</summary>
public abstract class PassiveGadget : AbstractGadget
{
    public sealed override void Use() => FloatingNotification.Say($"{GameData.GetGadgetData(Id)?.Name}: {TellEffect(Id)}", Object);

    /// <summary>What it does, for a floating text: the first line of its description.</summary>
    internal static string TellEffect(string id) => GameData.GetGadgetData(id)?.Description.Split('\n')[0].TrimEnd('.', '。') ?? "";
}
