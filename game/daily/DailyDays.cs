namespace Drossen;

/// <summary>The best score of each of the player's last days. Where there is no storefront nobody else's can be beaten.</summary>
internal static class DailyDays
{
    private const string FILE = "dlydays.json";
    private const int MOST = 10;

    internal static void Keep(int score)
    {
        var record = Read();
        if (record.days.Find(day => day.key == DailyChallengeData.Day) is not { } today)
            record.days.Insert(0, today = new() { key = DailyChallengeData.Day, date = Misc.DateToDateVO(DateTime.Now) });
        today.score = Math.Max(today.score, score);
        record.best = Math.Max(record.best, score);
        if (record.days.Count > MOST)
            record.days.RemoveAt(MOST);
        SavedFiles.Write(FILE, record);
    }

    /// <summary>A table with today's on top, also before the first try.</summary>
    internal static string List()
    {
        var (texts, record) = (GameData.Locale, Read());
        int today = record.days.Find(day => day.key == DailyChallengeData.Day)?.score ?? 0;
        return string.Join('\n',
        [
            texts.dailyChallengeOwnDays.ToUpperInvariant() + ":", $"{texts.dailyChallengeToday}: {today}",
            .. record.days.Where(day => day.key != DailyChallengeData.Day).Select(day => $"{Misc.ToExtendedDate(SaveManager.ReadDate(day.date), useMonthName: true)}: {day.score}"),
            "", $"{texts.dailyChallengeBest}: {record.best}",
        ]);
    }

    private static DailyDaysDataVO Read() => SavedFiles.Read<DailyDaysDataVO>(FILE, nameof(DailyDays)) ?? new();
}
