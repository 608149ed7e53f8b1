namespace Engine;

/// Moves the bones of the models on its object and below.
public sealed class Animator : Component
{
    private Matrix4x4[] _pose = [];

    /// Name of a controller.
    public string Controller { get; set; } = "";
    public float Speed { get; set; } = 1;

    /// Once in each animated frame, with the way that the clip has gone in the world.
    public event Action<Vector3>? OnRootMotion;

    public void Set(string flag, bool value) { }
    public void Set(string number, float value) { }
    public void Trigger(string name) { }
    public bool GetFlag(string name) => false;
    public float GetNumber(string name) => 0;

    /// One matrix for each bone of the model, from its rest pose to now, in its own space. Ask only for what is drawn: it is computed then, once a frame.
    /// A renderer asks the nearest animator on its object or above; where there is none, the model rests.
    public ReadOnlySpan<Matrix4x4> Pose(Model model)
    {
        if (_pose.Length != model.Bones.Length)
        {
            _pose = new Matrix4x4[model.Bones.Length];
            Array.Fill(_pose, Matrix4x4.Identity);
        }
        return _pose;
    }

    internal void Move() => OnRootMotion?.Invoke(default);
}
