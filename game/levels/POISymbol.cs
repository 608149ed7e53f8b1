namespace Drossen;

/// Marks something of interest on the map, from the first visit to its room until it is done.
public sealed partial class POISymbol : Component
{
    internal SceneObject _symbol = null!;
    internal string _objectiveListened = "";

    public void ManuallyHide() => _symbol.Active = false;
}
