namespace Drossen;

/// <summary>The last days of the daily challenge, the latest first.</summary>
public sealed class DailyDaysDataVO
{
    public List<DailyDayVO> days = [];
    public int best;                        // of all days, also those that are no longer listed
}

public sealed class DailyDayVO
{
    public int key;
    public DateVO date = new();
    public int score;
}
