namespace Drossen;

/// <summary>Swells to twice the size and back, to be seen among the rubble.</summary>
internal static class Pulse
{
    private const float LARGEST = 2;

    /// <param name="duration">Of one half.</param>
    internal static IEnumerator<Wait> Play(Transform transform, float duration)
    {
        for (float t = 0; ; t = (t + Time.Delta / duration) % 2)
        {
            transform.LocalScale = new(float.Lerp(LARGEST, 1, Math.Abs(1 - t)));
            yield return Wait.Frame;
        }
    }
}
