namespace Drossen;

/// Materials that many objects share: changing one shows everywhere.
public static class SharedMaterials
{
    public static readonly Color ORIGINAL_BLOOD = new(1.397f, 1.397f, 1.397f, 1), ORIGINAL_WALL_DECALS_BLOOD = Color.White;
    public static readonly Color DARKER_BLOOD = new(0.43f, 0.43f, 0.43f, 1), DARKER_DECALS_BLOOD = new(0.21f, 0.21f, 0.21f, 1);

    public static Material environmentMaterial = null!;
    public static Material environmentMaterialLighter = null!;
    public static Material environmentMaterialEmissiveBlue = null!;
    /// For the lamps of doors and exits.
    public static Material lampLockedMaterial = null!, lampFreeMaterial = null!, lampExitMaterial = null!;
    public static Material floorMapMaterial = null!;
    public static Material floorMapHiddenMaterial = null!;
    internal static Material floorMapKnownMaterial = null!;
    public static Material blackMaterial = null!;
    public static Material victimHitMaterial = null!;
    /// Darker than for other enemies: a whole boss flashing white several times a second would be too bright.
    public static Material bossHitMaterial = null!;
    public static Material deadFleshMaterial = null!;
    /// Lighter than other dead enemies, but clearly not alive.
    public static Material deadBossMaterial = null!;
    public static Material stoneSkinMaterial = null!, strikingSkinMaterial = null!;
    public static Material characterMaterial = null!;
    public static Material characterMaterialLight = null!;
    public static Material transparentRoofMaterial = null!;
    public static Material coverInUseMaterial = null!;
    public static Material[] bloodDecalWallMaterial = null!;
    public static Material bloodsplatMaterial = null!;
    public static Material[] staticBloodsplatMaterials = null!;
    public static Material wallWaveTriggeredMapSymbolMaterial = null!;

    /// Called at the start; later calls do nothing.
    public static void PrepareMaterials()
    {
        if (environmentMaterial != null)
            return;
        environmentMaterial = Load("EnvironmentMaterial");
        environmentMaterialLighter = Load("EnvironmentMaterialLighter");
        environmentMaterialEmissiveBlue = Load("EnvironmentMaterialEmissiveBlue");
        lampLockedMaterial = Load("LampLockedMaterial");
        lampFreeMaterial = Load("LampFreeMaterial");
        lampExitMaterial = Load("LampExitMaterial");
        floorMapMaterial = Load("FloorMapMaterial");
        floorMapHiddenMaterial = Load("FloorMapHiddenMaterial");
        floorMapKnownMaterial = Load("FloorMapKnownMaterial");
        blackMaterial = Load("BlackMaterial");
        victimHitMaterial = Load("VictimHitMaterial");
        bossHitMaterial = Load("BossHitMaterial");
        deadFleshMaterial = Load("DeadFleshMaterial");
        deadBossMaterial = Load("DeadBossMaterial");
        stoneSkinMaterial = Load("StoneSkinMaterial");
        strikingSkinMaterial = Load("StrikingSkinMaterial");
        characterMaterial = Load("CharacterMaterial");
        characterMaterialLight = Load("CharacterMaterialLight");
        transparentRoofMaterial = Load("TransparentRoofMaterial");
        coverInUseMaterial = Load("CoverInUseMaterial");
        bloodDecalWallMaterial = [.. Enumerable.Range(0, 4).Select(i => Load($"BloodDecalWall{i}Material"))];
        bloodsplatMaterial = Load("BloodsplatMaterial");
        staticBloodsplatMaterials = [.. Enumerable.Range(0, 4).Select(i => Load($"StaticBloodsplatMaterial{i}"))];
        wallWaveTriggeredMapSymbolMaterial = Load("WallWaveTriggeredMapSymbolMaterial");

        static Material Load(string name) => Resources.Get<Material>("Materials/" + name) ?? new Material { Name = name };
    }

    /// Applies the option for the colour of blood.
    public static void ApplyBloodColor() => TintBlood(GameData.bloodColor == 0);

    public static void TintBlood(bool standard)
    {
        var (splats, decals) = standard ? (ORIGINAL_BLOOD, ORIGINAL_WALL_DECALS_BLOOD) : (DARKER_BLOOD, DARKER_DECALS_BLOOD);
        bloodsplatMaterial.Color = splats;
        foreach (var material in staticBloodsplatMaterials)
            material.Color = splats;
        foreach (var material in bloodDecalWallMaterial)
            material.Color = decals;
    }
}
