namespace Drossen;

/// The picture that all interface shown in play is drawn into, so that it can be hidden and shaken whole.
public sealed class InGameUICamera : Component
{
    private static InGameUICamera? _instance;
    public static InGameUICamera Instance => Single.Of(ref _instance, "UI/InGameUICamera");

    protected override void OnCreate()
    {
        Object.Keep();
        EventManager.OnLeavingGame.Add(OnLeavingGame);
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnBetweenLevelsScreenAppear.Add(OnBetweenLevelsScreenAppear);
    }

    private void OnLeavingGame() => Object.Destroy();
    private void OnLevelStart() => Object.Active = true;
    private void OnBetweenLevelsScreenAppear() => Object.Active = false;
}
