/*
 * Using the switch starts a routine that fires one flare from each launch point in turn. Only
 * after the last one do two further routines start side by side, one for the event that reports
 * the launch and one for the boss.
 */
namespace Drossen;

/// <summary>Launches flares, which complete an objective and wake the giant eye.</summary>
public sealed class WoodsFlaresLauncher : BaseSwitch
{
    private const float OBJECTIVE_COMPLETE_DELAY = 1, BOSS_TRIGGER_DELAY = 3, FLARE_DELAY = 0.25f;

    internal ParticleSystem _particles = null!;
    internal List<SceneObject> _launchPoints = [];
    /// <summary>The boss that it wakes, if there is one.</summary>
    internal AbstractBoss? _boss;

    public readonly GameEvent OnFlaresLaunched = new();

    /// <summary>
    /// Read after the launch and not when the switch is used, so a boss that is gone by then is not
    /// woken.
    /// </summary>
    internal bool WakesBoss => IsAlive(_boss) && !GameData.IsBossAlreadyDefeated("GiantEye");

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        base.InteractingBehaviour(interactionPoint);
        Run(LaunchFlares());
    }

    private IEnumerator<Wait> LaunchFlares()
    {
        // All points share one particle system, which is moved before each shot. With four points
        // the launch takes 1 second, the event follows at 2 and the boss wakes at 4.
        foreach (var point in _launchPoints)
        {
            (_particles.Transform.Position, _particles.Transform.Rotation) = (point.Transform.Position, point.Transform.Rotation);
            _particles.Play();
            SfxManager.Instance.Play(GlobalAudioSources.Instance.Generic, "Environment/flare-launch", volume: 4);
            EventManager.OnShakeRequest.Dispatch(0.15f, 0.5f);
            yield return Wait.Seconds(FLARE_DELAY);
        }
        Run(SetObjectiveComplete());
        if (WakesBoss)
            Run(TriggerBoss());
    }

    private IEnumerator<Wait> SetObjectiveComplete()
    {
        yield return Wait.Seconds(OBJECTIVE_COMPLETE_DELAY);
        OnFlaresLaunched.Dispatch();
    }

    private IEnumerator<Wait> TriggerBoss()
    {
        yield return Wait.Seconds(BOSS_TRIGGER_DELAY);
        _boss?.Trigger();
    }
}
