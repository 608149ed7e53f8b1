namespace Drossen;

/// <summary>The floor of a part: knows who stands on it, and wears other materials while the map is open.</summary>
public sealed class LevelPartFloor : Component
{
    private const float ZOOM_DELAY = 0.25f;

    /// <summary>Called again and again while the player stands on this floor.</summary>
    public readonly GameEvent OnVisitedRequest = new();

    /// <summary>The zoom of the camera while the player is here; 0 leaves it as it is.</summary>
    internal int _zoomIncrement;
    internal float _zoomDuration = 1;
    private Renderer _meshRenderer = null!;
    private Material?[] _originalMaterials = [];
    private Routine? _zoom;
    private int _playerContacts;

    public void RequestVisited() => OnVisitedRequest.Dispatch();

    public void SetMapMaterial() => Wear(SharedMaterials.FloorMapMaterial);
    internal void SetKnownMaterial() => Wear(SharedMaterials.FloorMapKnownMaterial);
    public void SetHiddenMaterial() => Wear(SharedMaterials.FloorMapHiddenMaterial);
    internal void Hide() => _meshRenderer.Enabled = false;

    public void RestoreOriginalMaterial()
    {
        _meshRenderer.Materials = _originalMaterials;
        _meshRenderer.Enabled = true;
    }

    protected override void OnCreate()
    {
        _meshRenderer = Get<Renderer>()!;
        _originalMaterials = _meshRenderer.Materials;
    }

    private void Wear(Material material) => _meshRenderer.Materials = [.. Enumerable.Repeat(material, Math.Max(1, _originalMaterials.Length))];

    protected override void OnContact(Contact contact)
    {
        if (IsPlayer(contact.Other) && _playerContacts++ == 0)
            _zoom = Run(RequestZoom());
    }

    protected override void OnContactEnd(Collider other)
    {
        if (!IsPlayer(other) || --_playerContacts > 0)
            return;
        _playerContacts = 0;
        Stop(_zoom);        // or the camera would take the zoom of a room that the player has left
        EventManager.OnCameraZoomRequest.Dispatch(0, _zoomDuration);
    }

    private bool IsPlayer(Collider other) => _zoomIncrement != 0 && other.Object.Layer == Layers.Number("Player");

    private IEnumerator<Wait> RequestZoom()
    {
        yield return Wait.RealSeconds(ZOOM_DELAY);
        EventManager.OnCameraZoomRequest.Dispatch(_zoomIncrement, _zoomDuration);
    }
}
