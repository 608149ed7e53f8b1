namespace Drossen;

public partial class BaseSwitch : AbstractInteractable
{
    public readonly GameEvent OnSwitchStateChange = new();
}
