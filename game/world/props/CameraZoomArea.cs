namespace Drossen;

/// <summary>Changes the zoom of the camera while the player is inside.</summary>
public sealed class CameraZoomArea : Component
{
    internal int _zoomIncrement;
    internal float _zoomDuration = 1;

    protected override void OnTriggerEnter(Collider other) => Request(other, _zoomIncrement);
    protected override void OnTriggerExit(Collider other) => Request(other, 0);

    private void Request(Collider other, int increment)
    {
        if (other.Object.Layer == Layers.Number("Player"))
            EventManager.OnCameraZoomRequest.Dispatch(increment, _zoomDuration);
    }
}
