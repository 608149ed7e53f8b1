namespace Drossen;

/// The choices of the day, and how far the volunteer has come with them. None of it is saved.
public static class DailyChallengeData
{
    /// The day that is being played. It stays the same past midnight.
    public static int day { get => field == 0 ? Misc.GetDailyTimestampInSeconds() : field; set; }
    /// Also the name of the room's scene.
    public static string roomId = "";
    public static string firstRangedWeaponId = "";
    public static string? secondRangedWeaponId;
    public static string meleeWeaponId = "";
    /// By the kind of round, in the order of the weapons.
    public static Dictionary<string, int> ammo = [];
    public static string? abilityId;
    public static EmployeeDataVO employeeData = new();
    public static PlayerStatsVO playerStats = new();

    /// Waves survived.
    public static int currentWaveInd;
    public static int enemiesKilled;
    public static double startTime;
    /// Who or what ended the run.
    public static string causeOfDeath = "";
    public static CompendiumItemVO? killer;

    public static void ResetCounters() => (currentWaveInd, enemiesKilled, startTime) = (0, 0, Time.RealNow);
}
