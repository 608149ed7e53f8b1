namespace Drossen;

/// A short note on the map.
public sealed partial class InGameMapViewerTooltip : Component;
