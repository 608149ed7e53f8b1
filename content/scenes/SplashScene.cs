namespace Drossen.Content;

internal static class SplashScene
{
    [Scene("SplashScreen")]
    private static void Build()
    {
        var o = new SceneObject("SplashScreen");
        o.Add<Canvas>();
        Terminal.Glass(o);
        Terminal.Cover(o, Color.Parse("#030806"));
        var splash = o.Add<SplashScreen>();
        splash._audioSource = o.Add<AudioSource>();
        splash._text = Terminal.Page(o, "Text", Corner.TopLeft, 64, -40, -128, 470);
        splash._text.Stretch = Vector2.UnitX;
        splash._text.Color = Hue.Signal;
        Terminal.KeyLine(o);
        splash._logo = Logo(o);
        splash._presents = Terminal.Text(o, "Presents", "", Corner.Center, 0, -90, Hue.Soft);
    }

    /// The game's name, as if burnt into the tube.
    private static Label Logo(SceneObject o)
    {
        var logo = Terminal.Text(o, "Logo", "DROSSEN", Corner.Center, 0, 20, Color.Parse("#F2F4E6"));
        logo.FontSize = 96;
        return logo;
    }
}
