namespace Drossen;

/// <summary>Shows on the map where a key or code lies that the player is looking for, once he has visited its room or has been told about it.</summary>
internal sealed class SoughtSign : Component
{
    private string _id = "";
    private Func<SceneObject?> _find = () => null;
    private SceneObject? _sign;

    /// <param name="id">Remembered in the saved run, so that the next volunteer knows it too.</param>
    /// <param name="find">Returns the object; none once the player has it.</param>
    internal static SoughtSign Add(SceneObject o, string id, Func<SceneObject?> find)
    {
        var wanted = o.Add<SoughtSign>();
        (wanted._id, wanted._find) = (id, find);
        return wanted;
    }

    protected override void OnCreate() => EventManager.OnMapShowHide.Add(Mark);

    internal void Ask(string message)
    {
        GameData.Learn(_id);
        FloatingNotification.Say(_find() == null ? message : $"{message}\n{GameData.Locale.keyOnMap}", PlayerMain.Instance.Object);
    }

    private void Mark(bool mapIsShown)
    {
        if (!mapIsShown)
            return;
        if (IsAlive(_sign))
            _sign.Destroy();
        if (_find() is { } place && (GameData.Knows(_id) || GameData.Knows(RoomOf(place))))
            _sign = Templates.Create("Objects/Level/KeySign", place);
    }

    private static string RoomOf(SceneObject place) =>
        Physics.Ray(place.Transform.Position + Vector3.UnitY, -Vector3.UnitY, 3, Layers.Mask("FloorRoof"), out var hit) ? hit.Collider.Object.Root.Name : "";
}
