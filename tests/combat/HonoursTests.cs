/*
 * Plays short scenes on the range or in a loaded level and checks which achievements reach a
 * pretended storefront. The constructor opens that storefront after the base class has registered
 * the contents and before the test body runs, so nothing earned goes unrecorded. Dispose closes it
 * before the base class cleans up.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests.Combat;

/// <summary>What the train, the caves and the north wing honour, earned as a player earns it.</summary>
public class HonoursTests : RangeTest
{
    private readonly PretendedStorefront _shop;

    public HonoursTests() => _shop = PretendedStorefront.Open(0);

    [Fact]
    public void A_shot_through_four_in_a_corridor()
    {
        Enter("Railgun");
        Press(Key.MouseRight);
        Play(0.5f);
        Input.Set(Key.MouseLeft, 1);
        Play(0.9f);             // it is nearly charged when they come
        // They stand in one line at 14, 17, 20 and 23 ahead, so a single shot has to pass through
        // all four. The trigger has been down since before they came; Hold lets it go.
        for (int i = 0; i < 4; i++)
            FiringRange.AddEnemy("ZombieDrossenScientist", At(0, 14 + i * 3));
        Hold(Key.MouseLeft, 0.3f);
        Play(1);
        Assert.Contains(SteamAchievementsManager.Ach_XRay, _shop.Earned);
    }

    [Fact]
    public void All_three_drones_in_the_air()
    {
        Enter("Muzi", gadget: "PlasmaRifleDroneGadget");
        GadgetsPool.Instance.GetFromPool("LaserRifleLightDrone");
        GadgetsPool.Instance.GetFromPool("MachineGunDrone");
        // Two drones are out at this point and must not be enough. The gadget key sends up the
        // third.
        Assert.DoesNotContain(SteamAchievementsManager.Ach_AllDrones, _shop.Earned);
        Press(Key.F);
        Play(0.5f);
        Assert.Contains(SteamAchievementsManager.Ach_AllDrones, _shop.Earned);
    }

    [Fact]
    public void The_ring_behind_the_concrete()
    {
        Enter("Muzi");
        Templates.Create("Levels/Level8A/Level8AClosedRing");
        EventManager.OnLevelStart.Dispatch();
        Play(0.2f);
        Scenes.First<PickableItem>()!.StartInteracting(default);
        Play(0.5f);
        Assert.Contains(SteamAchievementsManager.Ach_Ring, _shop.Earned);
    }

    [Theory]
    [InlineData("Level8A", SteamAchievementsManager.Ach_Caves)]
    [InlineData("Level8B", SteamAchievementsManager.Ach_NorthWingBuildingB)]
    public void A_way_to_its_end_with_nothing_but_a_hammer(string level, string own)
    {
        LevelStage.Prepare(level);
        SaveManager.LoadSaveGameData();
        GameData.GeneratedLevelData = null;
        // Level and difficulty go into the save before the scene is loaded, and the hammer is the
        // only thing equipped.
        GameData.SaveGameData.level = GameData.LevelsListData.levelsList.IndexOf(level);
        GameData.SaveGameData.difficulty = GameData.Difficulty = GameData.DifficultyLevel.NIGHTMARE;
        FiringRange.Equip("Hammer");
        Scenes.Load(level);
        Play(4);
        Press(Key.MouseLeft);
        Play(1);
        EventManager.OnLevelComplete.Dispatch();
        Play(1);
        // One run has to earn both: the honour that belongs to this level and the one for the
        // hammer, which both levels share.
        Assert.Contains(own, _shop.Earned);
        Assert.Contains(SteamAchievementsManager.Ach_Carpenter, _shop.Earned);
    }

    public override void Dispose()
    {
        PretendedStorefront.Close();
        base.Dispose();
    }
}
