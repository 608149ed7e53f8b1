namespace Drossen;

/// <summary>A room or corridor of a level. What it holds stays hidden until the level starts.</summary>
public sealed class LevelPart : Component
{
    public const int ROTATION_STEP_AMOUNT = 90;
    /// <summary>Takes the place of the level in the paths of secret parts, which several levels may share.</summary>
    internal const string SECRET_LEVEL = "SecretRooms";

    /// <summary>Every layout has it, and its pick-up items stay.</summary>
    internal bool _mandatory;
    internal List<LevelPartAnchor> _anchors = [];
    /// <summary>Where it may stand in the order of a layout; free while either is 0.</summary>
    internal int _minIndexInCombination, _maxIndexInCombination;
    internal SceneObject? _props, _misc, _enemies;
    internal LevelPartFloor? _floor;
    private bool _visited, _wasKnown;

    public bool Mandatory => _mandatory;
    public IReadOnlyList<LevelPartAnchor> Anchors => _anchors;
    public int MinIndexInCombination => _minIndexInCombination;
    public int MaxIndexInCombination => _maxIndexInCombination;
    /// <summary>The start part has 0.</summary>
    public int IndexInCombination { get; set; }
    public LevelPartFloor? Floor => _floor;
    internal bool IsVisited => _visited;
    /// <summary>By him, or by one before him.</summary>
    internal bool IsSeen => _visited || _wasKnown;

    /// <summary>The names of parts tell which ones are secret.</summary>
    internal static bool IsSecret(string name) => name.Contains("Secret");

    /// <summary>The path of a part's template.</summary>
    internal static string PathOf(string level, string name) => $"Levels/{(IsSecret(name) ? SECRET_LEVEL : level)}/{name}";

    public List<LevelPartAnchor> GetAllFreeAnchors() => _anchors.FindAll(NotConnected);
    public List<LevelPartAnchor> GetAllConnectedAnchors() => _anchors.FindAll(anchor => anchor.Connected);

    /// <summary>An optional part with only one connection, secret ones aside.</summary>
    internal bool IsDeadEnd => !_mandatory && _anchors.Count(anchor => anchor is { Connected: true, Secret: false }) == 1;

    /// <summary>Fails if all are connected.</summary>
    public LevelPartAnchor GetRandomFreeAnchor() => Rng.Pick(GetAllFreeAnchors());

    private static bool NotConnected(LevelPartAnchor anchor) => !anchor.Connected;

    /// <summary>Turns the part by quarter turns about a point, or about itself if that is zero.</summary>
    public void Rotate(int steps, Vector3 anchorPoint)
    {
        bool inPlace = anchorPoint.LengthSquared() < 1e-10f;
        Transform.TurnAround(inPlace ? Transform.Position : anchorPoint, Vector3.UnitY, steps * ROTATION_STEP_AMOUNT);
        foreach (var anchor in _anchors)
            anchor.Heading = (anchor.Heading + steps * ROTATION_STEP_AMOUNT) % 360;
    }

    protected override void OnCreate()
    {
        Show(_props, false);
        Show(_misc, false);
        Show(_enemies, false);
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnMapShowHide.Add(OnMapShowHide);
        if (_floor != null)
            _floor.OnVisitedRequest.Add(OnVisited);
    }

    private void OnLevelStart()
    {
        Show(_props, true);
        Show(_misc, true);
        Show(_enemies, true);
        _wasKnown = GameData.Knows(Object.Name);
        if (_floor?.GetAbove<LevelShape>() is { } shape)
            Audio.Expect(shape.Style.Echo);
        if (_misc != null)
            NearWall.StepOut(_misc);
    }

    private static void Show(SceneObject? o, bool shown)
    {
        if (o != null)
            o.Active = shown;
    }

    private void OnVisited()
    {
        if (!_visited)
        {
            _visited = true;
            GameData.Learn(Object.Name);
            _misc?.Child("Exit")?.Get<Exit>()?.ShowArrow();
        }
        if (_floor!.GetAbove<LevelShape>() is { } shape)
            Audio.Echo = shape.Style.Echo;
        if (GameData.CurrentLevelPartName == Object.Name)
            return;
        GameData.CurrentLevelPartName = Object.Name;
        EventManager.OnCurrentLevelPartNameUpdated.Dispatch();
    }

    private void OnMapShowHide(bool shown)
    {
        if (!shown)
            _floor?.RestoreOriginalMaterial();
        else if (_visited)
            _floor?.SetMapMaterial();
        else if (_wasKnown)
            _floor?.SetKnownMaterial();
        else if (Get<SecretLevelPart>() != null)
            _floor?.Hide();
        else
            _floor?.SetHiddenMaterial();
    }
}
