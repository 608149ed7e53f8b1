namespace Drossen;

/// <summary>What the scripts of rooms share.</summary>
public abstract class RoomScript : Component
{
    internal const float GATE_CLOSE_DURATION = 1;

    /// <summary>Along its own x axis: the same routine opens and shuts.</summary>
    protected void CloseGate(SceneObject gate, float offset)
    {
        Vector3 start = gate.Transform.LocalPosition, end = start + new Vector3(offset, 0, 0);
        Run(Change.Over(GATE_CLOSE_DURATION, t => gate.Transform.LocalPosition = Easing.VectorEaseInOutExpo(start, end, t)));
    }

    /// <summary>One of the level's own, drawn by chance.</summary>
    protected static void TriggerOneWaveOrTheOther()
    {
        if (GameData.LevelData.waves.Count == 0)
            return;
        string id = Rng.Pick(GameData.LevelData.waves).id;
        EventManager.OnWaveTriggered.Dispatch(id);
        Log.Info("TRIGGERING WAVE " + id);
    }

    protected static void PlayOneShot(string clip, float volume = 1) => SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, clip, volume);

    protected static void SetActive(List<SceneObject> things, bool active) => things.ForEach(thing => thing.Active = active);
}
