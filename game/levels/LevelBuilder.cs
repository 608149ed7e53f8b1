/*
 * Turns a randomly picked layout into a playable level. OnStart makes sure the layouts are there
 * and runs BuildLevel, which adds the parts, closes free openings, fills the door openings,
 * spreads the loot, reports through OnDone and starts the enemies. The steps share _addedParts,
 * _doorsAnchors and _startPart, which the first steps fill and the later ones read, so their order
 * matters.
 */
namespace Drossen;

/// <summary>Builds a level from one of its stored layouts: one part in each frame, then doors and loot, and at last the enemies.</summary>
public sealed partial class LevelBuilder : Component
{
    /// <summary>Called when parts, doors and loot are in place; enemies follow.</summary>
    public readonly GameEvent OnDone = new();

    /// <summary>Templates for closing openings that lead nowhere.</summary>
    internal List<string> _closingElements = [];
    private readonly List<LevelPart> _addedParts = [];
    /// <summary>
    /// Openings named in the layout's doorsAnchorsIds, gathered by AddPart and filled once all
    /// parts stand.
    /// </summary>
    private readonly List<LevelPartAnchor> _doorsAnchors = [];
    private LevelPart _startPart = null!;

    public Vector3 PlayerSpawnPosition { get; private set; }

    protected override void OnStart()
    {
        // Reads the layouts only if none are held yet.
        GameData.GeneratedLevelData ??= Catalogs.ReadLayouts(GameData.LevelData.id);
        Run(BuildLevel());
    }

    private IEnumerator<Wait> BuildLevel()
    {
        // Stored in GameData before any part is added, because AddPart reads the door ids from
        // there.
        GameData.CurrentCombination = Rng.Pick(GameData.GeneratedLevelData!.combinations);
        foreach (var data in GameData.CurrentCombination.levelPartsData)
        {
            AddPart(data);
            yield return Wait.Frame;
        }
        // Each layout needs a part with "StartPart" in its name that holds Misc/PlayerSpawnPoint.
        // Loot and enemy placement measure from this part or treat it apart.
        _startPart = _addedParts.Find(part => part.Object.Name.Contains("StartPart"))!;
        PlayerSpawnPosition = _startPart.Object.Child("Misc/PlayerSpawnPoint")!.Transform.Position;
        AddClosingElements();
        foreach (var anchor in _doorsAnchors)
            AddDoor(anchor);
        GenerateLoot();
        GenerateSecretLoot();
        SpacePickableItems();
        OnDone.Dispatch();
        Run(AddEnemies());
    }

    private void AddPart(GeneratedLevelPartData data)
    {
        // A part whose template can't be created is skipped, and the rest of the layout is still
        // built.
        if (Templates.Create<LevelPart>(LevelPart.PathOf(GameData.LevelData.id, data.id)) is not { } part)
            return;
        part.Object.Name = data.id;
        part.IndexInCombination = data.indexInCombination;
        // Layouts are flat: their Y is the scene's Z.
        part.Transform.Position = new(data.position.X, 0, data.position.Y);
        part.Transform.Angles = new(0, data.rotationY, 0);
        // Anchors and their data are paired by index, so both must keep the same order; surplus
        // entries on either side are ignored.
        for (int i = 0; i < part.Anchors.Count && i < data.anchorsData.Count; i++)
        {
            var anchor = part.Anchors[i];
            (anchor.Connected, anchor.Secret) = (data.anchorsData[i].connected, data.anchorsData[i].secret);
            foreach (string id in GameData.CurrentCombination.doorsAnchorsIds)
                if (id == anchor.Object.Name)
                    _doorsAnchors.Add(anchor);
        }
        _addedParts.Add(part);
    }

    /// <summary>
    /// Relies on the Connected flags that AddPart took from the layout.
    /// </summary>
    private void AddClosingElements()
    {
        foreach (var part in _addedParts)
            foreach (var anchor in part.GetAllFreeAnchors())
                Close(anchor, Rng.Pick(_closingElements));
    }

