/*
 * Reacts to game events with screen effects and rain. `PrepareEffects` switches the radial blur
 * off and subscribes the handlers, so it must run before slow motion or rain can show here. Blur
 * and noise run as routines, whose handles are kept so that a new one replaces the old; rain just
 * plays or stops particle systems.
 */
namespace Drossen;

/// <summary>What the camera adds to its picture: noise, the blur of slow motion, and rain.</summary>
public sealed partial class InGameMainCamera
{
    private const float SLOWMOTION_BLUR = 0.15f;

    internal ScreenEffects _effects = null!;
    internal ParticleSystem _cameraRain = null!, _wholeLevelRain = null!;
    private Routine? _blur, _noise;

    private void PrepareEffects()
    {
        _effects.RadialBlur.Enabled = false;
        EventManager.OnSlowmotionStart.Add(OnSlowmotionStart);
        EventManager.OnSlowmotionEnd.Add(OnSlowmotionEnd);
        EventManager.OnRainZoneEnter.Add(StartCameraRain);
        // Dry zones mirror rain zones: entering one stops the camera's rain, leaving it starts the
        // rain again.
        EventManager.OnNoRainZoneEnter.Add(StopCameraRain);
        EventManager.OnRainWholeLevelRequest.Add(OnRainWholeLevelRequest);
        EventManager.OnRainZoneExit.Add(StopCameraRain);
        EventManager.OnNoRainZoneExit.Add(StartCameraRain);
        EventManager.OnRainWholeLevelComplete.Add(OnRainWholeLevelComplete);
    }

    private void FlashNoise(Action? then = null)
    {
        // A flash cut off here before it reaches its `then` doesn't call it.
        Stop(_noise);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "UI/in-game-overview-show", 0.5f);
        _noise = Run(DigitalNoise.Flash(_effects, then));
    }

    private static void FadeToReload() => MonitorOverlay.Instance.ShowBlackScreen(EventManager.OnReloadLevelRequest.Dispatch, 0, 0);

    private void OnSlowmotionStart()
    {
        _effects.RadialBlur.Enabled = true;
        Blur(SLOWMOTION_BLUR);
    }

    private void OnSlowmotionEnd() => Blur(0);

    private void Blur(float amount)
    {
        // Otherwise two fades would write `Strength`, and an older fade to 0 could disable the
        // blur of a new slow motion.
        Stop(_blur);
        _blur = Run(UpdateRadialAberration(amount));
    }

    /// <summary>
    /// Starts from the current strength, so a fade interrupted at 0.1 goes from 0.1 to 0 without a
    /// jump.
    /// </summary>
    private IEnumerator<Wait> UpdateRadialAberration(float blurAmount)
    {
        float start = _effects.RadialBlur.Strength;
        yield return Wait.For(Change.Over(1, t => _effects.RadialBlur.Strength = Easing.EaseOutExpo(start, blurAmount, t)));
        if (blurAmount == 0)
            _effects.RadialBlur.Enabled = false;
    }

    private void StartCameraRain() => _cameraRain.Play();
    private void StopCameraRain() => _cameraRain.Stop();

    private void OnRainWholeLevelRequest()
    {
        _cameraRain.Play();
        // Needed before playing, as `OnRainWholeLevelComplete` leaves the object inactive.
        _wholeLevelRain.Object.Active = true;
        _wholeLevelRain.Play();
    }

    private void OnRainWholeLevelComplete()
    {
        _wholeLevelRain.Clear();
        _wholeLevelRain.Object.Active = false;
    }
}
