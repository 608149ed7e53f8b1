using System.Globalization;

namespace Drossen;

/// One row of the options: a list of values, each with a text and an effect. A change is applied and saved at once.
internal sealed record Setting(Func<string> Label, int Count, Func<int> Get, Action<int> Set, Func<int, string> Text)
{
    /// The value is shown but can't be changed, since another setting decides it.
    internal Func<bool> IsFixed { get; init; } = () => false;

    /// Whether the row is shown.
    internal Func<bool> IsListed { get; init; } = () => true;

    /// An example is shown beside the row.
    internal bool HasSample { get; init; }

    internal static Setting Of(string label, Choice<int> choice, int[] values, string[] texts) =>
        new(() => GameData.Locale.Text(label), values.Length, () => Array.IndexOf(values, choice), place => choice.Set(values[place]), place => place < 0 ? "" : GameData.Locale.Text(texts[place]));

    internal static Setting Switch(string label, Choice<int> choice) => Of(label, choice, [0, 1], ["optionsValueOff", "optionsValueOn"]);

    /// From 0 to 1 in tenths.
    internal static Setting Tenths(string label, Choice<float> choice, string format) =>
        new(() => GameData.Locale.Text(label), 11, () => Math.Clamp((int)MathF.Round(choice * 10), 0, 10), place => choice.Set(place / 10f), place => (place / 10f).ToString(format, CultureInfo.InvariantCulture));
}
