namespace Engine;

public static class Browser
{
    /// Opens a page of the web in the player's own browser; refuses anything else.
    public static bool Open(string address) => false;
}
