/*
 * Ties the menu events to sounds: navigating, confirming and the new game countdown share one
 * beep, and the other events have clips of their own.
 */
namespace Drossen;

/// <summary>Answers what is done in the menus of a screen.</summary>
public sealed class MenuSounds : Component
{
    private AudioSource _voice = null!;
    private float _purchaseVolume;

    internal static void Add(SceneObject screen, AudioSource voice, float purchaseVolume = 1)
    {
        // The fields may be filled after the component is added, since the handlers read them only
        // when an event fires.
        var sounds = screen.Add<MenuSounds>();
        (sounds._voice, sounds._purchaseVolume) = (voice, purchaseVolume);
    }

    protected override void OnCreate()
    {
        EventManager.OnMenuNavigate.Add(() => Play("navigation-beep", 0.5f));
        EventManager.OnMenuItemConfirm.Add(() => Play("navigation-beep", 0.5f));
        EventManager.OnNewGameConfirmCountdown.Add(() => Play("navigation-beep", 0.5f));
        EventManager.OnMenuBack.Add(() => Play("navigation-beep-back"));
        EventManager.OnAbilitiesDenied.Add(() => Play("denied-buzz"));
        // Only the purchase uses the volume handed to Add and passes ignoreMinTimePassed; the
        // other clips go through Play.
        EventManager.OnAbilitiesPurchase.Add(_ => SfxManager.Instance.PlayOneShot(_voice, "purchase", _purchaseVolume, ignoreMinTimePassed: true));
        EventManager.OnLoadoutChange.Add(() => Play("ability-chosen"));
    }

    private void Play(string clip, float volume = 1) => SfxManager.Instance.PlayOneShot(_voice, clip, volume);
}
