namespace Engine;

/// <summary>Pictures that are written as text below content/pictures, a letter for each dot: `#` is white, `.` is nothing, and a line such as `o = #FFB84D` names another colour.</summary>
internal static class Pictures
{
    internal static Picture? Read(string path)
    {
        string file = Path.Combine(Resources.Root, "content", "pictures", path + ".txt");
        if (!File.Exists(file))
            return null;
        var inks = new Dictionary<char, Color> { ['#'] = Color.White, ['.'] = Color.Clear };
        var rows = new List<string>();
        foreach (string line in File.ReadLines(file))
            if (line.Length > 4 && line[1..4] == " = ")
                inks[line[0]] = Color.Parse(line[4..]);
            else if (line != "")
                rows.Add(line);
        rows.Reverse();
        int width = rows.Max(row => row.Length);
        var dots = rows.SelectMany(row => row.PadRight(width, '.')).SelectMany(letter => BitConverter.GetBytes(inks[letter].ToBytes()));
        return new(width, rows.Count, [.. dots]) { Sharp = true };
    }
}
