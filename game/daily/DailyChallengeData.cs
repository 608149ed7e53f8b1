namespace Drossen;

/// The choices of the day, and how far the volunteer has come with them. None of it is saved.
public static class DailyChallengeData
{
    /// The key of today's challenge, the same for all players of a time zone: yesterday's midnight (UTC) in seconds. Its coarse rounding to a float is part of the entries that the storefront has.
    internal static int Today
    {
        get
        {
            var now = GameData.STEAM_VERSION ? DateTime.UnixEpoch.AddSeconds(IStorefront.Current!.ServerTime) : DateTime.UtcNow;
            var midnight = DateTime.SpecifyKind(now.Date.AddDays(-1), DateTimeKind.Unspecified);
            float seconds = new DateTimeOffset(midnight, TimeZoneInfo.Local.GetUtcOffset(midnight)).ToUnixTimeSeconds();
            return (int)MathF.Min(seconds, 2147483648);
        }
    }

    /// The day that is being played. It stays the same past midnight.
    public static int day { get => field == 0 ? Today : field; set; }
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
