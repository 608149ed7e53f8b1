namespace Engine;

/// <summary>Tells renderers and lamps when they come into the view of a camera, and when they leave it. Works without a picture.</summary>
internal static class Visibility
{
    private static readonly List<Frustum> _views = [];
    private static readonly List<Renderer> _changed = [];

    internal static void Update()
    {
        _views.Clear();
        foreach (var camera in Camera.All)
            _views.Add(new(camera));
        foreach (var light in Light.All)
            light.IsVisible = IsSeen(light.Transform.Position, light.Range, light.Object.Layer);
        foreach (var renderer in Renderer.All)
        {
            renderer.Measure();
            // What became active in this frame has not had its start hook yet.
            if (renderer.OnSince < Time.Frame && renderer.IsVisible != IsSeen(renderer.Middle, renderer.Radius, renderer.Object.Layer))
                _changed.Add(renderer);
        }
        foreach (var renderer in _changed)
            renderer.SetVisible(!renderer.IsVisible);
        _changed.Clear();
    }

    private static bool IsSeen(Vector3 middle, float radius, int layer)
    {
        foreach (var view in _views)
            if (view.Sees(layer) && view.Touches(middle, radius))
                return true;
        return false;
    }
}
