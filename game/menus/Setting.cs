using System.Globalization;

namespace Drossen;

/// One thing the player can set: the places of its list, and what each of them does. A change acts and lasts at once.
internal sealed record Setting(Func<string> Label, int Count, Func<int> Get, Action<int> Set, Func<int, string> Text)
{
    /// While something else decides.
    internal Func<bool> IsFixed { get; init; } = () => false;

    /// Elsewhere there is nothing to choose.
    internal Func<bool> IsListed { get; init; } = () => true;

    /// Beside its row something shows what it does.
    internal bool HasSample { get; init; }

    internal static Setting Of(string label, Choice<int> choice, int[] values, string[] texts) =>
        new(() => GameData.locale.Text(label), values.Length, () => Array.IndexOf(values, choice), place => choice.Set(values[place]), place => place < 0 ? "" : GameData.locale.Text(texts[place]));

    internal static Setting Switch(string label, Choice<int> choice) => Of(label, choice, [0, 1], ["optionsValueOff", "optionsValueOn"]);

    /// From 0 to 1 in tenths.
    internal static Setting Tenths(string label, Choice<float> choice, string format) =>
        new(() => GameData.locale.Text(label), 11, () => Math.Clamp((int)MathF.Round(choice * 10), 0, 10), place => choice.Set(place / 10f), place => (place / 10f).ToString(format, CultureInfo.InvariantCulture));
}
