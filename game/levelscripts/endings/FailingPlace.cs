namespace Drossen;

/// <summary>The lamps in the film of the places of the run: in the halls, along the way and at the reactor. They fail one group after the other.</summary>
public sealed class FailingPlace : Component
{
    private const float LAST_LOOK = 1.1f, LAMP_TIME = 0.14f;
    /// <summary>Off and on in turn, and off for good.</summary>
    private static readonly float[] _flicker = [0.08f, 0.3f, 0.06f, 0.12f, 0];

    internal readonly List<SceneObject> _halls = [], _reactor = [], _wayLamps = [];
    internal Swimmer _swimmer = null!;

    /// <summary>The lamps of the halls fail, and the creature in the sea sets out.</summary>
    public void LeaveHalls()
    {
        Run(Fail(_halls));
        _swimmer.Swim();
    }

    public void LeaveWay()
    {
        Run(FailOneByOne());
        Run(Fail(_reactor));
    }

    private static IEnumerator<Wait> Fail(List<SceneObject> lamps)
    {
        yield return Wait.Seconds(LAST_LOOK);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/switch-power-cut", 0.3f);
        for (int i = 0; i < _flicker.Length; i++)
        {
            lamps.ForEach(lamp => lamp.Active = i % 2 != 0);
            yield return Wait.Seconds(_flicker[i]);
        }
    }

    private IEnumerator<Wait> FailOneByOne()
    {
        foreach (var lamp in _wayLamps)
        {
            lamp.Active = false;
            yield return Wait.Seconds(LAMP_TIME);
        }
    }
}
