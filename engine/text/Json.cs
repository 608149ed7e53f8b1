/*
 * Converts records to JSON and back by reflection. Reading steps one Utf8JsonReader, passed by
 * reference, through the text: each helper starts on the first token of its value and leaves the
 * reader on the last. Writing walks the fields in the same order through a Utf8JsonWriter. Both
 * ways the declared type of a field or list item decides the form, and the keys come from a cache
 * shared by all calls.
 */
using System.Buffers;
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Plain records as text: their public fields, in the order of declaration. Nothing is left out and null is never written;
/// reading ignores unknown keys, and a missing one leaves its field as a new record has it.
/// </summary>
public static class Json
{
    private static readonly JsonWriterOptions _plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    /// <summary>
    /// Saves repeating the reflection; the ordered dictionary finds a field by key for reading and
    /// keeps the order for writing.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, OrderedDictionary<string, FieldInfo>> _fields = new();

    /// <summary>Throws JsonException for damaged text.</summary>
    public static T Read<T>(string text) where T : class
    {
        // Utf8JsonReader refuses a byte order mark; the byte in the message below counts without
        // it.
        var json = new Utf8JsonReader(Encoding.UTF8.GetBytes(text.TrimStart('\uFEFF')));
        // The reader's getters throw InvalidOperationException for a token of the wrong kind, such
        // as text where a number belongs. This reaches the caller as JsonException, as malformed
        // text does.
        try
        {
            json.Read();
            object record = Read(ref json, typeof(T)) ?? throw new FormatException("There is no record.");
            json.Read();                                    // throws if more follows
            return (T)record;
        }
        catch (Exception e) when (e is InvalidOperationException or FormatException or OverflowException)
        {
            throw new JsonException($"{e.Message} At byte {json.TokenStartIndex}.", e);     // well written, but no such record
        }
    }

    /// <summary>The value at which the reader stands; none for null.</summary>
    private static object? Read(ref Utf8JsonReader json, Type type) => Type.GetTypeCode(type) switch
    {
        _ when json.TokenType == JsonTokenType.Null => null,
        TypeCode.String => json.GetString(),
        TypeCode.Boolean => json.GetBoolean(),
        TypeCode.Single => json.GetSingle() is var number && float.IsFinite(number) ? number : throw new OverflowException(),
        TypeCode.Double => json.GetDouble() is var number && double.IsFinite(number) ? number : throw new OverflowException(),
        TypeCode.Object when type.IsAssignableTo(typeof(IList)) => ReadList(ref json, type),
        TypeCode.Object => ReadRecord(ref json, type),
        _ when type.IsEnum => Enum.ToObject(type, ReadWhole(ref json)),
        _ => Convert.ChangeType(ReadWhole(ref json), type),
    };

    /// <summary>A decimal number loses its fraction.</summary>
    private static long ReadWhole(ref Utf8JsonReader json) => json.TryGetInt64(out long whole) ? whole : checked((long)json.GetDouble());

    private static object ReadList(ref Utf8JsonReader json, Type type)
    {
        Expect(JsonTokenType.StartArray, json);
        var itemType = ItemType(type);
        // An array's length is unknown until its end, so its items gather in an ArrayList, which
        // ToArray turns into the typed array.
        var items = type.IsArray ? new ArrayList() : (IList)Activator.CreateInstance(type)!;
        while (json.Read() && json.TokenType != JsonTokenType.EndArray)
            items.Add(Read(ref json, itemType) ?? throw new FormatException("There is null in a list."));
        return items is ArrayList array ? array.ToArray(itemType) : items;
    }

    private static object ReadRecord(ref Utf8JsonReader json, Type type)
    {
        Expect(JsonTokenType.StartObject, json);
        var fields = Fields(type);
        // Held as object even for a struct such as Vector3, so that SetValue changes this very box
        // and not a copy.
        object record = Activator.CreateInstance(type)!;
        // The inner Read stops on the last token of a value, so this step reaches the next key or
        // the closing brace. Of a repeated key the later value stays, unless it is null.
        while (json.Read() && json.TokenType != JsonTokenType.EndObject)
        {
            var field = fields.GetValueOrDefault(json.GetString()!);
            json.Read();
            if (field == null)
                json.Skip();
            else if (Read(ref json, field.FieldType) is { } value)
                field.SetValue(record, value);
        }
        return record;
    }

    private static void Expect(JsonTokenType token, in Utf8JsonReader json)
    {
        if (json.TokenType != token)
            throw new FormatException($"There is {json.TokenType} instead of {token}.");
    }

    public static string Write(object record)
    {
        var text = new ArrayBufferWriter<byte>();
        // The writer must be disposed before the text is taken, as that flushes what it still
        // holds.
        using (var json = new Utf8JsonWriter(text, _plain))
            Write(json, record.GetType(), record);
        return Encoding.UTF8.GetString(text.WrittenSpan);
    }

    /// <summary>None is written as the type's zero value: 0, false, "", [] or a record of such.</summary>
    private static void Write(Utf8JsonWriter json, Type type, object? value)
    {
        // An enum has the type code of its underlying number, so it reaches the default branch,
        // where null becomes 0.
        switch (Type.GetTypeCode(type))
        {
            case TypeCode.String:
                json.WriteStringValue((string?)value ?? "");
                break;
            case TypeCode.Boolean:
                json.WriteBooleanValue(value is true);
                break;
            case TypeCode.Single:
                // NaN and infinity become 0 too, since the writer throws on them.
                json.WriteNumberValue(value is float number && float.IsFinite(number) ? number : 0);
                break;
            case TypeCode.Double:
                json.WriteNumberValue(value is double real && double.IsFinite(real) ? real : 0);
                break;
            case TypeCode.Object when type.IsAssignableTo(typeof(IList)):
                json.WriteStartArray();
                foreach (object? item in (IList?)value ?? Array.Empty<object>())
                    Write(json, ItemType(type), item);
                json.WriteEndArray();
                break;
            case TypeCode.Object:
                json.WriteStartObject();
                foreach (var (key, field) in Fields(type))
                {
                    json.WritePropertyName(key);
                    // The declared type counts: an object of a derived class is written without
                    // the fields which that class adds.
                    Write(json, field.FieldType, value == null ? null : field.GetValue(value));
                }
                json.WriteEndObject();
                break;
            default:
                json.WriteNumberValue(Convert.ToInt64(value));
                break;
        }
    }

    /// <summary>
    /// An array knows its element type; any other list must have it as first type argument.
    /// </summary>
    private static Type ItemType(Type list) => list.GetElementType() ?? list.GetGenericArguments()[0];

    /// <summary>By key, those of its ancestors first. The runtime's own vectors are written with small letters.</summary>
    private static OrderedDictionary<string, FieldInfo> Fields(Type type) => _fields.GetOrAdd(type, static type => new(Declared(type)
        .Select(field => KeyValuePair.Create(type.Namespace == "System.Numerics" ? field.Name.ToLowerInvariant() : field.Name, field))));

    /// <summary>
    /// Climbs to the root before adding a type's own fields; DeclaredOnly keeps inherited ones from
    /// coming twice. For B derived from A: A's fields, then B's.
    /// </summary>
    private static IEnumerable<FieldInfo> Declared(Type? type) => type == null ? []
        : Declared(type.BaseType).Concat(type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly));
}
