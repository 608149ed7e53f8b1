/*
 * Holds materials in static fields, so that whoever uses one sees a change made to it through any
 * other user. PrepareMaterials fills the fields from "Materials/" and has to run before they are
 * read, since they are null until then. The blood option is applied afterwards by TintBlood, which
 * recolours the loaded blood materials in place instead of swapping them, so objects that already
 * use them change too.
 */
namespace Drossen;

/// <summary>Materials that many objects share: changing one shows everywhere.</summary>
public static class SharedMaterials
{
    /// <summary>
    /// Splats and wall decals have separate tints in both looks, so a change to one pair doesn't
    /// reach the other.
    /// </summary>
    public static readonly Color ORIGINAL_BLOOD = new(1.397f, 1.397f, 1.397f, 1), ORIGINAL_WALL_DECALS_BLOOD = Color.White;
    public static readonly Color DARKER_BLOOD = new(0.43f, 0.43f, 0.43f, 1), DARKER_DECALS_BLOOD = new(0.21f, 0.21f, 0.21f, 1);

    /// <summary>
    /// Also the mark that loading has begun: PrepareMaterials returns early once this is set.
    /// </summary>
    public static Material EnvironmentMaterial = null!;
    public static Material EnvironmentMaterialLighter = null!;
    public static Material EnvironmentMaterialEmissiveBlue = null!;
    /// <summary>For the lamps of doors and exits.</summary>
    public static Material LampLockedMaterial = null!, LampFreeMaterial = null!, LampExitMaterial = null!;
    public static Material FloorMapMaterial = null!;
    public static Material FloorMapHiddenMaterial = null!;
    internal static Material FloorMapKnownMaterial = null!;
    public static Material BlackMaterial = null!;
    public static Material VictimHitMaterial = null!;
    /// <summary>Darker than for other enemies: a whole boss flashing white several times a second would be too bright.</summary>
    public static Material BossHitMaterial = null!;
    public static Material DeadFleshMaterial = null!;
    /// <summary>Lighter than other dead enemies, but clearly not alive.</summary>
    public static Material DeadBossMaterial = null!;
    public static Material StoneSkinMaterial = null!, StrikingSkinMaterial = null!;
    public static Material CharacterMaterial = null!;
    public static Material CharacterMaterialLight = null!;
    public static Material TransparentRoofMaterial = null!;
    public static Material CoverInUseMaterial = null!;
    /// <summary>
    /// Four variants, which TintBlood gives the decal tint; the splat materials get the other one.
    /// </summary>
    public static Material[] BloodDecalWallMaterial = null!;
    public static Material BloodsplatMaterial = null!;
    public static Material[] StaticBloodsplatMaterials = null!;
    public static Material WallWaveTriggeredMapSymbolMaterial = null!;

    /// <summary>Called at the start; later calls do nothing.</summary>
    public static void PrepareMaterials()
    {
        // Loading again could put other instances into the fields, while objects made earlier
        // would keep the old ones and miss later tints.
        if (EnvironmentMaterial != null)
            return;
        EnvironmentMaterial = Load("EnvironmentMaterial");
        EnvironmentMaterialLighter = Load("EnvironmentMaterialLighter");
        EnvironmentMaterialEmissiveBlue = Load("EnvironmentMaterialEmissiveBlue");
        LampLockedMaterial = Load("LampLockedMaterial");
        LampFreeMaterial = Load("LampFreeMaterial");
        LampExitMaterial = Load("LampExitMaterial");
        FloorMapMaterial = Load("FloorMapMaterial");
        FloorMapHiddenMaterial = Load("FloorMapHiddenMaterial");
        FloorMapKnownMaterial = Load("FloorMapKnownMaterial");
        BlackMaterial = Load("BlackMaterial");
        VictimHitMaterial = Load("VictimHitMaterial");
        BossHitMaterial = Load("BossHitMaterial");
        DeadFleshMaterial = Load("DeadFleshMaterial");
        DeadBossMaterial = Load("DeadBossMaterial");
        StoneSkinMaterial = Load("StoneSkinMaterial");
        StrikingSkinMaterial = Load("StrikingSkinMaterial");
        CharacterMaterial = Load("CharacterMaterial");
        CharacterMaterialLight = Load("CharacterMaterialLight");
        TransparentRoofMaterial = Load("TransparentRoofMaterial");
        CoverInUseMaterial = Load("CoverInUseMaterial");
        // The number stands inside the name here, from BloodDecalWall0Material to
        // BloodDecalWall3Material.
        BloodDecalWallMaterial = [.. Enumerable.Range(0, 4).Select(i => Load($"BloodDecalWall{i}Material"))];
        BloodsplatMaterial = Load("BloodsplatMaterial");
        // Here the number comes last, from StaticBloodsplatMaterial0 to StaticBloodsplatMaterial3.
        StaticBloodsplatMaterials = [.. Enumerable.Range(0, 4).Select(i => Load($"StaticBloodsplatMaterial{i}"))];
        WallWaveTriggeredMapSymbolMaterial = Load("WallWaveTriggeredMapSymbolMaterial");

        // A material that isn't found becomes a new one that carries its name, so the fields are
        // filled even then and TintBlood can set colours without null checks.
        static Material Load(string name) => Resources.Get<Material>("Materials/" + name) ?? new Material { Name = name };
    }

    /// <summary>Applies the option for the colour of blood.</summary>
    public static void ApplyBloodColor() => TintBlood(GameData.BloodColor == 0);

    /// <summary>
    /// Needs the loaded materials, so PrepareMaterials comes first. Colours are set outright, not
    /// multiplied, so repeated calls and switching back and forth leave no trace.
    /// </summary>
    public static void TintBlood(bool standard)
    {
        // For example, false gives splats 0.43 and wall decals 0.21 in each colour channel.
        var (splats, decals) = standard ? (ORIGINAL_BLOOD, ORIGINAL_WALL_DECALS_BLOOD) : (DARKER_BLOOD, DARKER_DECALS_BLOOD);
        BloodsplatMaterial.Color = splats;
        foreach (var material in StaticBloodsplatMaterials)
            material.Color = splats;
        foreach (var material in BloodDecalWallMaterial)
            material.Color = decals;
    }
}
