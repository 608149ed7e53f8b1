/*
 * Reads JSON values straight from a string, moving one position, _at, forward. The caller asks for
 * the kind it expects; white space before it is skipped, and _at ends just behind the value.
 * Object and Array call back once per element, and the callback must consume exactly one value, or
 * the search for a comma or closing bracket fails. After the outermost value, End checks that
 * nothing follows.
 */
using System.Buffers;
using System.Globalization;
using System.Text;

namespace Engine;

/// Walks through a JSON text from front to back.
internal sealed class JsonReader(string text)
{
    /// <summary>
    /// Objects and lists are read by nested calls, so this bounds the use of the stack: the 101st
    /// open bracket throws.
    /// </summary>
    private const int MAX_DEPTH = 100;
    private static readonly SearchValues<char> _stringStops = SearchValues.Create("\"\\");
    private static readonly SearchValues<char> _wordStops = SearchValues.Create(" \n\r\t,:\"{}[]");
    private int _at = text.StartsWith('\uFEFF') ? 1 : 0;
    private int _depth;

    /// <summary>
    /// Returned, not thrown, so that it fits into throw expressions. _at may already be past the
    /// faulty word.
    /// </summary>
    public JsonException Error(string what) => new($"{what} at character {_at} of {text.Length}");

    public void End()
    {
        if (Next() != '\0')
            throw Error("more than one value");
    }

    /// The next character that is no white space; '\0' at the end.
    private char Next()
    {
        while (_at < text.Length && text[_at] is ' ' or '\n' or '\r' or '\t')
            _at++;
        return _at < text.Length ? text[_at] : '\0';
    }

    private bool Take(char c)
    {
        if (Next() != c)
            return false;
        _at++;
        return true;
    }

    private void Expect(char c)
    {
        if (!Take(c))
            throw Error($"no '{c}'");
    }

    /// <summary>
    /// No other JSON value begins with n, so one character decides; on false the value is still
    /// unread.
    /// </summary>
    public bool TakeNull()
    {
        if (Next() != 'n')
            return false;
        if (!Word().SequenceEqual("null"))
            throw Error("an unknown word");
        return true;
    }

    /// Calls for each key, standing before its value.
    public void Object(Action<string> member) => Items('{', '}', () =>
    {
        string key = String();
        Expect(':');
        member(key);
    });

    public void Array(Action item) => Items('[', ']', item);

    private void Items(char open, char close, Action item)
    {
        Expect(open);
        if (++_depth > MAX_DEPTH)
            throw Error("too deep a nesting");
        if (!Take(close))
        {
            // After a comma an item must follow: in [1,] the callback meets the closing bracket
            // and throws.
            do
                item();
            while (Take(','));
            Expect(close);
        }
        _depth--;
    }

    public string String()
    {
        Expect('"');
        // Stays null for a text without escapes, which is then cut out in one piece.
        StringBuilder? parts = null;
        while (true)
        {
            int length = text.AsSpan(_at).IndexOfAny(_stringStops);
            if (length < 0)
                throw Error("a text without end");
            var part = text.AsSpan(_at, length);
            // Steps over the stop as well, so the character before _at tells a closing quote from
            // a backslash.
            _at += length + 1;
            if (text[_at - 1] == '"')
                return parts == null ? part.ToString() : parts.Append(part).ToString();
            (parts ??= new()).Append(part).Append(Escaped());
        }
    }

    private char Escaped()
    {
        char c = _at < text.Length ? text[_at++] : '\0';
        if (c != 'u')
            return c switch
            {
                '"' or '\\' or '/' => c,
                'n' => '\n',
                't' => '\t',
                'r' => '\r',
                'b' => '\b',
                'f' => '\f',
                _ => throw Error("an unknown escape"),
            };
        // The length is tested first, since slicing past the end would throw another exception. A
        // surrogate pair comes as two escapes, one char each.
        if (_at + 4 > text.Length || !ushort.TryParse(text.AsSpan(_at, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort code))
            throw Error("a broken escape");
        _at += 4;
        return (char)code;
    }

    public bool Bool() => Word() switch
    {
        "true" => true,
        "false" => false,
        _ => throw Error("no true or false"),
    };

    /// A decimal one loses its fraction.
    public long Integer()
    {
        var word = Word();
        // So 2.9 gives 2 and 1e3 gives 1000; beyond the range of long, checked throws
        // OverflowException.
        return long.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long whole) ? whole : checked((long)Decimal(word));
    }

    /// <summary>
    /// 1e39 parses as infinity and is refused.
    /// </summary>
    public float Single() =>
        float.TryParse(Word(), NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number) ? number : throw Error("no number");

    public double Double() => Decimal(Word());

    private double Decimal(ReadOnlySpan<char> word) =>
        double.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) && double.IsFinite(number) ? number : throw Error("no number");

    /// <summary>
    /// Empty if a stop or the end of the text comes next; Next is called just to pass white space.
    /// </summary>
    private ReadOnlySpan<char> Word()
    {
        Next();
        var rest = text.AsSpan(_at);
        int length = rest.IndexOfAny(_wordStops);
        if (length < 0)
            length = rest.Length;
        _at += length;
        return rest[..length];
    }

    public void Skip()
    {
        switch (Next())
        {
            case '{': Object(_ => Skip()); break;
            case '[': Array(Skip); break;
            case '"': String(); break;
            default:
                // The word itself is not examined; an empty one means that no value stands here.
                if (Word().Length == 0)
                    throw Error("no value");
                break;
        }
    }
}
