namespace Drossen;

/// What a lock asks for: the map shows it from when a volunteer has been in its room, or was sent for it.
internal sealed class Wanted : Component
{
    private string _id = "";
    private Func<SceneObject?> _find = () => null;
    private SceneObject? _sign;

    /// <param name="id">Under which whoever comes after him knows that it is sought.</param>
    /// <param name="find">Where it lies; none once somebody has it.</param>
    internal static Wanted Add(SceneObject o, string id, Func<SceneObject?> find)
    {
        var wanted = o.Add<Wanted>();
        (wanted._id, wanted._find) = (id, find);
        return wanted;
    }

    protected override void OnCreate() => EventManager.OnMapShowHide.Add(Mark);

    internal void Ask(string message)
    {
        GameData.Learn(_id);
        FloatingNotification.Say(_find() == null ? message : $"{message}\n{GameData.locale.keyOnMap}", PlayerMain.Instance.Object);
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
