namespace Drossen.Workbench;

/// <summary>What `play` and `live` can do, one at a time.</summary>
/// <param name="Use">What follows the word, as `KEY SECONDS [TIMES]`: what stands in brackets may be left out.</param>
internal sealed record Step(string Word, string Use, string Does, Action<string[]> Act)
{
    /// <param name="own">Of the command, beside those that all have.</param>
    internal static void Follow(string steps, params Step[] own)
    {
        foreach (string step in steps.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            string[] words = step.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var known = own.Concat(Steps.All).FirstOrDefault(known => known.Word == words[0]) ?? throw new ArgumentException($"There is no step {words[0]}.");
            known.Take(words[1..]);
        }
    }

    /// <summary>A line for each.</summary>
    internal static string List(params Step[] own) => string.Join('\n', own.Concat(Steps.All).DistinctBy(step => step.Word).Select(step => $"  {step.Word + " " + step.Use,-32} {step.Does}"));

    private void Take(string[] words)
    {
        if (words.Length < Use.Split(' ', StringSplitOptions.RemoveEmptyEntries).Count(word => word[0] != '['))
            throw new ArgumentException($"Something is missing: {Word} {Use}.");
        Act(words);
    }
}
