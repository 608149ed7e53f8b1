namespace Drossen;

/// <summary>The player's settings with their defaults. `SettingsList` has their rows in the options, `Settings` reads the saved values.</summary>
public static partial class GameData
{
    public static readonly Choice<float> SfxBaseVolume = new("sfxBaseVolume", 1, volume => Audio.Volume = volume);
    public static readonly Choice<float> ControllerVibrationMult = new("controllerVibrationMult", 1, onHandheld: 0.3f);
    /// <summary>0 is none, 3 strong.</summary>
    public static readonly Choice<int> UiCameraShakeForce = new("uiCameraShakeForce", 2);
    public static readonly Choice<int> Vsync = new("vsync", 0, on => Display.VerticalSync = on != 0);
    public static readonly Choice<int> Framerate = new("framerate", 60, rate => Display.FrameRate = rate);
    public static readonly Choice<int> NumbersIndicator = new("numbersIndicator", 1);
    public static readonly Choice<int> EnemiesHealthBar = new("enemiesHealthBar", 1);
    public static readonly Choice<int> Scanlines = new("scanlines", 1);
    /// <summary>The number of blocks across the picture; 0 is off.</summary>
    public static readonly Choice<int> PixelationAmount = new("pixelationAmount", 448);
    public static readonly Choice<int> UiEffects = new("uiEffects", 1);
    public static readonly Choice<int> UiSize = new("uiSize", 0);
    /// <summary>0: the camera zooms by itself, 1: only the player zooms.</summary>
    public static readonly Choice<int> ZoomType = new("zoomType", 0);
    /// <summary>0: normal, 1: dark.</summary>
    public static readonly Choice<int> BloodColor = new("bloodColor", 0, _ => SharedMaterials.ApplyBloodColor());
    public static readonly Choice<int> RunInBackground = new("runInBackground", 1, on => Display.RunInBackground = on == 1);
}
