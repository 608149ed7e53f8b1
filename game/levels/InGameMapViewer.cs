namespace Drossen;

/// The map: the floors from above, with typed notes. Time stands still while it is open.
public sealed partial class InGameMapViewer : Component, IInGameOverview
{
    private static InGameMapViewer? _instance;

    public static InGameMapViewer Instance => Single.Of(ref _instance, "UI/InGameMapViewer");

    public bool preventClose => false;
    public bool shown { get; private set; }
    /// The note that is being written.
    public InGameMapViewerTooltip? typingTooltip { get; private set; }

    public void Show() { }

    public void Hide() { }
}
