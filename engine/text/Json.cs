using System.Text;

namespace Engine;

/// The text is no JSON, or not that of the record asked for.
public sealed class JsonException(string message) : Exception(message);

/// Plain records as text: their public fields, in the order of declaration. Nothing is left out and null is never written;
/// reading ignores unknown keys, and a missing one leaves its field as a new record has it.
public static class Json
{
    /// Throws JsonException for damaged text.
    public static T Read<T>(string text) where T : class
    {
        var reader = new JsonReader(text);
        try
        {
            var record = JsonShape.Of(typeof(T)).Read(reader) ?? throw reader.Error("no record");
            reader.End();
            return (T)record;
        }
        catch (OverflowException)
        {
            throw reader.Error("a number out of range");
        }
    }

    public static string Write(object record)
    {
        var text = new StringBuilder();
        JsonShape.Of(record.GetType()).Write(text, record);
        return text.ToString();
    }
}
