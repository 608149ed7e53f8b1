namespace Drossen;

/// One thing the player can set: the places of its list, and what each of them does. A change acts and lasts at once.
internal sealed record Setting(Func<string> Label, int Count, Func<int> Get, Action<int> Set, Func<int, string> Text)
{
    /// While something else decides.
    internal Func<bool> IsFixed { get; init; } = () => false;

    /// Beside its row something shows what it does.
    internal bool HasSample { get; init; }

    /// A whole number that is kept as a preference.
    internal static Setting Of(string label, string key, int[] values, string[] texts, Func<int> get, Action<int> set, GameEvent? changed = null) =>
        new(() => GameData.locale.Text(label), values.Length, () => Array.IndexOf(values, get()), place =>
        {
            set(values[place]);
            Preferences.Set(key, values[place]);
            changed?.Dispatch();
        }, place => place < 0 ? "" : GameData.locale.Text(texts[place]));

    internal static Setting Switch(string label, string key, Func<int> get, Action<int> set, GameEvent? changed = null) =>
        Of(label, key, [0, 1], ["optionsValueOff", "optionsValueOn"], get, set, changed);

    /// From 0 to 1 in tenths.
    internal static Setting Tenths(string label, string key, Func<float> get, Action<float> set, string format) =>
        new(() => GameData.locale.Text(label), 11, () => (int)MathF.Round(get() * 10), place =>
        {
            set(place / 10f);
            Preferences.Set(key, place / 10f);
        }, place => (place / 10f).ToString(format, System.Globalization.CultureInfo.InvariantCulture));
}
