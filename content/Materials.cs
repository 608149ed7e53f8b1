/*
 * Builds the shared materials once, when the class is first used, and answers for them by path.
 * Register hands Resources a lookup into the table; the table itself is filled by the initializer
 * with the help of Flat, Lamp and Blood. Flat is also called by other content for materials of its
 * own, which do not enter the table.
 */
namespace Drossen.Content;

/// <summary>The looks that many objects share, by the names that the game loads them by.</summary>
internal static class Materials
{
    /// <summary>
    /// Keys are the path, such as Materials/BlackMaterial. Two entries of one name would make
    /// ToDictionary throw and the whole class fail to load, so names must differ. The two ranges
    /// count from 0 to 3 and give BloodDecalWall0Material to BloodDecalWall3Material and
    /// StaticBloodsplatMaterial0 to StaticBloodsplatMaterial3. Colours of 1.4 go beyond full white
    /// to lighten what they are laid on.
    /// </summary>
    private static readonly Dictionary<string, Material> _all = ((Material[])
    [
        new() { Name = "EnvironmentMaterial" },
        new() { Name = "EnvironmentMaterialLighter", Color = new(1.4f, 1.4f, 1.4f) },
        new() { Name = "EnvironmentMaterialEmissiveBlue", Glow = Color.Parse("#59E8FF") },
        new() { Name = "CharacterMaterial" },
        new() { Name = "CharacterMaterialLight", Color = new(1.4f, 1.4f, 1.4f) },
        Flat("BlackMaterial", "#000000"),
        new() { Name = "VictimHitMaterial", Color = Color.Parse("#FFC49A"), Cover = 1, Glow = Color.Parse("#E0845A"), Gloss = 0 },
        new() { Name = "BossHitMaterial", Color = Color.Parse("#FFC49A"), Cover = 0.35f, Glow = Color.Parse("#502818") },
        Lamp("LampLockedMaterial", "#FF3018"),
        Flat("LampFreeMaterial", "#8FA39B"),
        Lamp("LampExitMaterial", "#35FF9A"),
        new() { Name = "DeadFleshMaterial", Color = Color.Parse("#685A5C"), Cover = 0.12f, Gloss = 0.25f, IsOut = true },
        new() { Name = "DeadBossMaterial", Color = Color.Parse("#B4A4A4"), Gloss = 0.4f, IsOut = true },
        new() { Name = "StoneSkinMaterial", Color = Color.Parse("#9CA4A8"), Cover = 0.85f, Gloss = 0.5f },
        new() { Name = "StrikingSkinMaterial", Color = Color.Parse("#FF8A70"), Cover = 0.2f, Glow = Color.Parse("#38100A") },
        new() { Name = "VolunteerHitMaterial", Color = Color.Parse("#59E8FF"), Cover = 0.6f, Glow = Color.Parse("#10404E"), Gloss = 0 },
        Flat("FloorMapMaterial", "#2F8C72"),
        Flat("FloorMapHiddenMaterial", "#0C2620"),
        Flat("FloorMapKnownMaterial", "#1B5446"),
        Flat("WallWaveTriggeredMapSymbolMaterial", "#3E5A50"),
        Blood("BloodsplatMaterial"),
        .. Enumerable.Range(0, 4).Select(i => Blood($"BloodDecalWall{i}Material")),
        .. Enumerable.Range(0, 4).Select(i => Blood($"StaticBloodsplatMaterial{i}")),
        new() { Name = "TransparentRoofMaterial", Opacity = 0.25f },
        new() { Name = "CoverInUseMaterial", Opacity = 0.6f },
    ]).ToDictionary(material => "Materials/" + material.Name);

    /// <summary>
    /// A path that is not in the table gives null instead of an exception.
    /// </summary>
    internal static void Register() => Resources.Register(path => _all.GetValueOrDefault(path));

    /// <summary>The same colour in any light.</summary>
    internal static Material Flat(string name, string color) => new() { Name = name, Color = Color.Black, Cover = 1, Glow = Color.Parse(color), Gloss = 0 };

    /// <summary>As bright as what models call light.</summary>
    private static Material Lamp(string name, string color)
    {
        // A full channel of 1 becomes 1.88, and a channel of 0 stays 0, so a pure hue is kept.
        const float BRIGHT = 1.88f;
        var material = Flat(name, color);
        // Flat has just made this material, so changing its glow touches no other.
        material.Glow = new(material.Glow.R * BRIGHT, material.Glow.G * BRIGHT, material.Glow.B * BRIGHT);
        return material;
    }

    /// <summary>
    /// All blood starts from the one colour constant in SharedMaterials, so it is changed there and
    /// not here.
    /// </summary>
    private static Material Blood(string name) => new() { Name = name, Color = SharedMaterials.ORIGINAL_BLOOD };
}
