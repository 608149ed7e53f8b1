namespace Drossen;

/// <summary>The keys that lead through menus: the arrows, the letters that walk in play, the cross and the stick. Not for where one types: the letters write there.</summary>
public static class MenuKeys
{
    /// <summary>In this frame: 1 is up and -1 down.</summary>
    public static int Vertical => Input.Pressed("NavigateUp") || Input.Pressed("AltNavigateUp") ? 1 : Input.Pressed("NavigateDown") || Input.Pressed("AltNavigateDown") ? -1 : 0;

    /// <summary>In this frame: 1 is to the right and -1 to the left.</summary>
    public static int Horizontal => Input.Pressed("NavigateRight") || Input.Pressed("AltNavigateRight") ? 1 : Input.Pressed("NavigateLeft") || Input.Pressed("AltNavigateLeft") ? -1 : 0;

    public static int HeldVertical => Input.Held("NavigateUp") || Input.Held("AltNavigateUp") ? 1 : Input.Held("NavigateDown") || Input.Held("AltNavigateDown") ? -1 : 0;
}
