using System.Globalization;

namespace Drossen;

/// <summary>One row of the options: a list of values, each with a text and an effect. A change is applied and saved at once.</summary>
internal sealed record Setting(Func<string> Label, int Count, Func<int> Get, Action<int> Set, Func<int, string> Text)
{
    /// <summary>The value is shown but can't be changed, since another setting decides it.</summary>
    internal Func<bool> IsFixed { get; init; } = () => false;

    /// <summary>Whether the row is shown.</summary>
    internal Func<bool> IsListed { get; init; } = () => true;

    /// <summary>An example is shown beside the row.</summary>
    internal bool HasSample { get; init; }

    internal static Setting Of(string label, Choice<int> choice, int[] values, string[] texts) =>
        new(() => GameData.Locale.Text(label), values.Length, () => Array.IndexOf(values, choice), place => choice.Set(values[place]), place => place < 0 ? "" : GameData.Locale.Text(texts[place]));

    internal static Setting Switch(string label, Choice<int> choice) => Of(label, choice, [0, 1], ["optionsValueOff", "optionsValueOn"]);

    /// <summary>From 0 to 1 in tenths.</summary>
    internal static Setting Tenths(string label, Choice<float> choice, string format) =>
        new(() => GameData.Locale.Text(label), 11, () => Math.Clamp((int)MathF.Round(choice * 10), 0, 10), place => choice.Set(place / 10f), place => (place / 10f).ToString(format, CultureInfo.InvariantCulture));
}
