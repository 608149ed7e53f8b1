namespace Drossen.Content;

/// <summary>The models that the inventory and the pick-up view turn before the player's eyes.</summary>
internal static class CarriedThings
{
    private const float SIZE = 26, CLOSE_SIZE = 6.8f;

    /// <summary>What shines on a find, so that it is seen on a dark floor, would blind who reads it.</summary>
    private static readonly Material _lightOff = new() { Name = "PickupLightOff", Color = Color.Parse("#3A4A28"), Cover = 1 };

    /// <summary>Names of records whose model has another name.</summary>
    private static readonly Dictionary<string, string> _models = new()
    {
        ["shortBullets"] = "AmmoBox", ["mediumBullets"] = "AmmoBox", ["longBullets"] = "AmmoBox", ["shotgunShells"] = "AmmoShells", ["nails"] = "AmmoNails",
        ["energyCells"] = "AmmoCells", ["fuel"] = "AmmoFuel", ["grenades"] = "AmmoGrenades", ["rockets"] = "AmmoRockets",
        ["medikit25"] = "Medikit", ["medikit50"] = "Medikit", ["bandages"] = "Bandages", ["armor50"] = "Armor", ["armor100"] = "Armor",
        ["keycard"] = "KeyCard", ["battery"] = "Battery", ["redKey"] = "RedKey", ["blueKey"] = "BlueKey", ["dataDisk"] = "DataDisk", ["PortableRadio"] = "Radio",
    };

    /// <summary>The enemies of the compendium whose model has another name.</summary>
    private static readonly Dictionary<string, string> _enemies = new()
    {
        ["Drossen"] = "ZombieWorker", ["ZombieBigDrossen"] = "ZombieBig", ["ScientistDrossen"] = "ZombieScientist", ["MutatedDrossen"] = "ZombieScientistMutated",
        ["BigShootingDrossen"] = "HeavySecurity", ["BloatedDrossen"] = "BloatedZombie", ["SixArmedDrossen"] = "SixArmedZombie", ["GiantEye"] = "GiantEyeAwake",
    };

    internal static void Register()
    {
        Catalogs.LoadAll();
        IEnumerable<CarriedRecord> carried =
        [
            .. GameData.WeaponsData.weapons, .. GameData.AmmoData.ammo, .. GameData.GadgetsData.gadgets, .. GameData.ConsumablesData.consumables, .. GameData.KeyItemsData.keyItems,
        ];
        foreach (string name in carried.Select(record => record.inventoryModel).Distinct())
            Templates.Register("Objects/InventoryModels/" + name, o => AddCarried(o, _models.GetValueOrDefault(name, name)));
        foreach (string name in GameData.ItemsData.items.Select(item => item.resource).Distinct())
            Templates.Register("Objects/Items/" + name, o => Fit(o, name, CLOSE_SIZE).Materials = [null, _lightOff]);
        foreach (string name in GameData.GameplayModifiersData.items.Select(modifier => modifier.resource))
            Templates.Register("Objects/Modifiers/" + name, o => Fit(o, name, CLOSE_SIZE).Materials = [null, _lightOff]);
        foreach (string name in GameData.CompendiumData.items.Select(enemy => enemy.resource))
            Templates.Register("Objects/Compendium/" + name, o => Pose(Fit(o, _enemies.GetValueOrDefault(name, name), CLOSE_SIZE)));
    }

    /// <summary>What is flat leans toward who looks: turned upright, he would see its edge alone.</summary>
    private static void AddCarried(SceneObject o, string name)
    {
        const float FLAT = 0.45f, LEAN = 55;
        var size = Models.Get(name).Bounds.Size;
        var stand = o.AddChild("Stand");
        bool isFlat = size.Y < FLAT * MathF.Min(size.X, size.Z);
        stand.Transform.LocalAngles = new(isFlat ? LEAN : 0, 0, 0);
        Fit(stand, name, isFlat ? SIZE * 0.8f : SIZE).Materials = [null, _lightOff];
    }

    /// <summary>His arms must hold what he carries.</summary>
    private static void Pose(Renderer enemy)
    {
        if (enemy.Model == "KamikazeDrossen")
            enemy.Object.Add<Animator>().Hold("KamikazeDrossen.idle", 0);
    }

    /// <summary>All are shown equally large, and turn about their middle.</summary>
    private static Renderer Fit(SceneObject o, string name, float size)
    {
        var bounds = Models.Get(name).Bounds;
        float scale = size / bounds.Size.Length();
        var thing = o.AddChild("Model");
        thing.Transform.LocalScale = new(scale);
        thing.Transform.LocalPosition = -bounds.Center * scale;
        var renderer = thing.Add<Renderer>();
        renderer.Model = name;
        return renderer;
    }
}
