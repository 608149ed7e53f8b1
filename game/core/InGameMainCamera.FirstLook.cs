namespace Drossen;

/// <summary>A level begins at the edge of a room: until the player walks, the camera shows more of that room and its exit.</summary>
public sealed partial class InGameMainCamera
{
    private const float FIRST_LOOK_WALK = 14;
    /// <summary>How far the camera may move so that the player stays inside the picture.</summary>
    private static readonly Vector3 FIRST_LOOK_REACH = new(17, 0, 10);

    private Vector3 _firstLook, _firstPlace;

    private void PrepareFirstLook()
    {
        _firstPlace = _playerMain!.Transform.Position;
        _firstLook = default;
        if (Scenes.Find("PlayerSpawnPoint")?.Root.Get<LevelPart>() is not { } part)
            return;
        var target = part.Transform.Position;
        foreach (var anchor in part.GetAllConnectedAnchors())
            target = Vector3.Lerp(target, anchor.Transform.Position, 0.3f);
        _firstLook = Vector3.Clamp(target - _firstPlace, -FIRST_LOOK_REACH, FIRST_LOOK_REACH);
    }

    private Vector3 LookAtFirst(Vector3 player)
    {
        float left = 1 - Vector3.Distance(player, _firstPlace) / FIRST_LOOK_WALK;
        if (left <= 0)
            _firstLook = default;       // for good, also if he comes back
        return _firstLook * Easing.EaseInOutSine(0, 1, Math.Max(left, 0));
    }
}
