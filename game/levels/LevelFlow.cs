namespace Drossen;

/// What every attempt at a level has in common: its set-up, its three ways out, and what each saves.
public abstract class LevelFlow : Component
{
    /// Music that plays from the start; none where it is empty.
    internal string _baseAmbientAudioClip = "";
    internal float _baseAmbientVolume = 0.5f;
    /// From the set-up on.
    protected SceneObject _player = null!;
}
