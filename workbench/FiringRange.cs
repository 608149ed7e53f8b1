/*
 * Builds a hall from a text map and furnishes it with boxes to collide with, lamps, dummies and
 * real enemies. Open is the way in: it prepares the level data, equips the volunteer, loads the
 * scene that Build makes and only then begins the level at Stand. Equip can also be used without
 * the hall, once the level is prepared, as the horde command does. Enemies and dummies are added
 * to a scene that is already loaded.
 */
using Drossen.Content;

namespace Drossen.Workbench;

/// <summary>A hall to shoot in: the volunteer with any weapon, and dummies that count what they take.</summary>
internal static class FiringRange
{
    internal const int ENDLESS = 9999;
    /// <summary>
    /// Twenty cells across and twelve deep, seen from above with the far side first: the bottom
    /// line is z = 0.
    /// </summary>
    private const string MAP = """
        ####################
        #..................#
        #..................#
        #.......P..P.......#
        #..................#
        #..................#
        #..................#
        #..................#
        #..................#
        #..................#
        #..................#
        ####################
        """;

    internal static readonly Vector3 Stand = new(38, 0, 12);

    /// <summary>The volunteer stands there, in a level that has begun.</summary>
    internal static PlayerMain Open(string weapon, string? ability = null, string? gadget = null)
    {
        // The order matters: Equip and the ability write into the saved game, and that has to be
        // complete before the scene loads and the level begins.
        LevelStage.Prepare("Level0");
        Equip(weapon, gadget);
        GameData.SaveGameData.primaryAbility = ability ?? "";
        Scenes.Register("Range", Build);
        Scenes.Load("Range");
        EventManager.OnPreLevelScreenAppear.Dispatch();
        Loop.Frame(1 / 60f);
        return LevelStage.Begin(Stand);
    }

    /// <summary>
    /// Replaces all that the volunteer carries. A melee weapon comes alone, a shooting weapon with
    /// one stack of its own ammunition; an unknown weapon throws before anything is changed.
    /// </summary>
    internal static void Equip(string weapon, string? gadget = null, int rounds = ENDLESS)
    {
        var record = GameData.GetWeaponData(weapon) ?? throw new ArgumentException($"There is no weapon {weapon}.");
        var run = GameData.SaveGameData;
        (run.health, run.playerModelIndex, run.gameplayModifiers) = (100, 0, []);
        bool isMelee = record.weaponType == "melee";
        var item = new InventoryLootItemVO(isMelee ? InventoryLootItemVO.ItemType.MELEE_WEAPON : InventoryLootItemVO.ItemType.SHOOTING_WEAPON, weapon, 1);
        run.inventoryItems = [item];
        if (isMelee)
            run.equippedMeleeWeapon = item;
        else
        {
            run.equippedShootingWeapon = item;
            run.inventoryItems.Add(new(InventoryLootItemVO.ItemType.AMMO, record.ammoType, rounds));
        }
        // The same object goes into the list and into the slot, so both speak of one stack of
        // nine.
        if (gadget != null)
            run.inventoryItems.Add(run.equippedGadget = new(InventoryLootItemVO.ItemType.GADGET, gadget, 9));
        // Comes last, when the new list and the equipped slots are complete.
        Inventory.Instance.Reset();
    }

    private static void Build()
    {
        // Trimming also takes off the carriage return that a source file with Windows line ends
        // would leave in the text.
        var rows = MAP.Split('\n', StringSplitOptions.TrimEntries);
        var cells = new CellMap(rows[0].Length, rows.Length) { OriginX = 0, OriginZ = 0 };
        // The rows are read from the bottom up: z = 0 takes row 11, and the pillars of row 3 land
        // in the cells (8, 8) and (11, 8).
        for (int z = 0; z < rows.Length; z++)
            for (int x = 0; x < rows[0].Length; x++)
                cells[x, z] = new(rows[rows.Length - 1 - z][x] switch { '#' => CellKind.Wall, 'P' => CellKind.Pillar, _ => CellKind.Floor });
        var hall = new SceneObject("Hall");
        var shape = hall.Add<LevelShape>();
        (shape.Cells, shape.Style) = (cells, LevelStyles.Find("Industrial")!);
        // The floor is a slab four thick with its top at height 0, where the walls and pillars
        // begin.
        AddBoxes(hall, "FloorRoof", cells, (_, _) => true, -4, 0, CellMap.SIZE);
        AddBoxes(hall, "Environment", cells, cells.IsWall, 0, 10, CellMap.SIZE);
        AddBoxes(hall, "Environment", cells, (x, z) => cells[x, z].Kind == CellKind.Pillar, 0, 10, 2.6f);
        foreach (var (x, z) in new[] { (8f, 8f), (38, 8), (68, 8), (8, 40), (38, 44), (68, 40) })
            AddLamp(new(x, 6, z));
    }

    /// <summary>
    /// Covers the cells that isPart picks with as few calls as Rectangles.Cover gives rectangles,
    /// one box for each. From and to are heights: -4 and 0 give a box centred at -2 and 4 high.
    /// </summary>
    private static void AddBoxes(SceneObject hall, string layer, CellMap cells, Func<int, int, bool> isPart, float from, float to, float side)
    {
        var o = hall.AddChild(layer);
        o.Layer = Layers.Number(layer);
        foreach (var (low, high) in Rectangles.Cover(cells.Width, cells.Height, isPart))
        {
            // The box spans the middles of its corner cells plus half a side beyond each. With the
            // cell's size as side it fills the cells to their edges; a lone pillar gets just 2.6
            // by 2.6.
            Vector3 a = cells.Middle(low.X, low.Z), b = cells.Middle(high.X, high.Z);
            var box = o.Add<BoxCollider>();
            box.Center = (a + b) / 2 + new Vector3(0, (from + to) / 2, 0);
            box.Size = new(b.X - a.X + side, to - from, b.Z - a.Z + side);
        }
    }

    private static void AddLamp(Vector3 at)
    {
        var o = new SceneObject("Lamp");
        o.Transform.Position = at;
        var light = o.Add<Light>();
        (light.Color, light.Intensity, light.Range, light.Baked) = (Color.Parse("#FFBD75"), 1.3f, 28, true);
    }

    /// <summary>A real one, wide awake.</summary>
    internal static SceneObject AddEnemy(string kind, Vector3 at)
    {
        // The first enemy pays for the navigation, and later ones find it built.
        if (!Navigation.IsBuilt)
            Navigation.Build();
        var enemy = EnemiesPool.Instance.GetFromPool(kind) ?? throw new ArgumentException($"There is no enemy {kind}.");
        enemy.Transform.Position = at;
        enemy.Get<AbstractEnemy>()!.Activate();
        return enemy;
    }

    /// <summary>
    /// The box is a trigger from the floor up to 6, so it doesn't count as a solid for Gaps.
    /// </summary>
    internal static Dummy AddDummy(Vector3 at)
    {
        var o = new SceneObject("Dummy") { Layer = Layers.Number("Enemies") };
        o.Transform.Position = at;
        o.Transform.Yaw = 180;
        var renderer = o.Add<Renderer>();
        (renderer.Model, renderer.Mark, renderer.Shade) = ("ZombieWorker", ClassMark.Enemy, 2.3f);
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size, box.IsTrigger) = (new(0, 3, 0), new(2.4f, 6, 2.4f), true);
        // The Body goes on before the Dummy, whose OnCreate looks it up and keeps it for every
        // blow.
        var body = o.Add<Body>();
        (body.Mass, body.Drag, body.UseGravity, body.FreezeRotation) = (12, 10, false, Axes.All);
        return o.Add<Dummy>();
    }
}