    internal static void Close(LevelPartAnchor anchor, string closingElement)
    {
        if (Place(closingElement, anchor, anchor.Object.Root)?.Get<AbstractClosingElement>() is { ShowMapPassageSymbol: true } element)
            element.LinkMapPassageSymbol(AddMapPassageSymbol(anchor));
    }

    /// <summary>
    /// A secret opening gets a wall and no map symbol. Otherwise chance picks a hollow passage by
    /// the level's ratio, or else a door; with no variant to use, the opening stays bare.
    /// </summary>
    private void AddDoor(LevelPartAnchor anchor)
    {
        var level = GameData.LevelData;
        if (anchor.Secret)
        {
            AddDestructibleWall(anchor);
            return;
        }
        // Kept on the anchor so that AddOpenDoor can remove the passage later.
        if (level.hollowPassagesVariants.Length > 0 && Rng.Value < level.hollowPassagesDoorsRatio)
            anchor._passage = Place("Objects/Misc/" + Rng.Pick(level.hollowPassagesVariants), anchor);
        else if (level.doorVariants.Length > 0)
            Place("Objects/Misc/" + Rng.Pick(level.doorVariants), anchor)?.Get<Door>()?.Init();
        else
            return;
        if (level.showMapPassageSymbol)
            AddMapPassageSymbol(anchor);
    }

    /// <summary>Puts an open door into an opening that had none, in place of its passage.</summary>
    internal static Door? AddOpenDoor(LevelPartAnchor anchor)
    {
        if (GameData.LevelData.doorVariants is not [var variant, ..] || Place("Objects/Misc/" + variant, anchor)?.Get<Door>() is not { } door)
            return null;
        // The passage may be held by the anchor of the adjoining part at the same spot, so each
        // anchor within 1 unit is checked.
        foreach (var other in Scenes.All<LevelPartAnchor>())
            if (Vector3.Distance(other.Transform.Position, anchor.Transform.Position) < 1)
                other._passage?.Destroy();
        // Has to be set before Init, so that it is known when the door is set up.
        door._startOpen = true;
        door.Init();
        return door;
    }

    private void AddDestructibleWall(LevelPartAnchor anchor)
    {
        if (Place("Objects/Misc/" + Rng.Pick(GameData.LevelData.destructibleWallsVariants), anchor, anchor.Object.Root)?.Get<DestructibleWall>() is not { } wall)
            return;
        wall.Transform.Position -= wall.Transform.Forward * 2;          // into the middle of the wall
        // Taken from the anchor, since the wall itself has just been moved. A secret part with an
        // anchor within 1 unit of this point is the one behind the wall.
        var joint = anchor.Transform.Position;
        foreach (var part in _addedParts)
            if (part.Get<SecretLevelPart>() is { } secret && part.Anchors.Any(other => Vector3.Distance(other.Transform.Position, joint) < 1))
                wall.Hide(secret);
    }

    /// <summary>Creates an object in an opening, facing out of it.</summary>
    private static SceneObject? Place(string template, LevelPartAnchor anchor, SceneObject? parent = null)
    {
        var o = Templates.Create(template, parent);
        if (o == null)
            return null;
        o.Transform.Position = anchor.Transform.Position;
        // AddPart turns a part without touching its anchors' Heading, so both are added: a yaw of
        // 90 and a heading of 180 give 270.
        o.Transform.Angles = new(0, anchor.Object.Root.Transform.Yaw + anchor.Heading, 0);
        return o;
    }

    private static MapPassageSymbol AddMapPassageSymbol(LevelPartAnchor anchor)
    {
        var symbol = Place("Objects/Misc/MapPassageSymbol", anchor)!.Get<MapPassageSymbol>()!;
        symbol.Init(anchor.LevelPartName);
        return symbol;
    }
}
