/*
 * Runs an ability on two separate timers once `Execute` is called. `Recharge` drives `Charge` and
 * `Ready`, while the subclass's `StartEffect` arranges for `Expire`, usually through
 * `ExpireAfter`, which leads to `EndEffect`. The id of a running ability is shared through
 * `GameData.AbilityInProgressId`.
 */
namespace Drossen;

/// <summary>An ability runs its effect for a while, then recharges.</summary>
public abstract class AbstractAbility(float effectDuration, float cooldownTime) : Component, IAbility
{
    protected AudioSource _audioSource = null!;
    protected IAbilityUser _owner = null!;
    protected bool _executing;

    /// <summary>
    /// Compared with the ability id in the save, so renaming a subclass breaks that match.
    /// </summary>
    protected string Id => GetType().Name;

    public bool Ready { get; private set; } = true;
    public bool Executing => _executing;
    public float Charge { get; private set; } = 1;
    protected float EffectDuration { get; } = effectDuration;

    private bool IsPlayers => _owner.Object.Layer == Layers.Number("Player");

    protected override void OnCreate()
    {
        _owner = Get<IAbilityUser>()!;
        // The player has a separate source for each of his two slots, so stopping one ability's
        // sound leaves the other's alone.
        _audioSource = !IsPlayers ? _owner.Object.Get<AudioSource>()!
            : GameData.SaveGameData.primaryAbility == Id ? _owner.PrimaryAbilityAudioSource
            : _owner.SecondaryAbilityAudioSource;
    }

    public void Execute()
    {
        if (!Ready)
            return;
        Ready = false;
        // Must come before `StartEffect`: the check loop of `FieldAbility` runs only while this is
        // true.
        _executing = true;
        if (!GameData.IsShieldingAbilityInProgress())       // a second one takes no shield away
            GameData.AbilityInProgressId = Id;
        if (IsPlayers)
            EventManager.OnPlayerAbilityExecute.Dispatch(Id);
        CollectionAchievements.Count(GameData.PersistentAchData.usedDevices, Id, SteamAchievementsManager.Stat_UsedDevices);
        StartEffect();
        Run(Recharge());
    }

    /// <summary>Slow motion doesn't slow it, an open view stops it.</summary>
    private IEnumerator<Wait> Recharge()
    {
        // The charge falls to 0 during the effect, then climbs back. With 10 seconds of effect and
        // 50 of cooldown, the ability is ready again after about 60.
        for (float t = 0; t < 1; t += Step(EffectDuration))
        {
            Charge = 1 - t;
            yield return Wait.Frame;
        }
        for (float t = 0; t < 1; t += Step(cooldownTime))
        {
            Charge = t;
            yield return Wait.Frame;
        }
        (Ready, Charge) = (true, 1);

        static float Step(float duration) => GameData.GamePaused ? 0 : Time.RealDelta / duration;
    }

    protected void Expire()
    {
        // Comes first, so `EndEffect` already finds `_executing` false.
        Forget();
        EndEffect();
        EventManager.OnPlayerAbilityExpire.Dispatch(Id);
    }

    /// <summary>
    /// Overridden where the effect needs a closing phase, as when the gamma field shrinks; an
    /// override must still call `Expire`.
    /// </summary>
    protected virtual IEnumerator<Wait> ExpireAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Expire();
    }

    protected abstract void StartEffect();
    protected abstract void EndEffect();

    /// <summary>Something of its own in the world, around the volunteer.</summary>
    protected SceneObject? TakeExtra(string type)
    {
        var extra = AbilitiesExtraPool.Instance.GetFromPool(type);
        extra?.SetParent(Object, keepWorld: false);
        return extra;
    }

    /// <summary>Its pool may have gone with the level.</summary>
    protected static void ReturnExtra(ref SceneObject? extra)
    {
        if (IsAlive(extra))
            AbilitiesExtraPool.Instance.AddToPool(extra!);
        extra = null;
    }

    protected override void OnDestroy() => Forget();

    private void Forget()
    {
        // Clears the shared id only if it is this ability's own, since another may have taken it
        // over.
        if (_executing && GameData.AbilityInProgressId == Id)
            GameData.AbilityInProgressId = null;
        _executing = false;
    }
}
