using System.Buffers.Text;
using System.Text;
using System.Text.Json;

namespace Drossen;

/// <summary>Each record of the player lies in a file of its own, as the base64 of its JSON. Plain JSON is read too.</summary>
internal static class SavedFiles
{
    /// <summary>Does nothing during a daily challenge, except for unlocked items.</summary>
    public static void Write(string file, object record)
    {
        if (!GameData.PlayingDailyChallenge || file == SaveManager.UNLOCKED_ITEMS_FILE)
            DataFolder.Write(file, Convert.ToBase64String(Encoding.UTF8.GetBytes(Json.Write(record))));
    }

    /// <summary>Returns none if the file is missing or damaged. A damaged one is kept under another name.</summary>
    public static T? Read<T>(string file, string loader) where T : class
    {
        if (DataFolder.Read(file) is not { } text)
            return null;
        try
        {
            return Parse<T>(text);
        }
        catch (JsonException e)
        {
            Log.Warn($"{loader} CORRUPTED JSON. {e.Message}... recreating it");
            DataFolder.SetAside(file);
            return null;
        }
    }

    public static T Parse<T>(string text) where T : class =>
        Json.Read<T>(IsBase64Encoded(text) ? Encoding.UTF8.GetString(Convert.FromBase64String(text)) : text);

    public static bool IsBase64Encoded(string text) => Base64.IsValid(text) && (text.Length - text.Count(c => c == ' ')) % 4 == 0;
}
