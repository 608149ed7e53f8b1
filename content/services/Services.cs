/*
 * Builds the objects that scenes and levels share: the player's figures, sound sources, cameras,
 * the loading screen and overlays. Each method with a Template attribute is given a scene object,
 * adds components and children to it, and stores them in the fields of the main component, which
 * works with them afterwards. Canvases are ranked by their Order, from 10 for the interface in
 * play to 1000 for the black cover. AddPictureEffects is no template but a helper, which the main
 * camera calls for its view.
 */
namespace Drossen.Content;

/// <summary>What is there in every scene, or in every level.</summary>
internal static class Services
{
    [Template("Objects/Utils/PlayerStats")]
    private static void PlayerStats(SceneObject o) => o.Add<PlayerStats>();

    [Template("Objects/Utils/GlobalAudioSources")]
    private static void GlobalAudioSources(SceneObject o)
    {
        // Each source gets a child object of its own through the local function below, so clip and
        // loop can differ from one to the next. Only the radiation counter is given a clip here,
        // and it loops.
        var sources = o.Add<GlobalAudioSources>();
        sources._generic = Source("Generic");
        sources._ui = Source("Interface");
        sources._weaponsReloading = Source("Reloading");
        sources._portableRadio = Source("Radio");
        sources._radiationsCounter = Source("Radiation");
        sources._radiationsCounter.Clip = Resources.Clip("Audio/Sfx/Player/geiger-counter");
        sources._radiationsCounter.Loop = true;

        AudioSource Source(string name) => o.AddChild(name).Add<AudioSource>();
    }

    [Template("UI/MonitorOverlay")]
    private static void MonitorOverlay(SceneObject o)
    {
        // Ranks above the debug view at 950 and the loading screen at 900, so that the black
        // covers them as well.
        o.Add<Canvas>().Order = 1000;
        var overlay = o.Add<MonitorOverlay>();
        overlay._blackScreen = Terminal.Cover(o, Color.Bytes(17, 17, 17));
    }

    /// <summary>The rig follows the player; the view itself stands a little back and looks down at a slant.</summary>
    [Template("UI/InGameMainCamera")]
    private static void MainCamera(SceneObject o)
    {
        const float Slant = 72, Back = 14.6f;       // the player stands in the middle at the usual height
        var rig = o.Add<InGameMainCamera>();
        // The rig listens, not the view, so what is heard does not shift by the distance the view
        // stands back.
        Audio.Listener = o;
        var view = o.AddChild("View");
        view.Transform.LocalAngles = new(Slant, 0, 0);
        // Slant and distance belong together: over 14.6 forward, a line of sight at 72 degrees
        // falls 14.6 * tan 72, about 45. Changing one alone moves the player out of the middle.
        view.Transform.LocalPosition = new(0, 0, -Back);
        rig._camera = view.Add<Camera>();
        // Clears the one layer and leaves the rest of the mask as it was.
        rig._camera.Layers &= ~Layers.Mask("InGameOverviews");
        rig._camera.RestsInPause = true;
        rig._effects = AddPictureEffects(view);
        // Both rains hang from the rig beside the view, so they follow the rig without taking on
        // the slant. The one for the whole level starts switched off.
        rig._cameraRain = o.AddChild("Rain").AddEffect("weather/rain");
        rig._wholeLevelRain = o.AddChild("WholeLevelRain").AddEffect("weather/rain");
        rig._wholeLevelRain.Object.Active = false;
    }

    /// <summary>All that makes the picture of a level what it is.</summary>
    internal static ScreenEffects AddPictureEffects(SceneObject view)
    {
        var effects = view.Add<ScreenEffects>();
        // The array refers to the effects' own objects, so Enabled is set on them and not on
        // copies. An effect missing from this list keeps the state it was made with.
        foreach (var effect in new[] { effects.Pixelation, effects.ScanLines, effects.Bloom, effects.Film, effects.Dither, effects.Outline, effects.DepthOfField, effects.LensCurve, effects.ColourFringe, effects.Vignette, effects.Grain })
            effect.Enabled = true;
        view.Add<ScreenSettings>();
        return effects;
    }

    [Template("UI/PPVGame")]
    private static void PPVGame(SceneObject o) => o.Add<PPVGame>();

    [Template("UI/InGameUICamera")]
    private static void InterfaceCamera(SceneObject o)
    {
        var camera = o.Add<InGameUICamera>();
        camera._canvas = o.Add<Canvas>();
        camera._canvas.Order = 10;
        camera._picture = o.AddChild("Picture").Add<InPlayPicture>();
        // One in both directions makes the picture as large as its parent.
        camera._picture.Stretch = Vector2.One;
    }

    [Template("UI/DebugUI")]
    private static void DebugUI(SceneObject o)
    {
        o.Add<Canvas>().Order = 950;
        o.Add<DebugUI>()._fpsCounter = Terminal.Text(o, "Frames", "", Corner.Top, 0, -4, Hue.Amber);
    }

    [Template("UI/LevelLoading")]
    private static void LevelLoading(SceneObject o)
    {
        var loading = o.Add<LevelLoading>();
        var canvas = o.Add<Canvas>();
        canvas.Order = 900;
        loading._canvases = [canvas];
        loading._effects = Terminal.Glass(o);
        loading._text = Terminal.Text(o, "Text", "", Corner.Center, 0, 0, Hue.Soft);
    }
}
