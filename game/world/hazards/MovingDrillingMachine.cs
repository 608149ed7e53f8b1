namespace Drossen;

/// Drives straight ahead, through whatever stands there.
public sealed class MovingDrillingMachine : Component
{
    private const float MOVE_DURATION = 5.5f, SHAKE = 0.5f;

    internal float range = 40;

    public void StartMove() => Run(Move());

    private IEnumerator<Wait> Move()
    {
        Vector3 start = Transform.Position, end = start + Transform.Forward * range;
        EventManager.OnShakeRequest.Dispatch(SHAKE, MOVE_DURATION * 1.25f);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "Environment/drilling-machine-moving", 2);
        for (float t = 0; t < 1; t += Time.Delta / MOVE_DURATION)
        {
            Transform.Position = Vector3.Lerp(start, end, t);
            yield return Wait.Frame;
        }
        Transform.Position = end;
        yield return Wait.Physics;
        Navigation.Settle(Object);
    }
}
