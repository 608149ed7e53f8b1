namespace Drossen.Workbench;

/// <summary>A daily challenge without its menu: any room, on any day.</summary>
internal static class DailyStage
{
    internal const string ROOM = "dailyChallengeRoom";

    /// <summary>The room of that name stands ready to be loaded, with what the day gives. The seed decides what the day leaves open.</summary>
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
