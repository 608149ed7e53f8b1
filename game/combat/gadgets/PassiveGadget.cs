namespace Drossen;

/// Works as long as it is equipped; there is nothing to use.
public abstract class PassiveGadget : AbstractGadget
{
    public sealed override void Use() => FloatingNotification.Say($"{GameData.GetGadgetData(Id)?.Name}: {GameData.Locale.worksByItself}", Object);
}
