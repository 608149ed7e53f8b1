/*
 * Slides a door leaf aside while its trigger zone holds at least one visitor, and back when the
 * last has left.
 */
namespace Drossen.Workbench;

internal sealed class CrowdDoor : Component
{
    internal Transform _leaf = null!;
    internal Vector3 _way;
    private Vector3 _shut;
    private float _open;
    private int _visitors;

    protected override void OnStart() => _shut = _leaf.Position;
    protected override void OnTriggerEnter(Collider other) => _visitors++;
    protected override void OnTriggerExit(Collider other) => _visitors--;

    protected override void OnFrame()
    {
        // Two a second, so the whole way takes half a second; the clamp ends it at either side.
        float open = Math.Clamp(_open + (_visitors > 0 ? 2 : -2) * Time.Delta, 0, 1);
        if (open != _open)
            _leaf.Position = _shut + _way * (_open = open);
    }
}
