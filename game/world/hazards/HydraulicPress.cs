namespace Drossen;

/// <summary>Two jaws that open slowly and slam shut. Everybody between them is hurt; one can pass while they are open. It stops while it is out of sight.</summary>
public sealed class HydraulicPress : SeenProp, IHazard
{
    /// <summary>The damage of both jaws together.</summary>
    private const int DAMAGE = 200;
    private const float STAY_CHARGED_DURATION = 0.25f, STAY_RELEASED_DURATION = 1, RELEASE_DURATION = 0.1f, RADIUS = 2.1f, WARNING = 0.9f, WIDE_ENOUGH = 0.4f, GIRTH = 1.4f;

    /// <summary>A delay at the start, so that neighbouring presses don't close at the same time.</summary>
    internal float _activationDelay;
    internal float _chargingDuration = 3, _stroke = 3;
    /// <summary>They open along their own x axis.</summary>
    internal SceneObject _movingPartLeft = null!, _movingPartRight = null!;
    /// <summary>Glows as long as the blow is about to come.</summary>
    internal SceneObject _warning = null!;
    internal ParticleSystem _sparks = null!;
    internal AudioSource _audioSource = null!;
    private float _opened;

    protected override void OnCreate()
    {
        _warning.Active = false;
        WaitToBeSeen();
    }

    protected override IEnumerator<Wait> Act()
    {
        Open(0);
        _warning.Active = false;
        yield return Wait.Seconds(_activationDelay);
        while (true)
        {
            SfxManager.Instance.PlayOneShot(_audioSource, "Environment/pump-out", 0.6f, ignoreMinTimePassed: true);
            Block(!IsPlayerBetween);
            yield return Wait.For(Change.Over(_chargingDuration, t =>
            {
                Open(t);
                Warn(t > 1 - WARNING / _chargingDuration);
            }));
            yield return Wait.Seconds(STAY_CHARGED_DURATION);
            Block(false);
            yield return Wait.For(Change.Over(RELEASE_DURATION, t => Open(1 - t)));
            Strike();
            yield return Wait.Seconds(STAY_RELEASED_DURATION);
        }
    }

    private void Open(float share)
    {
        _opened = share;
        _movingPartLeft.Transform.LocalPosition = _movingPartRight.Transform.LocalPosition = new(share * _stroke, 0, 0);
    }

    private void Warn(bool warns)
    {
        if (warns && !_warning.Active)
            SfxManager.Instance.PlayOneShot(_audioSource, "Environment/pressure-up", 0.4f, ignoreMinTimePassed: true);
        _warning.Active = warns;
    }

    private void Strike()
    {
        _warning.Active = false;
        SfxManager.Instance.PlayOneShot(_audioSource, "Environment/hydraulic-press-hit", 0.5f, ignoreMinTimePassed: true, pitch: Rng.Range(0.95f, 1.05f));
        _sparks.Play();
        foreach (var victim in Victims.Within(Transform.Position, RADIUS))
            victim.Take(new(DAMAGE, Transform.Position, IsForced: true, CountsForAccuracy: true, Cause: GameData.Locale.deathByMachine));
        EventManager.On3DShakeRequest.Dispatch(Object, 0.2f, 0.5f);
        Block(!IsPlayerBetween);
    }

    private static int PlayerLayer => Layers.Mask("Player");

    private bool IsPlayerBetween => Physics.OverlapSphere(Transform.Position, RADIUS, PlayerLayer) != null;

    /// <summary>Sets whether the jaws block the way. They don't while the player is between them, or he would be trapped.</summary>
    private void Block(bool blocks) =>
        _movingPartLeft.Get<Collider>()!.Enabled = _movingPartRight.Get<Collider>()!.Enabled = blocks;

    public bool Threatens(Vector3 place) =>
        Vector3.Distance(Transform.Position, place with { Y = Transform.Position.Y }) < RADIUS + GIRTH && (_warning.Active || _opened < WIDE_ENOUGH);
}
