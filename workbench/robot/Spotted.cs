namespace Drossen.Workbench;

/// <summary>The first of a kind in the scene, looked for a few times a second only: a search goes through every object.</summary>
internal static class Spotted<T> where T : Component
{
    private const float PAUSE = 0.2f;

    private static T? _one;
    private static double _lastLook = double.MinValue;

    internal static T? Now
    {
        get
        {
            if (IsAlive(_one) && _one!.Object.IsActive)
                return _one;
            if (Time.RealNow >= _lastLook && Time.RealNow < _lastLook + PAUSE)
                return null;
            _lastLook = Time.RealNow;
            return _one = Scenes.First<T>();
        }
    }
}
