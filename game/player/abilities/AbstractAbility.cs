namespace Drossen;

/// An ability runs its effect for a while, then recharges.
public abstract class AbstractAbility(float effectDuration, float cooldownTime) : Component, IAbility
{
    protected AudioSource _audioSource = null!;
    protected IAbilityUser _owner = null!;
    protected bool _executing;

    protected string _id => GetType().Name;

    public bool ready { get; private set; } = true;
    public bool executing => _executing;
    public float charge { get; private set; } = 1;
    protected float effectDuration { get; } = effectDuration;

    private bool IsPlayers => _owner.Object.Layer == Layers.Number("Player");

    protected override void OnCreate()
    {
        _owner = Get<IAbilityUser>()!;
        _audioSource = !IsPlayers ? _owner.Object.Get<AudioSource>()!
            : GameData.saveGameData.primaryAbility == _id ? _owner.primaryAbilityAudioSource
            : _owner.secondaryAbilityAudioSource;
    }

    public void Execute()
    {
        if (!ready)
            return;
        ready = false;
        _executing = true;
        if (!GameData.IsShieldingAbilityInProgress())       // a second one takes no shield away
            GameData.abilityInProgressId = _id;
        if (IsPlayers)
            EventManager.OnPlayerAbilityExecute.Dispatch(_id);
        CollectionAchievements.Count(GameData.persistentAchData.usedDevices, _id, SteamAchievementsManager.Stat_UsedDevices);
        StartEffect();
        Run(Recharge());
    }

    /// Slow motion doesn't slow it, an open view stops it.
    private IEnumerator<Wait> Recharge()
    {
        for (float t = 0; t < 1; t += Step(effectDuration))
        {
            charge = 1 - t;
            yield return Wait.Frame;
        }
        for (float t = 0; t < 1; t += Step(cooldownTime))
        {
            charge = t;
            yield return Wait.Frame;
        }
        (ready, charge) = (true, 1);

        static float Step(float duration) => GameData.gamePaused ? 0 : Time.RealDelta / duration;
    }

    protected void Expire()
    {
        Forget();
        EndEffect();
        EventManager.OnPlayerAbilityExpire.Dispatch(_id);
    }

    protected virtual IEnumerator<Wait> ExpireAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Expire();
    }

    protected abstract void StartEffect();
    protected abstract void EndEffect();

    /// Something of its own in the world, around the volunteer.
    protected SceneObject? TakeExtra(string type)
    {
        var extra = AbilitiesExtraPool.Instance.GetFromPool(type);
        extra?.SetParent(Object, keepWorld: false);
        return extra;
    }

    /// Its pool may have gone with the level.
    protected static void ReturnExtra(ref SceneObject? extra)
    {
        if (IsAlive(extra))
            AbilitiesExtraPool.Instance.AddToPool(extra!);
        extra = null;
    }

    protected override void OnDestroy() => Forget();

    private void Forget()
    {
        if (_executing && GameData.abilityInProgressId == _id)
            GameData.abilityInProgressId = null;
        _executing = false;
    }
}
