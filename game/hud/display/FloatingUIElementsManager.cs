/*
 * Moves one shared Offset around a circle, which each FloatingUIElement adds to its own starting
 * position, so that they all drift in step. Events of the menus and screens wake the object, and
 * the start of a level puts it to sleep; Offset then keeps its last value.
 */
namespace Drossen;

/// <summary>Lets things on the menus drift on a small circle; in play they stand still.</summary>
public sealed class FloatingUIElementsManager : Component
{
    private const float SPEED = 0.25f, RADIUS = 1.5f;

    private static FloatingUIElementsManager? _instance;
    private float _angle = 3 * MathF.PI / 2;

    public static FloatingUIElementsManager Instance => Single.Of(ref _instance);

    public Vector2 Offset { get; private set; }

    protected override void OnCreate()
    {
        Object.Keep();
        EventManager.OnLeavingGame.Add(Activate);
        EventManager.OnStoryScreenAppear.Add(Activate);
        EventManager.OnEndPrologueScreenAppear.Add(Activate);
        EventManager.OnBetweenLevelsScreenAppear.Add(Activate);
        EventManager.OnLevelStart.Add(Deactivate);
        EventManager.OnFloatingUIStartPauseRequest.Add(pause => Object.Active = !pause);
    }

    private void Activate() => Object.Active = true;
    private void Deactivate() => Object.Active = false;

    protected override void OnFrame()
    {
        // At 0.25 radians a second a full circle takes about 25 seconds.
        _angle += Time.RealDelta * SPEED;
        Offset = new Vector2(MathF.Cos(_angle), MathF.Sin(_angle)) * RADIUS;
    }
}
