namespace Drossen.Content;

/// <summary>The letters that maps may use, and what stands where they do.</summary>
internal sealed class Letters
{
    private readonly Dictionary<char, Meaning[]> _all = [];

    internal Letters(Letters? common)
    {
        if (common != null)
            _all = new(common._all);
    }

    internal Meaning[] this[char letter] => _all.GetValueOrDefault(letter) ?? [];

    internal bool Knows(char letter) => _all.ContainsKey(letter);

    /// <summary>Reads a line that gives a letter a meaning: `c Crate` replaces the old one, `c none` removes it, `also c Crate` adds another, `c yaw=90` changes options. False for other lines.</summary>
    internal bool Read(TextLine line, string[]? map = null)
    {
        line.Start();
        bool isMore = line.First == "also";
        string word = isMore ? line.Word("the letter") : line.First;
        if (word.Length != 1 || !char.IsLetterOrDigit(word[0]))
            return false;
        char letter = word[0];
        if (map?.Any(row => row.Contains(letter)) == false)
            throw line.Wrong($"{letter} stands nowhere on the map");
        var old = this[letter];
        if (isMore)
            old = [.. old, new(letter, line, null, isMore: true)];
        else if (line.Next == "none")
            old = [];
        else if (Meaning.Names(line.Next) || old.Length == 0)
            old = [new(letter, line, null)];
        else
            old = Array.ConvertAll(old, meaning =>
            {
                line.Start();
                return new Meaning(letter, line, meaning);
            });
        _all[letter] = old;
        return true;
    }
}
