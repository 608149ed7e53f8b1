/*
 * Waits for its own objective, then cuts sound and light with a shake. Reboot restores both after
 * PowerCut.DELAY and starts the cylinders, the audio source and the shaker, which OnCreate has
 * kept off until then.
 */
namespace Drossen;

/// <summary>The generator that the first volunteer must start: the power fails, and then the whole hall hums.</summary>
public sealed class Level0GeneratorRoom : Component
{
    internal string _objectiveId = "";
    internal List<Renderer> _emissiveParts = [];
    internal List<GeneratorCylinder> _cylinders = [];
    internal List<SceneObject> _lights = [];
    internal AudioSource _audioSource = null!;
    internal SceneObject _shaker = null!;

    protected override void OnCreate()
    {
        _shaker.Active = false;
        EventManager.OnObjectiveCompleted.Add(OnObjectiveCompleted);
    }

    private void OnObjectiveCompleted(string objectiveId)
    {
        // The event reports objectives by id, so without this test another objective would cut the
        // power here too.
        if (objectiveId != _objectiveId)
            return;
        PowerCut.Sound(false);
        EventManager.OnShakeRequest.Dispatch(0.25f, 1);
        PowerCut.Light(_emissiveParts, _lights, 0, false);
        Run(Reboot());
    }

    private IEnumerator<Wait> Reboot()
    {
        // The cut must stay visible for this time; everything below belongs to the restored state.
        yield return Wait.Seconds(PowerCut.DELAY);
        PowerCut.Sound(true);
        PowerCut.Light(_emissiveParts, _lights, 0, true);
        foreach (var cylinder in _cylinders)
            cylinder.TurnOn();
        _audioSource.Play();
        _shaker.Active = true;
    }
}
