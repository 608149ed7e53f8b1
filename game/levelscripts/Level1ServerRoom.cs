/*
 * Answers each completed objective with a short power cut: sound and lights go off, and come back
 * after PowerCut.DELAY. For the server's objective the emissive renderers and the fans join in.
 */
namespace Drossen;

/// <summary>Its lights fail for a moment with every objective; when the server itself is rebooted, screens and fans do too.</summary>
public sealed class Level1ServerRoom : Component
{
    private const string SERVER_OBJECTIVE = "RebootServer";

    internal List<Renderer> _meshRenderers = [];
    internal List<RotatingFan> _fans = [];
    internal List<SceneObject> _lights = [];

    protected override void OnCreate()
    {
        PowerCut.Light(_meshRenderers, [], 1, true);
        EventManager.OnObjectiveCompleted.Add(OnObjectiveCompleted);
    }

    private void OnObjectiveCompleted(string objectiveId)
    {
        bool isServer = objectiveId == SERVER_OBJECTIVE;
        PowerCut.Sound(false);
        // An empty list leaves the screens lit when the objective isn't the server's.
        PowerCut.Light(isServer ? _meshRenderers : [], _lights, 1, false);
        if (isServer)
            _fans.ForEach(fan => fan.TurnOff());
        Run(RestoreEmissiveMaterials());
    }

    private IEnumerator<Wait> RestoreEmissiveMaterials()
    {
        yield return Wait.Seconds(PowerCut.DELAY);
        PowerCut.Sound(true);
        // Restores everything whichever objective it was, so fans and screens that never went off
        // are switched on again too.
        PowerCut.Light(_meshRenderers, _lights, 1, true);
        _fans.ForEach(fan => fan.TurnOn());
    }
}
