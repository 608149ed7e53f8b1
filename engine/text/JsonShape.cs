/*
 * Converts values to and from JSON through one shape per type, built by reflection and kept for
 * later calls. Of returns a Scalar for single values, a Sequence for arrays and lists, or a Record
 * for what has fields. The latter two hand each item or field to the shape of its declared type,
 * so the work recurses along the types. Null from Read means that null stood in the text: a record
 * then leaves the field as constructed, a list throws.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Text;

namespace Engine;

/// How values of one type are read and written. None is written as the type's zero value: 0, false, "", [] or a record of such.
internal abstract class JsonShape
{
    /// <summary>
    /// Shared by all threads; a shape keeps nothing of a single reading or writing.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, JsonShape> _shapes = new();

    public abstract object? Read(JsonReader reader);
    public abstract void Write(StringBuilder text, object? value);

    public static JsonShape Of(Type type) => _shapes.GetOrAdd(type, Make);

    /// <summary>
    /// An enum has the type code of its underlying number and so passes the upper cases. It must
    /// come before the last, because Convert.ChangeType cannot turn a long into an enum. The last
    /// throws OverflowException for a number that does not fit, such as 300 for a byte.
    /// </summary>
    private static JsonShape Make(Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.String => new Scalar(reader => reader.String(), (text, value) => Quote(text, (string?)value ?? "")),
        TypeCode.Boolean => new Scalar(reader => reader.Bool(), (text, value) => text.Append(value is true ? "true" : "false")),
        TypeCode.Single => new Scalar(reader => reader.Single(), (text, value) => Number(text, value is float number && float.IsFinite(number) ? number : 0)),
        TypeCode.Double => new Scalar(reader => reader.Double(), (text, value) => Number(text, value is double number && double.IsFinite(number) ? number : 0)),
        TypeCode.Object when type.IsArray || typeof(IList).IsAssignableFrom(type) => new Sequence(type),
        TypeCode.Object => new Record(type),
        _ when type.IsEnum => new Scalar(reader => Enum.ToObject(type, reader.Integer()), (text, value) => text.Append(Convert.ToInt64(value))),
        _ => new Scalar(reader => Convert.ChangeType(reader.Integer(), type, CultureInfo.InvariantCulture), (text, value) => Number(text, value ?? 0)),
    };

    /// <summary>
    /// The invariant culture keeps the decimal sign a point, whatever the system's language.
    /// </summary>
    private static void Number(StringBuilder text, object number) => text.Append(CultureInfo.InvariantCulture, $"{number}");

    private static void Quote(StringBuilder text, string value)
    {
        text.Append('"');
        foreach (char c in value)
            switch (c)
            {
                case '"': text.Append("\\\""); break;
                case '\\': text.Append("\\\\"); break;
                case '\n': text.Append("\\n"); break;
                case '\r': text.Append("\\r"); break;
                case '\t': text.Append("\\t"); break;
                case < ' ': text.Append(CultureInfo.InvariantCulture, $"\\u{(int)c:x4}"); break;
                default: text.Append(c); break;
            }
        text.Append('"');
    }

    private sealed class Scalar(Func<JsonReader, object> read, Action<StringBuilder, object?> write) : JsonShape
    {
        /// <summary>
        /// Null is handled here, so the read functions never meet it; the write functions do get
        /// null.
        /// </summary>
        public override object? Read(JsonReader reader) => reader.TakeNull() ? null : read(reader);
        public override void Write(StringBuilder text, object? value) => write(text, value);
    }

    private sealed class Sequence(Type type) : JsonShape
    {
        private readonly Type _itemType = type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];
        /// <summary>
        /// Looked up at first use: GetOrAdd stores a shape only after Make returns, so a lookup in
        /// the constructor would never end for a type that holds a list of itself.
        /// </summary>
        private JsonShape Shape => field ??= Of(_itemType);

        public override object? Read(JsonReader reader)
        {
            if (reader.TakeNull())
                return null;
            // The count is unknown before the end, so an array's items gather in a List first.
            var items = (IList)Activator.CreateInstance(type.IsArray ? typeof(List<>).MakeGenericType(_itemType) : type)!;
            reader.Array(() => items.Add(Shape.Read(reader) ?? throw reader.Error("null in a list")));
            if (!type.IsArray)
                return items;
            var array = Array.CreateInstance(_itemType, items.Count);
            items.CopyTo(array, 0);
            return array;
        }

        public override void Write(StringBuilder text, object? value)
        {
            text.Append('[');
            if (value is IList items)
                for (int i = 0; i < items.Count; i++)
                {
                    if (i > 0)
                        text.Append(',');
                    Shape.Write(text, items[i]);
                }
            text.Append(']');
        }
    }

    private sealed class Record : JsonShape
    {
        private readonly Type _type;
        private readonly Field[] _fields;
        private readonly Dictionary<string, Field> _byKey;

        public Record(Type type)
        {
            _type = type;
            // GetFields promises no order. Depth puts the fields of base classes first, and the
            // metadata token follows the declaration within a class.
            _fields = [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public)
                .OrderBy(field => Depth(field.DeclaringType!)).ThenBy(field => field.MetadataToken)
                .Select(field => new Field(field))];
            _byKey = _fields.ToDictionary(field => field.Key);
        }

        /// <summary>
        /// 0 for object, 1 for a class derived straight from it, 2 for the next.
        /// </summary>
        private static int Depth(Type type) => type.BaseType == null ? 0 : 1 + Depth(type.BaseType);

        public override object? Read(JsonReader reader)
        {
            if (reader.TakeNull())
                return null;
            // A struct stays in this box, so SetValue fills it in place. A class needs a public
            // parameterless constructor.
            object record = Activator.CreateInstance(_type)!;
            reader.Object(key =>
            {
                // Even an unknown value must be consumed, or the reader would meet it where it
                // looks for a comma.
                if (!_byKey.TryGetValue(key, out var field))
                    reader.Skip();
                else if (field.Shape.Read(reader) is { } value)
                    field.Info.SetValue(record, value);
            });
            return record;
        }

        public override void Write(StringBuilder text, object? value)
        {
            // Opens the object before the first field and separates the later ones; if it is still
            // a brace after the loop, there were no fields and nothing is written yet.
            char before = '{';
            foreach (var field in _fields)
            {
                text.Append(before).Append('"').Append(field.Key).Append("\":");
                field.Shape.Write(text, value == null ? null : field.Info.GetValue(value));
                before = ',';
            }
            text.Append(before == '{' ? "{}" : "}");
        }
    }

    private sealed class Field(FieldInfo info)
    {
        public FieldInfo Info => info;
        /// The runtime's own vectors are written with small letters.
        public string Key { get; } = info.DeclaringType!.Namespace == "System.Numerics" ? info.Name.ToLowerInvariant() : info.Name;
        /// Found late: a record may hold more of its own kind.
        public JsonShape Shape => field ??= Of(info.FieldType);
    }
}
