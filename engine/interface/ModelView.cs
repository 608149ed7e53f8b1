namespace Engine;

/// Shows what hangs below `Holder` in 3D, with a light of its own.
public sealed class ModelView : Element
{
    public SceneObject? Holder { get; set; }

    protected override void Draw(Brush brush) => brush.Model(this);
}
