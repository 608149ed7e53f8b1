/*
 * Watch looks four times a second for living wave enemies beyond this passage while the player is
 * near, and drives lamp and bell from the answer. Hold runs beside it as a second routine: it
 * locks the door found above this object, knocks until the time is used up, then bursts smoke
 * towards the player and unlocks.
 */
namespace Drossen;

/// <summary>The passage between two wagons of the train. Its lamp flashes while enemies come through it, and its door can block them for a while.</summary>
public sealed class Gangway : Component
{
    private const float NEAR = 62, LOOK_INTERVAL = 0.25f, RING_REST = 7, KNOCK_INTERVAL = 1.4f, KNOCK_SHAKE = 0.12f;

    internal Light _light = null!;
    internal AudioSource _audioSource = null!;
    private readonly List<AbstractEnemy> _enemies = [];
    private readonly Predicate<AbstractEnemy> _comesThrough;
    private Countdown _silence;

    public Gangway() => _comesThrough = ComesThrough;

    /// <summary>The way from the player to this passage.</summary>
    internal Vector3 Way => (Transform.Position - PlayerMain.Instance.Transform.Position) with { Y = 0 };
    internal bool IsNear => Way.Length() < NEAR;

    protected override void OnCreate() => Run(Watch());

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            bool isComing = IsNear && IsSomebodyComing();
            // The lamp toggles with each look, so it is lit every other quarter second, and goes
            // dark at the first look that finds nobody.
            _light.Enabled = isComing && !_light.Enabled;
            if (isComing && !_silence.IsRunning)
            {
                _silence.Start(RING_REST);
                SfxManager.Instance.PlayOneShot(_audioSource, "Environment/gangway-bell");
            }
            yield return Wait.Seconds(LOOK_INTERVAL);
        }
    }

    private bool IsSomebodyComing()
    {
        Scenes.All(_enemies);
        return _enemies.Exists(_comesThrough);
    }

    /// <summary>
    /// Compares how far the enemy lies along Way with the length of Way, both multiplied by that
    /// length. With the passage 10 away, an enemy 12 along gives 120 &gt; 100 and counts; one 8
    /// along gives 80 and doesn't.
    /// </summary>
    private bool ComesThrough(AbstractEnemy enemy) =>
        enemy is { Dead: false, WaveId: not "" } && Vector3.Dot(Way, enemy.Transform.Position - PlayerMain.Instance.Transform.Position) > Way.LengthSquared();

    internal void Hold(float seconds) => Run(HoldAndBurst(GetAbove<Door>()!, seconds));

    private IEnumerator<Wait> HoldAndBurst(Door door, float seconds)
    {
        door.Lock();
        // The time is rounded up to whole knocks: 3 seconds give three knocks and last 4.2.
        for (; seconds > 0; seconds -= KNOCK_INTERVAL)
        {
            yield return Wait.Seconds(KNOCK_INTERVAL);
            SfxManager.Instance.PlayOneShot(_audioSource, "Environment/gangway-knock");
            EventManager.On3DShakeRequest.Dispatch(Object, KNOCK_SHAKE, KNOCK_SHAKE);
        }
        SfxManager.Instance.PlayOneShot(_audioSource, "Environment/destructible-wall-break");
        MiscPool.Instance.GetFromPool<PooledBurst>("DestructibleWallSmokePS")?.Play(Transform.Position + new Vector3(0, 2, 0), -Misc.Normalize(Way));
        door.Unlock();
    }
}
