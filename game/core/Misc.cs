namespace Drossen;

/// <summary>Small helpers without a better place: shuffling, dates and heights as text, directions, rounding.</summary>
public static class Misc
{
    public enum ResolutionRatio { SIXTEEN_BY_NINE, SIXTEEN_BY_TEN, TWENTYONE_BY_NINE }

    private const string RANDOM_CHARS = "abcdefghijlmopqrstuvwxyz__??";

    /// <summary>Makes one random draw for each element, even for the last one: seeded daily challenges depend on the number of draws.</summary>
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

    /// <summary>Chinese and Japanese begin with the year.</summary>
    public static string ToExtendedDate(DateTime date, bool useMonthName)
    {
        string month = useMonthName ? GameData.Locale.monthNames[date.Month - 1] : date.Month.ToString();
        return (GameData.Language, useMonthName) switch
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

    public static string ReadableGender(string genderLetter) => genderLetter == "f" ? GameData.Locale.female : GameData.Locale.male;

    /// <summary>Above 0, up to 360; an angle below -360 stays negative.</summary>
    public static float PositiveAngle(float angle)
    {
        if (angle > 360)
            angle %= 360;
        return angle <= 0 ? angle + 360 : angle;
    }

    /// <summary>Of length 1, or zero where there is no direction.</summary>
    public static Vector3 Normalize(Vector3 v) => v.LengthSquared() > 1e-10f ? Vector3.Normalize(v) : Vector3.Zero;

    public static Vector3 Direction(Vector3 from, Vector3 to) => Normalize(to - from);

    /// <summary>The direction of one of `count` points on a circle. The first one is along x.</summary>
    public static Vector3 Around(int index, int count) => Angle.Direction(90 - 360f * index / count);

    /// <summary>Throws a ring of debris along the floor.</summary>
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

    /// <summary>Rounds up, but ignores the rounding errors of floats: 1.2 x 100 is 120, not 121.</summary>
    public static int Ceiling(float value) => (int)MathF.Ceiling(value - 0.0005f);

    public static float NthRoot(float radicand, float index) => (float)Math.Pow(radicand, 1.0 / index);

    /// <summary>Centimetres as feet and inches: 178 gives 5'10".</summary>
    public static string HeightInFeet(float height)
    {
        int inches = (int)MathF.Floor(height / 2.54f);
        return $"{inches / 12}'{inches % 12}\"";
    }

    public static string ReadableHeight(float height) => $"{height / 100:#.##}m / {HeightInFeet(height)}";

    /// <summary>Random characters in place of a text that is still locked, of the same length.</summary>
    public static string Encrypt(string content)
    {
        int length = content.Length > 4 ? content.Length : Rng.Range(3, 10);
        return string.Create(length, 0, static (text, _) =>
        {
            for (int i = 0; i < text.Length; i++)
                text[i] = RANDOM_CHARS[Rng.Range(0, RANDOM_CHARS.Length)];
        });
    }

    /// <summary>The nearest usual ratio of the screen; anything unusual counts as 16:9.</summary>
    public static ResolutionRatio GetResolutionRatio() => RatioOf(Display.Width, Display.Height) ?? ResolutionRatio.SIXTEEN_BY_NINE;

    internal static ResolutionRatio? RatioOf(int width, int height)
    {
        float ratio = (float)width / height;
        return Tolerance(ratio, 16f / 9, 0.1f) ? ResolutionRatio.SIXTEEN_BY_NINE
            : Tolerance(ratio, 16f / 10, 0.1f) ? ResolutionRatio.SIXTEEN_BY_TEN
            : Tolerance(ratio, 21f / 9, 0.1f) ? ResolutionRatio.TWENTYONE_BY_NINE
            : null;
    }
}
