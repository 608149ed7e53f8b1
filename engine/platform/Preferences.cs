/*
 * Keeps settings as text in a dictionary, backed by one JSON file in DataFolder. Getters and
 * setters go through Values, which loads the file on first use or when the folder has changed. Set
 * marks a change, and Save writes the whole dictionary only if there is one.
 */
using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>Small settings that last. What has changed is written at the end of the frame.</summary>
public static class Preferences
{
    private const string FILE = "preferences.json";
    private static readonly Dictionary<string, string> _values = [];
    /// <summary>
    /// The folder that the values were read from; null before the first use.
    /// </summary>
    private static string? _folder;
    private static bool _changed;

    private sealed class Stored
    {
        public List<Entry> entries = [];
    }

    private sealed class Entry
    {
        public string key = "", value = "";
    }

    public static bool Has(string key) => Values.ContainsKey(key);

    public static string GetString(string key, string missing = "") => Values.GetValueOrDefault(key, missing);

    /// <summary>
    /// A missing key and text that is no whole number, such as "1.5", both give the fallback.
    /// </summary>
    public static int GetInt(string key, int missing = 0) =>
        int.TryParse(GetString(key), CultureInfo.InvariantCulture, out int value) ? value : missing;

    /// <summary>
    /// NaN and infinity count as missing, so callers get a finite number unless their own fallback
    /// is not.
    /// </summary>
    public static float GetFloat(string key, float missing = 0) =>
        float.TryParse(GetString(key), CultureInfo.InvariantCulture, out float value) && float.IsFinite(value) ? value : missing;

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Set(string key, float value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, string value)
    {
        // Going through Values loads the file first; otherwise a later load would clear the new
        // value.
        if (Values.TryGetValue(key, out string? old) && old == value)
            return;
        _values[key] = value;
        _changed = true;
    }

    public static void Save()
    {
        if (!_changed)
            return;
        _changed = false;
        DataFolder.Write(FILE, Json.Write(new Stored { entries = [.. _values.Select(pair => new Entry { key = pair.Key, value = pair.Value })] }));
    }

    /// <summary>Read when first asked for, and anew in another folder.</summary>
    private static Dictionary<string, string> Values
    {
        get
        {
            if (_folder == DataFolder.Path)
                return _values;
            // Noted before reading, so a missing or unreadable file is not tried again at every
            // access.
            _folder = DataFolder.Path;
            _values.Clear();
            _changed = false;
            if (DataFolder.Read(FILE) is { } text)
                Load(text);
            return _values;
        }
    }

    private static void Load(string text)
    {
        try
        {
            // If a key occurs twice, the later entry wins.
            foreach (var entry in Json.Read<Stored>(text).entries)
                _values[entry.key] = entry.value;
        }
        catch (JsonException e)
        {
            Log.Warn($"The preferences are damaged and start anew: {e.Message}");
            // Moved away so that the next Save does not replace it.
            DataFolder.SetAside(FILE);
        }
    }
}
