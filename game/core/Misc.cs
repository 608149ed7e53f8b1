namespace Drossen;

/// What many subsystems need: shuffling, dates, directions, heights, filler text.
public static class Misc
{
    public enum RESOLUTION_RATIO { SIXTEEN_BY_NINE, SIXTEEN_BY_TEN, TWENTYONE_BY_NINE }

    private const string RANDOM_CHARS = "abcdefghijlmopqrstuvwxyz__??";
    private static readonly Dictionary<AudioSource, float> _activeAudioSources = [];

    /// One draw for each element, the last one included: seeded results rely on it.
    public static void Shuffle<T>(IList<T> source)
    {
        for (int i = 0; i < source.Count; i++)
        {
            int j = Rng.Range(i, source.Count);
            (source[i], source[j]) = (source[j], source[i]);
        }
    }

    public static DateVO DateToDateVO(DateTime date) => new()
    {
        year = date.Year, month = date.Month, day = date.Day, hour = date.Hour, minute = date.Minute, second = date.Second,
    };

    public static DateTime DateVOToDate(DateVO d) => new(d.year, d.month, d.day, d.hour, d.minute, d.second);

    /// Chinese and Japanese begin with the year.
    public static string ToExtendedDate(DateTime date, bool useMonthName)
    {
        string month = useMonthName ? GameData.locale.monthNames[date.Month - 1] : date.Month.ToString();
        return (GameData.language, useMonthName) switch
        {
            ("ZH" or "JP", true) => $"{date.Year}年{month}{date.Day}日",
            ("ZH" or "JP", false) => $"{date.Year} {month} {date.Day}",
            ("DE", true) => $"{date.Day}. {month} {date.Year}",
            ("ES", true) => $"{date.Day} de {month} de {date.Year}",
            _ => $"{date.Day} {month} {date.Year}",
        };
    }

    public static string ToMilitaryTime(DateTime date) => date.ToString("HH:mm:ss");

    public static string ToMilitaryTime(TimeSpan timeSpan) => $"{(int)timeSpan.TotalHours:00}:{timeSpan:mm\\:ss}";

    public static string ReadableGender(string genderLetter) => genderLetter == "f" ? GameData.locale.female : GameData.locale.male;

    public static string GetObjectiveCompleteText(string objectiveId)
    {
        ObjectiveVO? objective = GameData.levelData.objectives.FindLast(o => o.id == objectiveId);
        return objective == null ? "" : $"{GameData.locale.objectiveComplete}: {objective.text}";
    }

    /// Above 0, up to 360; an angle below -360 stays negative.
    public static float PositiveAngle(float angle)
    {
        if (angle > 360)
            angle %= 360;
        return angle <= 0 ? angle + 360 : angle;
    }

    /// Of length 1, or zero where there is no direction.
    public static Vector3 Normalize(Vector3 v) => v.LengthSquared() > 1e-10f ? Vector3.Normalize(v) : Vector3.Zero;

    public static Vector3 Direction(Vector3 from, Vector3 to) => Normalize(to - from);

    /// The direction of one of so many in a circle, the first along x.
    public static Vector3 Around(int index, int count) => Angle.Direction(90 - 360f * index / count);

    /// Throws a ring of debris along the floor.
    public static void CreateDebris(Vector3 center, int amount = 20, float force = 3)
    {
        for (int i = 0; i < amount; i++)
        {
            if (MiscPool.Instance.GetFromPool<Debris>("GenericDebris") is not { } piece)
                return;
            piece.Transform.Position = center;
            piece.Init(Around(i, amount), force);
        }
    }

    public static bool Tolerance(float value0, float value1, float threshold) => MathF.Abs(value0 - value1) <= threshold;

    /// Rounded up, but not for the last digit of a sum of tenths: 1.2 x 100 is 120.
    public static int Ceiling(float value) => (int)MathF.Ceiling(value - 0.0005f);

    public static float NthRoot(float radicand, float index) => (float)Math.Pow(radicand, 1.0 / index);

