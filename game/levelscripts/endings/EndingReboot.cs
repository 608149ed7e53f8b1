/*
 * Plays the reboot ending as a fixed timetable. OnCreate hides the blood and removes the cat
 * unless its modifier is on; OnStart destroys the in-game camera, starts the music and calls Stage
 * and, with the modifier, StageCat. Both only queue timed actions through At, so no cue waits for
 * an animation to finish, and whoever shifts one time must match the cues around it by hand. The
 * last cue loads the epilogue.
 */
namespace Drossen;

/// <summary>The volunteer comes up into the morning, is thanked by name, and leaves the service. One look from above, from the first step to the last.</summary>
public sealed partial class EndingReboot : Component
{
    private const float DEATH_FORCE = 500, BLOOD_DISTANCE = 4;

    internal Animator _playerAC = null!, _strayCatAC = null!, _whiteCollarAC = null!, _soldier0AC = null!, _soldier1AC = null!;
    internal SceneObject _playerObject = null!, _bloodsplat = null!;
    internal EndingRebootBullet _bullet0 = null!, _bullet1 = null!;
    internal ScreenEffects _effects = null!;
    internal AudioSource _birds = null!;

    private bool _strayCatModifier;

    protected override void OnCreate()
    {
        _bloodsplat.Active = false;
        _strayCatModifier = GameData.HasModifier("StrayCat");
        // The cat's animator goes with its parent, so OnStart has to test the same flag before it
        // stages the cat.
        if (!_strayCatModifier)
            _strayCatAC.Object.Parent!.Destroy();
    }

    protected override void OnStart()
    {
        Scenes.First<InGameMainCamera>(inactive: true)?.Object.Destroy();
        MonitorOverlay.Instance.HideBlackScreen();
        BreakUp();
        MusicManager.Instance.PlayMusic(MusicManager.MusicReference.BASE, "Ambient/ending-reboot-music", optionalForcedVolumeMultiplier: 0.5f);
        Widen();
        Stage();
        if (_strayCatModifier)
            StageCat();
    }

    /// <summary>In seconds from the first frame.</summary>
    private void Stage()
    {
        _birds.Play();
        _playerAC.Set("walking", true);
        At(17, () => _playerAC.Set("walking", false));
        At(19, () => _whiteCollarAC.Set("walking", true));
        At(19.5f, () => _soldier0AC.Trigger("walk"));
        At(20, () => _soldier1AC.Trigger("walk"));
        At(26, () => _whiteCollarAC.Set("walking", false));
        At(27, () => _soldier0AC.Trigger("stop"));
        At(27.5f, () => _soldier1AC.Trigger("stop"));
        At(31, () => _whiteCollarAC.Trigger("turn"));
        // Comes 0.02 seconds after the trigger, so that the turn is asked for before the walking.
        At(31.02f, () => _whiteCollarAC.Set("walking", true));
        At(34.5f, () => _soldier0AC.Trigger("aim"));
        At(34.75f, () => _soldier1AC.Trigger("aim"));
        At(35, () => _playerAC.Set("walkBackwards", true));
        At(38, () => Shoot(_soldier0AC, _bullet0));
        At(38.1f, () => Shoot(_soldier1AC, _bullet1));
        At(38.1f, Die);
        At(38.1f, _birds.Stop);
        At(41.1f, () => _soldier1AC.Trigger("turn"));
        At(44.1f, () => _soldier0AC.Trigger("turn"));
        At(47, _birds.Play);
        // The fade gets 0.5 seconds, and 52.1 + 0.5 = 52.6, the time of the last cue.
        At(52.1f, () => MusicManager.Instance.FadeOut(MusicManager.MusicReference.BASE, 0.5f, stopAfterFade: true));
        At(52.6f, () => BreakUp(() => Scenes.Load("EpilogueScreen")));
    }

    /// <summary>The part of the cat, which notices the danger before anybody else.</summary>
    private void StageCat()
    {
        _strayCatAC.Set("walking", true);
        At(17, () => _strayCatAC.Set("walking", false));
        At(35, () => _strayCatAC.Trigger("hiss"));
        for (int i = 0; i < 3; i++)
        {
            // Built outside the lambda because i is one variable for the whole loop: read later,
            // it would be 3 in each call. The meows come at 35, 37 and 39 seconds.
            string meow = "Misc/StrayCatAngryMeow" + i;
            At(35 + 2 * i, () => Say(meow));
        }
        At(41.1f, () => _strayCatAC.Trigger("turn"));
        At(43.6f, () => _strayCatAC.Set("walking", true));
        At(43.6f, () => Say("Misc/StrayCatRelaxedMeow0"));
        At(48.6f, () => _strayCatAC.Set("walking", false));
        At(48.6f, () => Say("Misc/StrayCatRelaxedMeow1"));
    }

    /// <summary>
    /// Each cue runs as a routine of its own, so its time counts from the start of the scene and
    /// not from the cue before it.
    /// </summary>
    private void At(float seconds, Action act) => Run(Change.Later(seconds, act));

    private static void Say(string clip) => SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, clip);

    private void BreakUp(Action? then = null)
    {
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "UI/in-game-overview-show", 0.5f);
        Run(DigitalNoise.Flash(_effects, then));
    }

    private static void Shoot(Animator soldier, EndingRebootBullet bullet)
    {
        soldier.Trigger("shoot");
        // Only the position is taken from the soldier; the bullet flies the way it is already
        // turned.
        bullet.Transform.Position = soldier.Transform.Position;
        bullet.Shoot();
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Weapons/rifleCal22", ignoreMinTimePassed: true);
    }

    private void Die()
    {
        var player = _playerObject.Transform;
        _playerAC.Trigger("death");
        // Throws the body against its own forward; the blood then appears 4 units behind it on the
        // same line.
        _playerObject.Get<Body>()!.Push(-player.Forward * DEATH_FORCE, Push.Impulse);
        _bloodsplat.Transform.Position = player.Position - player.Forward * BLOOD_DISTANCE;
        _bloodsplat.Active = true;
    }
}
