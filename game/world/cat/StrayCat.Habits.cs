/*
 * Runs the cat's pastimes on timers that the other part of the class drives. OnFrame calls Idle
 * and Dig only while the cat is calm and on the grid, so their counters pause otherwise. Meowing
 * is a routine of its own, which RestartMeow replaces when the mood changes or another meow has
 * just sounded. Dig only starts the animation; the box comes later, when the animator helper
 * reports the end to OnDigEnd. Stroking resets _canBePetCounter, which UpdateLayer reads to decide
 * whether the cat can be used.
 */
using static Drossen.InventoryLootItemVO.ItemType;

namespace Drossen;

/// <summary>What the cat does when no enemy is near: it stretches, meows, digs up items, and can be stroked.</summary>
public sealed partial class StrayCat
{
    private const float
        AVERAGE_RELAXED_MEOW_DELAY = 10, AVERAGE_ANGRY_MEOW_DELAY = 3, CAN_BE_PET_THRESHOLD = 15, MIN_CAN_DIG_THRESHOLD = 300, MAX_CAN_DIG_THRESHOLD = 600,
        KAOMOJI_DURATION = 1, REWARD_DELAY = 1, BOX_DISTANCE = 4;

    private static readonly string[] KAOMOJIS = ["=^_^=", "^-^", "(≧◡≦)", "(⌒‿⌒)", "^‿^", "(=^‥^=)", "(=＾ω＾=)"];

    /// <summary>The items that it finds, with the upper end of each one's share in a random value from 0 to 1.</summary>
    private static readonly (float UpTo, InventoryLootItemVO.ItemType Type, string Id, int Min, int Max)[] _finds =
    [
        (0.25f, AMMO, "shortBullets", 20, 29), (0.45f, AMMO, "mediumBullets", 15, 24), (0.65f, AMMO, "energyCells", 15, 24), (0.85f, AMMO, "shotgunShells", 10, 19),
        (0.95f, AMMO, "longBullets", 10, 19), (0.975f, CONSUMABLE, "medikit25", 1, 1), (1, CONSUMABLE, "armor50", 1, 1),
    ];

    /// <summary>
    /// Starts at the threshold, so that the cat can be stroked without a first wait of 15 seconds.
    /// </summary>
    private float _canBePetCounter = CAN_BE_PET_THRESHOLD;
    private float _randomIdleAnimationCounter, _randomIdleAnimationThreshold = NextIdle, _canDigCounter, _canDigThreshold = NextDig;
    private Routine? _meow;

    private static float NextIdle => Rng.Range(10, 20);
    private static float NextDig => Rng.Range(MIN_CAN_DIG_THRESHOLD, MAX_CAN_DIG_THRESHOLD);
    private static AudioSource Shared => GlobalAudioSources.Instance.Ui;

    private void RestartMeow()
    {
        Stop(_meow);
        _meow = Run(Meow());
    }

    private IEnumerator<Wait> Meow()
    {
        while (true)
        {
            // The delay is fixed before the wait: 8 to 12 seconds when relaxed, 2.4 to 3.6 when
            // angry. A change of mood therefore needs RestartMeow to take effect at once.
            yield return Wait.Seconds(Rng.Range(0.8f, 1.2f) * (_angry ? AVERAGE_ANGRY_MEOW_DELAY : AVERAGE_RELAXED_MEOW_DELAY));
            Say($"{(_angry ? "Angry" : "Relaxed")}Meow{Rng.Range(0, 3)}", Rng.Range(0.9f, 1.1f));
        }
    }

    private void Say(string sound, float pitch = 1, float volume = 1) => SfxManager.Instance.PlayOneShot(_audioSource, "Misc/StrayCat" + sound, volume, pitch: pitch);

    private void Idle()
    {
        _randomIdleAnimationCounter += Time.Delta;
        // The counter goes on while the cat walks, so an overdue animation plays as soon as it has
        // nearly arrived.
        if (_randomIdleAnimationCounter < _randomIdleAnimationThreshold || _agent.RemainingDistance > _agent.StoppingDistance + 1)
            return;
        (_randomIdleAnimationCounter, _randomIdleAnimationThreshold) = (0, NextIdle);
        _animator.Trigger(Rng.Value < 0.5f ? "stretch" : "look");
    }

    private void Dig()
    {
        _canDigCounter += Time.Delta;
        if (_canDigCounter < _canDigThreshold)
            return;
        (_canDigCounter, _canDigThreshold) = (0, NextDig);
        _animator.Trigger("dig");
        _digSmokePS.Play();
        Say("Digging", volume: 3);
    }

    private void OnDigEnd()
    {
        _digSmokePS.Stop();
        var box = Templates.Create<StrayCatItemBox>("Objects/Misc/StrayCatItemBox")!;
        float dice = Rng.Value;
        // Takes the first entry whose upper end reaches the dice: 0.5 passes 0.25 and 0.45 and
        // yields energyCells. The ends must ascend and finish at 1, or First could find nothing
        // and throw.
        var find = _finds.First(find => dice <= find.UpTo);
        // The upper bound of a whole-number range is excluded, hence the + 1: a medikit draws from
        // 1 up to 2 and gets 1.
        box.Fill(new(find.Type, find.Id, Rng.Range(find.Min, find.Max + 1)), fromJson: false);
        box.Transform.Position = FindRoomForBox();
        // Starts a full delay anew, so that no ordinary meow falls on top of the one below.
        RestartMeow();
        Say("DigEndMeow");
        SfxManager.Instance.PlayOneShot(Shared, "UI/StrayCatItemDrop");
    }

    /// <summary>A free place next to the cat for the box that it has dug up.</summary>
    private Vector3 FindRoomForBox()
    {
        foreach (var way in (ReadOnlySpan<Vector3>)[Transform.Right, -Transform.Right, Transform.Forward, -Transform.Forward])
            if (Navigation.Nearest(Transform.Position + way * BOX_DISTANCE, 1, out var place))
                return place;
        // With no free place on any of the four sides the box lands on the cat itself, so a find
        // is not lost.
        return Transform.Position;
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        // The layer is renewed only every quarter of a second, so a cat that has just become angry
        // may still be used.
        if (_angry)
            return;
        RestartMeow();
        _animator.Trigger("stroked");
        EventManager.OnCustomDurationFloatingNotificationRequest.Dispatch(KAOMOJIS[Rng.Range(0, KAOMOJIS.Length)], Object, KAOMOJI_DURATION);
        Say($"HappyMeow{Rng.Range(0, 2)}", Rng.Range(0.8f, 1.2f));
        _canBePetCounter = 0;
        _hint = "";         // show the hint only until the player has stroked it once: the cat is always near
        Run(GiveReward());
    }

    private static IEnumerator<Wait> GiveReward()
    {
        yield return Wait.Seconds(REWARD_DELAY);
        // Life is read after the delay. At full health the reward is armor; otherwise the odds are
        // even.
        bool heals = Rng.Value < 0.5f && Player.Life < Player.MaxHealth;
        if (heals)
            EventManager.OnPlayerHealthRestore.Dispatch(1, false);
        else
            EventManager.OnArmorUse.Dispatch(1);
        SfxManager.Instance.PlayOneShot(Shared, "UI/StrayCatReward", pitch: Rng.Range(1, 1.2f));
        EventManager.OnFloatingNotificationRequest.Dispatch(heals ? $"{GameData.Locale.healthLabel} +1" : "A +1", Player.Object, false);
    }
}
