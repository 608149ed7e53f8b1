namespace Drossen.Workbench;

/// A daily challenge without its menu: any room, on any day.
internal static class DailyStage
{
    internal const string ROOM = "dailyChallengeRoom";

    /// The room of that name stands ready to be loaded, with what the day gives. The seed decides what the day leaves open.
    internal static void Prepare(string room, int? day, int seed)
    {
        LevelStage.Prepare(room);
        GameData.SaveGameData.employeeData = EmployeeDataGenerator.GetNewEmployeeData();
        if (day is { } number && IStorefront.Current == null)
            PretendedStorefront.Open(players: 40).Day = number;
        DailyChallenge.GenerateDailyContent();
        DailyChallengeData.RoomId = room;
        Catalogs.LoadDailyRoom(room);
        Rng.Seed(seed);
    }
}
