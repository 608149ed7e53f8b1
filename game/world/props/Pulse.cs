namespace Drossen;

/// Swells to twice the size and back, to be seen among the rubble.
internal static class Pulse
{
    private const float LARGEST = 2;

    /// <param name="duration">Of one half.</param>
    internal static IEnumerator<Wait> Play(Transform transform, float duration)
    {
        while (true)
        {
            var start = transform.LocalScale;
            var end = start == Vector3.One ? new Vector3(LARGEST) : Vector3.One;
            yield return Wait.For(Change.Over(duration, t => transform.LocalScale = Vector3.Lerp(start, end, t)));
        }
    }
}
