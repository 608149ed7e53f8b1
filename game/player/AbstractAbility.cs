/*
 * Holds the life cycle that abilities share. Execute starts the effect and blocks further use,
 * Expire ends the effect, and only MakeReady allows the next Execute. Nothing here measures
 * effectDuration or cooldownTime, so Expire and MakeReady have to be called in time.
 */
namespace Drossen;

/// An ability runs its effect for a while; the indicator of the heads-up display makes it ready again.
public abstract class AbstractAbility : Component, IAbility
{
    protected AudioSource _audioSource = null!;
    protected IAbilityUser _owner = null!;
    protected bool _executing;

    /// <summary>
    /// The class name is also what saves hold, in primaryAbility and usedDevices, so renaming a
    /// class breaks the match with existing ones.
    /// </summary>
    protected string _id => GetType().Name;

    public bool ready { get; private set; } = true;
    public abstract float effectDuration { get; }
    public abstract float cooldownTime { get; }

    private bool IsPlayers => _owner.Object.Layer == Layers.Number("Player");

    protected override void OnCreate()
    {
        _owner = Get<IAbilityUser>()!;
        // Players have a source for each slot; an ability that is not the saved primary one counts
        // as secondary.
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
        GameData.abilityInProgressId = _id;
        if (IsPlayers)
            EventManager.OnPlayerAbilityExecute.Dispatch(_id);
        CountUse();
        StartEffect();
    }

    private void CountUse()
    {
        // Each kind of device counts once, and is saved at its first use.
        var used = GameData.persistentAchData.usedDevices;
        if (used.Contains(_id))
            return;
        used.Add(_id);
        SaveManager.SavePersistentAchData();
        SteamAchievementsManager.Instance.IncreaseStat("Stat_UsedDevices", 1);
    }

    protected void Expire()
    {
        GameData.abilityInProgressId = null;
        _executing = false;
        EndEffect();
        EventManager.OnPlayerAbilityExpire.Dispatch(_id);
    }

    public void MakeReady() => ready = true;

    protected abstract void StartEffect();
    protected abstract void EndEffect();

    protected override void OnDestroy()
    {
        // Only a running ability clears the shared id, so destroying an idle one leaves another's
        // entry alone.
        if (_executing)
            GameData.abilityInProgressId = null;
        _executing = false;
    }
}