    /// Centimetres as feet and inches: 178 gives 5'10".
    public static string HeightInFeet(float height)
    {
        int inches = (int)MathF.Floor(height / 2.54f);
        return $"{inches / 12}'{inches % 12}\"";
    }

    public static string ReadableHeight(float height) => $"{height / 100:#.##}m / {HeightInFeet(height)}";

    /// While a full-screen view is open; what starts to play meanwhile keeps its volume.
    public static void MuteExistingAudioClips()
    {
        _activeAudioSources.Clear();
        foreach (var source in Audio.Sources)
            _activeAudioSources[source] = source.Volume;
        foreach (var source in _activeAudioSources.Keys)
            source.Volume = 0;
    }

    public static void UnmuteExistingAudioClips()
    {
        foreach (var (source, volume) in _activeAudioSources)
            if (IsAlive(source))
                source.Volume = volume;
        _activeAudioSources.Clear();
    }

    public static void ClearAudioSources() => UnmuteExistingAudioClips();

    /// Filler for what is still locked; nothing of the content is in it but its length.
    public static string Encrypt(string content)
    {
        int length = content.Length > 4 ? content.Length : Rng.Range(3, 10);
        return string.Create(length, 0, static (text, _) =>
        {
            for (int i = 0; i < text.Length; i++)
                text[i] = RANDOM_CHARS[Rng.Range(0, RANDOM_CHARS.Length)];
        });
    }

    /// The key of the daily challenge: it changes with the UTC day, depends on the time zone, and is as coarse as a single-precision number.
    public static int GetDailyTimestampInSeconds()
    {
        var now = GameData.STEAM_VERSION ? DateTime.UnixEpoch.AddSeconds(IStorefront.Current!.ServerTime) : DateTime.UtcNow;
        var midnight = DateTime.SpecifyKind(now.Date.AddDays(-1), DateTimeKind.Unspecified);
        float seconds = new DateTimeOffset(midnight, TimeZoneInfo.Local.GetUtcOffset(midnight)).ToUnixTimeSeconds();
        return (int)MathF.Min(seconds, 2147483648);
    }

    /// The class of the screen's shape; what is none of them counts as 16:9.
    public static RESOLUTION_RATIO GetResolutionRatio() => RatioOf(Display.Width, Display.Height) ?? RESOLUTION_RATIO.SIXTEEN_BY_NINE;

    internal static RESOLUTION_RATIO? RatioOf(int width, int height)
    {
        float ratio = (float)width / height;
        return Tolerance(ratio, 16f / 9, 0.1f) ? RESOLUTION_RATIO.SIXTEEN_BY_NINE
            : Tolerance(ratio, 16f / 10, 0.1f) ? RESOLUTION_RATIO.SIXTEEN_BY_TEN
            : Tolerance(ratio, 21f / 9, 0.1f) ? RESOLUTION_RATIO.TWENTYONE_BY_NINE
            : null;
    }

    /// A weapon counts when it is found for the first time in any run.
    public static void CheckFoundWeaponsAchievements(InventoryLootItemVO item)
    {
        if (item.itemType == InventoryLootItemVO.ITEM_TYPE.SHOOTING_WEAPON)
            CountFirstTime(GameData.persistentAchData.foundShootingWeapons, item.id, SteamAchievementsManager.Stat_FoundShooting);
        else if (item.itemType == InventoryLootItemVO.ITEM_TYPE.MELEE_WEAPON)
            CountFirstTime(GameData.persistentAchData.foundMeleeWeapons, item.id, SteamAchievementsManager.Stat_FoundMelee);
    }

    /// Raises the statistic once for each id in the player's whole history. The list is one of the persistent achievement data.
    public static void CountFirstTime(List<string> ids, string id, string stat)
    {
        if (ids.Contains(id) || GameData.playingDailyChallenge)
            return;
        ids.Add(id);
        SaveManager.SavePersistentAchData();
        SteamAchievementsManager.Instance.IncreaseStat(stat, 1);
    }
}
