namespace Drossen.Content;

/// The letters that maps may use, and what stands where they do.
internal sealed class Signs
{
    private readonly Dictionary<char, Sign[]> _all = [];

    internal Signs(Signs? common)
    {
        if (common != null)
            _all = new(common._all);
    }

    internal Sign[] this[char letter] => _all.GetValueOrDefault(letter) ?? [];

    internal bool Knows(char letter) => _all.ContainsKey(letter);

    /// `c Crate` takes the place of what the letter stood for, `c none` leaves the floor bare, `also c Crate` comes to it, `c yaw=90` changes it.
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
        else if (Sign.Names(line.Next) || old.Length == 0)
            old = [new(letter, line, null)];
        else
            old = Array.ConvertAll(old, sign =>
            {
                line.Start();
                return new Sign(letter, line, sign);
            });
        _all[letter] = old;
        return true;
    }
}
