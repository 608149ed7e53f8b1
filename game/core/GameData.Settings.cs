namespace Drossen;

/// The player's settings with their defaults. `SettingsList` has their rows in the options, `Settings` reads the saved values.
public static partial class GameData
{
    public static readonly Choice<float> sfxBaseVolume = new("sfxBaseVolume", 1, volume => Audio.Volume = volume);
    public static readonly Choice<float> controllerVibrationMult = new("controllerVibrationMult", 1, onHandheld: 0.3f);
    /// 0 is none, 3 strong.
    public static readonly Choice<int> uiCameraShakeForce = new("uiCameraShakeForce", 2);
    public static readonly Choice<int> vsync = new("vsync", 0, on => Display.VerticalSync = on != 0);
    public static readonly Choice<int> framerate = new("framerate", 60, rate => Display.FrameRate = rate);
    public static readonly Choice<int> numbersIndicator = new("numbersIndicator", 1);
    public static readonly Choice<int> enemiesHealthBar = new("enemiesHealthBar", 1);
    public static readonly Choice<int> scanlines = new("scanlines", 1);
    /// The number of blocks across the picture; 0 is off.
    public static readonly Choice<int> pixelationAmount = new("pixelationAmount", 448);
    public static readonly Choice<int> uiEffects = new("uiEffects", 1);
    public static readonly Choice<int> uiSize = new("uiSize", 0);
    /// 0: the camera zooms by itself, 1: only the player zooms.
    public static readonly Choice<int> zoomType = new("zoomType", 0);
    /// 0: normal, 1: dark.
    public static readonly Choice<int> bloodColor = new("bloodColor", 0, _ => SharedMaterials.ApplyBloodColor());
    public static readonly Choice<int> runInBackground = new("runInBackground", 1, on => Display.RunInBackground = on == 1);
}
