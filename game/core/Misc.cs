namespace Drossen;

/// What many subsystems need: shuffling, dates, heights, filler text, and changes to whole trees of objects.
public static class Misc
{
    public enum RESOLUTION_RATIO { SIXTEEN_BY_NINE, SIXTEEN_BY_TEN, TWENTYONE_BY_NINE }

    private const string RANDOM_CHARS = "abcdefghijlmopqrstuvwxyz__??";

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

    public static string ToExtendedDate(DateTime date, bool useMonthName) =>
        $"{date.Day} {(useMonthName ? GameData.locale.monthNames[date.Month - 1] : date.Month)} {date.Year}";

    public static string ToMilitaryTime(DateTime date) => date.ToString("HH:mm:ss");

    /// Whole days are dropped.
    public static string ToMilitaryTime(TimeSpan timeSpan) => timeSpan.ToString(@"hh\:mm\:ss");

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

    public static bool Tolerance(float value0, float value1, float threshold) => MathF.Abs(value0 - value1) <= threshold;

    public static float NthRoot(float radicand, float index) => (float)Math.Pow(radicand, 1.0 / index);

    /// Centimetres as feet and inches: 178 gives "5.10".
    public static string HeightInFeet(float height)
    {
        int inches = (int)MathF.Floor(height / 2.54f);
        return $"{inches / 12}.{inches % 12}";
    }

    public static void ChangeLayer(SceneObject go, int layer) => go.SetLayerBelow(layer);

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
}
