/*
 * Moves the focus distance of the camera's effects along with the zoom. A level start sets both
 * the base and the current distance; each accepted zoom request then runs a routine towards the
 * base plus its increment. The one routine handle is shared, so a new request or a change of the
 * zoom option stops the running move first.
 */
namespace Drossen;

/// <summary>Sets the focus of the camera's depth of field to the ground when the camera zooms.</summary>
public sealed class PPVGame : Component
{
    private static PPVGame? _instance;
    internal ScreenEffects _effects = null!;
    private float _baseDOFFocusDistance;
    private Routine? _adjust;

    public static PPVGame Instance => Single.Of(ref _instance, "UI/PPVGame");

    protected override void OnCreate()
    {
        Object.SetParent(InGameMainCamera.Instance.Object, keepWorld: false);
        _effects = InGameMainCamera.Instance._effects;
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnCameraZoomRequest.Add(OnCameraZoomRequest);
        GameData.ZoomType.Changed.Add(OnZoomTypeOptionChange);
        EventManager.OnLeavingGame.Add(Object.Destroy);
    }

    private void OnLevelStart() => _effects.FocusDistance = _baseDOFFocusDistance = GameData.LevelData.cameraDefaultY;

    private void OnCameraZoomRequest(int zoomIncrement, float zoomDuration)
    {
        if (GameData.ZoomType == 1)
            return;
        Stop(_adjust);
        _adjust = Run(AdjustDOFFocusDistance(zoomIncrement, zoomDuration));
    }

    private void OnZoomTypeOptionChange()
    {
        Stop(_adjust);
        // Goes back at once, whatever the new option is, so no zoomed focus stays behind when
        // option 1 ignores later requests.
        _effects.FocusDistance = _baseDOFFocusDistance;
    }

    private IEnumerator<Wait> AdjustDOFFocusDistance(int zoomIncrement, float zoomDuration)
    {
        // Read before the move begins, so a zoom that interrupts another continues from the
        // distance reached.
        float start = _effects.FocusDistance;
        // Increments don't add up: with a base of 10, requests of 2 and then 3 end at 13, not 15.
        return Change.Over(zoomDuration, t => _effects.FocusDistance = Easing.EaseInOutSine(start, _baseDOFFocusDistance + zoomIncrement, t));
    }
}
