/*
 * Checks the end of Level6, where two trains wait behind invisible walls. Sending the event of a
 * platform must bring its train and take one wall away, and boarding must store the choice in the
 * save.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class StationTests : GameFixture
{
    /// <summary>Whoever powers one platform has chosen; whoever powers both chooses at the trains.</summary>
    [Fact]
    public void Each_train_is_barred_until_its_own_platform_has_power()
    {
        Contents.Register();
        LevelStage.Prepare("Level6");
        _ = PlayerMain.Instance;
        var hall = Templates.Create("Levels/Level6/Level6EndPart")!;
        EventManager.OnLevelStart.Dispatch();
        Loop.Frame(1 / 60f);
        string Trains() => string.Concat(hall.AllBelow<TrainPlatformExit>().Select(train => train._platformId));
        // Walls are told apart by their message, so others in the hall are not counted.
        int Barred() => hall.AllBelow<InvisibleWall>().Count(wall => wall._messageLocaleID == nameof(Locale.trainPlatformBlockMessage));
        Assert.Equal(("", 2), (Trains(), Barred()));

        EventManager.OnPlatformBPowerRestored.Dispatch();
        // No frame runs after the event, so the hall has to change within Dispatch.
        Assert.Equal(("B", 1), (Trains(), Barred()));

        EventManager.OnPlatformAPowerRestored.Dispatch();
        // B had power first, yet A is named first: the trains come in the hall's order, not in
        // that of the events.
        Assert.Equal(("AB", 0), (Trains(), Barred()));
        hall.AllBelow<TrainPlatformExit>().Find(train => train._platformId == "B")!.StartInteracting(default);
        Assert.Equal("B", GameData.SaveGameData.trainPlatformChoice);
    }
}
