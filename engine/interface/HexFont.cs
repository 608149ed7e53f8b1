/*
 * Loads the whole font text once and notes only where each character's hex lies in it, so Find
 * parses a new Glyph at each call.
 */
using System.Globalization;
using System.IO.Compression;

namespace Engine;

/// <summary>Characters from a text file, one a line: its code, a colon, its rows in hex.</summary>
internal sealed class HexFont
{
    private readonly string _text;
    private readonly Dictionary<char, Range> _rows = [];

    internal HexFont(string path)
    {
        using Stream file = File.OpenRead(path);
        using var reader = new StreamReader(path.EndsWith(".gz") ? new GZipStream(file, CompressionMode.Decompress) : file);
        _text = reader.ReadToEnd();
        for (int start = 0, end; start < _text.Length; start = end + 1)
        {
            end = _text.IndexOf('\n', start);
            if (end < 0)
                end = _text.Length;
            // In "0041:00FF" the code takes four places and the colon one, so 'A' gets the range
            // from 5 on; a code listed twice keeps its last line.
            _rows[(char)int.Parse(_text.AsSpan(start, 4), NumberStyles.HexNumber)] = (start + 5)..end;
        }
    }

    internal Glyph? Find(char c) => _rows.TryGetValue(c, out var rows) ? Glyph.Parse(_text.AsSpan()[rows].TrimEnd('\r')) : null;
}
