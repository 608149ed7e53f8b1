namespace Drossen;

/// <summary>The choices of the day, and how far the volunteer has come with them. None of it is saved.</summary>
public static class DailyChallengeData
{
    /// <summary>The key of today's challenge, the same for all players of a time zone: yesterday's midnight (UTC) in seconds. Its coarse rounding to a float is part of the entries that the storefront has.</summary>
    internal static int Today
    {
        get
        {
            var now = GameData.SteamVersion ? DateTime.UnixEpoch.AddSeconds(IStorefront.Current!.ServerTime) : DateTime.UtcNow;
            var midnight = DateTime.SpecifyKind(now.Date.AddDays(-1), DateTimeKind.Unspecified);
            float seconds = new DateTimeOffset(midnight, TimeZoneInfo.Local.GetUtcOffset(midnight)).ToUnixTimeSeconds();
            return (int)MathF.Min(seconds, 2147483648);
        }
    }

    /// <summary>The day that is being played. It stays the same past midnight.</summary>
    public static int Day { get => field == 0 ? Today : field; set; }
    /// <summary>Also the name of the room's scene.</summary>
    public static string RoomId = "";
    public static string FirstRangedWeaponId = "";
    public static string? SecondRangedWeaponId;
    public static string MeleeWeaponId = "";
    /// <summary>By the kind of round, in the order of the weapons.</summary>
    public static Dictionary<string, int> Ammo = [];
    public static string? AbilityId;
    public static EmployeeDataVO EmployeeData = new();
    public static PlayerStatsVO PlayerStats = new();

    /// <summary>Waves survived.</summary>
    public static int CurrentWaveInd;
    public static int EnemiesKilled;
    public static double StartTime;
    /// <summary>Who or what ended the run.</summary>
    public static string CauseOfDeath = "";
    public static CompendiumItemVO? Killer;

    public static void ResetCounters() => (CurrentWaveInd, EnemiesKilled, StartTime) = (0, 0, Time.RealNow);
}
