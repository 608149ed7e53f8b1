using static SDL.SDL3;

namespace Engine;

public static class Browser
{
    /// <summary>Over the game where the shop can do that.</summary>
    public static void OpenStore(string address)
    {
        if (IStorefront.Current is { } storefront)
            storefront.OpenPage(address);
        else
            Open(address);
    }

    /// <summary>Opens a page of the web in the player's own browser; refuses anything else.</summary>
    public static bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https"))
        {
            Log.Warn($"This is no page of the web: {address}");
            return false;
        }
        if (Window.IsOpen && SDL_OpenURL(page.AbsoluteUri))
            return true;
        Log.Warn($"No browser opens {page.AbsoluteUri}.");
        return false;
    }
}
