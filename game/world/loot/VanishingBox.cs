/*
 * Spins its mesh each frame, and when a search ends with nothing left it disables itself, calls
 * OnEmptied and is destroyed three seconds later. Closed with items still inside, it stays.
 */
namespace Drossen;

/// <summary>Turns about itself, and goes once it is empty.</summary>
public abstract class VanishingBox : AbstractLootable
{
    private const float MESH_ROTATION_SPEED = 90, DESTROY_DELAY = 3;

    internal SceneObject _mesh = null!;

    protected override void OnFrame() => _mesh.Transform.Turn(0, 0, MESH_ROTATION_SPEED * Time.Delta);

    protected override void OnClosed()
    {
        base.OnClosed();
        if (!Empty)
            return;
        Disabled = true;
        OnEmptied();
        Object.Destroy(DESTROY_DELAY);
    }

    protected virtual void OnEmptied() { }
}
