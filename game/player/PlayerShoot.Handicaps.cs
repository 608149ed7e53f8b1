/*
 * Adds a growing risk that a shot jams the gun, and a delay after a weapon swap. OnShoot calls
 * RiskJam; once the gun is jammed, pulling the trigger leads only to NoticeJam, and presses of the
 * reload key go to Unjam until enough are counted. StartSwap sets SwappingWeapon, which keeps
 * OnFrame from using the gun until EndSwap clears it.
 */
namespace Drossen;

/// <summary>Two gameplay modifiers: weapons that jam, and weapons that take time to draw.</summary>
public sealed partial class PlayerShoot
{
    private const float JAM_GROWTH = 0.1f, MOST_GROWTH = 10, JAM_DECAY = 1 / 500f;
    private const int MIN_UNJAM_PRESSES = 2, MAX_UNJAM_PRESSES = 4;

    private bool _weaponsJammingMod, _weaponJammed, _weaponJammedNotified;
    private int _weaponUnjamPressesLeft;
    private float _weaponsJammingExtraProbability;
    private TimerNotification? _swappingWeaponTimerNotification;
    private Routine? _swappingWeaponEnd;

    /// <summary>The new weapon is still being drawn.</summary>
    public bool SwappingWeapon { get; private set; }

    private static AudioSource Voice => GlobalAudioSources.Instance.Generic;

    private void Say(string text) => EventManager.OnFloatingNotificationRequest.Dispatch(text, Object, false);

    /// <summary>May jam the weapon after a shot, never after the last round. The risk grows with each shot that doesn't.</summary>
    private void RiskJam(Gun weapon)
    {
        float risk = weapon.JammingProbability;
        if (!_weaponsJammingMod)
            return;
        if (Rng.Value > risk + _weaponsJammingExtraProbability || weapon.AmmoInClip <= 0)
        {
            // With a JammingProbability of 0.02 each such shot adds 0.002, and the extra stops at
            // 0.2, so the whole risk stays within 0.22.
            _weaponsJammingExtraProbability = Math.Min(_weaponsJammingExtraProbability + risk * JAM_GROWTH, risk * MOST_GROWTH);
            return;
        }
        // The player is told right here, so he counts as notified; otherwise the trigger that is
        // still held would repeat the message. Release resets the flag.
        _weaponJammed = _weaponJammedNotified = true;
        _weaponUnjamPressesLeft = Rng.Range(MIN_UNJAM_PRESSES, MAX_UNJAM_PRESSES + 1);
        Run(LetGo(weapon));
        Say(GameData.Locale.weaponJammed);
        SfxManager.Instance.PlayOneShot(Voice, "Player/WeaponJammed", 2);
    }

    /// <summary>Releases the trigger a frame later: the weapon is still in the middle of its shot.</summary>
    private static IEnumerator<Wait> LetGo(Gun weapon)
    {
        yield return Wait.Frame;
        // The gun may have been swapped and destroyed during that frame.
        if (IsAlive(weapon))
            weapon.ReleaseTrigger();
    }

    private void ForgetRisk()
    {
        // Fades by 1/500 per second, so an extra risk of 0.2 is gone after 100 s.
        if (_weaponsJammingMod)
            _weaponsJammingExtraProbability = Math.Max(_weaponsJammingExtraProbability - Time.Delta * JAM_DECAY, 0);
    }

    /// <summary>Tells the player that his weapon is jammed, once for each press.</summary>
    private void NoticeJam()
    {
        if (_weaponJammedNotified)
            return;
        _weaponJammedNotified = true;
        Say(GameData.Locale.weaponJammed);
        SfxManager.Instance.PlayOneShot(Voice, "Weapons/shoot-empty", 2);
    }

    private void Unjam()
    {
        SfxManager.Instance.PlayOneShot(Voice, "Player/WeaponUnjam", 2, ignoreMinTimePassed: true, pitch: Rng.Range(0.85f, 1));
        EventManager.OnShakeRequest.Dispatch(0.08f, 0.2f);
        // With 3 presses left, the first two return here and the third clears the jam.
        if (--_weaponUnjamPressesLeft > 0)
            return;
        ClearJam();
        Say(GameData.Locale.weaponUnjammed);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "Player/WeaponUnjammed", 0.1f);
    }

    /// <summary>
    /// Also runs at a weapon swap, so that the new gun takes over neither the jam nor the extra
    /// risk.
    /// </summary>
    private void ClearJam()
    {
        _weaponJammed = _weaponJammedNotified = false;
        _weaponsJammingExtraProbability = 0;
    }

    private void StartSwap()
    {
        if (PrimaryWeapon == null || !GameData.HasModifier("WeaponsSwapTime"))
            return;
        // Ends a swap that is still running. Its EndSwap would otherwise clear SwappingWeapon
        // before the new gun's time is over.
        HideSwapCountdown();
        SwappingWeapon = true;
        _playerMain.Animator.Trigger("reloadingStart");
        _swappingWeaponTimerNotification = TimerNotificationsPool.Instance.GetFromPool();
        _swappingWeaponTimerNotification.Init(PrimaryWeapon.SwapTime, Object);
        _swappingWeaponEnd = Run(EndSwap(PrimaryWeapon.SwapTime));
    }

    private IEnumerator<Wait> EndSwap(float delay)
    {
        yield return Wait.Seconds(delay);
        SwappingWeapon = false;
        _playerMain.Animator.Trigger("reloadingEnd");
        // Stops the very routine that it is called from, so it comes last.
        HideSwapCountdown();
    }

    private void HideSwapCountdown()
    {
        Stop(_swappingWeaponEnd);
        if (_swappingWeaponTimerNotification != null)
            TimerNotificationsPool.Instance.AddToPool(_swappingWeaponTimerNotification);
        // Forgotten once it is returned, so a second call, such as at game over or on destruction,
        // can't put the same notification into the pool twice.
        _swappingWeaponTimerNotification = null;
    }

    protected override void OnDestroy() => HideSwapCountdown();
}
