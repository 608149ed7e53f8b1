namespace Drossen;

/// <summary>The picture that all interface shown in play is drawn into, so that it can be hidden and shaken whole.</summary>
public sealed class InGameUICamera : Component
{
    private static InGameUICamera? _instance;
    internal Canvas _canvas = null!;
    internal Element _picture = null!;

    public static InGameUICamera Instance => Single.Of(ref _instance, "UI/InGameUICamera");

    public bool Visible { set => _canvas.Enabled = value; }

    public Vector2 Offset { set => _picture.Position = value; }

    protected override void OnCreate()
    {
        Object.Keep();
        EventManager.OnLeavingGame.Add(Object.Destroy);
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnBetweenLevelsScreenAppear.Add(OnBetweenLevelsScreenAppear);
    }

    private void OnLevelStart() => Object.Active = true;
    private void OnBetweenLevelsScreenAppear() => Object.Active = false;
}
