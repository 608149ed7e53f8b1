namespace Drossen;

/// A piece of a map that shows once the player has been there.
public sealed class InGameMapArea : Component
{
    public bool unlocked { get; private set; }
    public Renderer meshRenderer { get; private set; } = null!;

    protected override void OnCreate()
    {
        meshRenderer = Get<Renderer>()!;
        meshRenderer.Enabled = false;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (unlocked || other.Object.Layer != Layers.Number("Player"))
            return;
        meshRenderer.Enabled = true;
        unlocked = true;
    }
}
