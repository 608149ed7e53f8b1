/*
 * Prints measurements beside their bounds and remembers whether all told so far were reached.
 * Figures with a place are held back in _worst until TellWorst, so they affect AreReached only
 * after that call.
 */
namespace Drossen.Workbench;

/// <summary>What was measured, each beside what it must reach.</summary>
internal sealed class Figures
{
    private readonly Dictionary<string, (double Bound, string Unit, double Value, string At)> _worst = [];

    internal bool AreReached { get; private set; } = true;

    internal void AtMost(double bound, string unit, string name, double value) => Tell(name, value, unit, "at most", bound, value <= bound);

    internal void AtLeast(double bound, string unit, string name, double value) => Tell(name, value, unit, "at least", bound, value >= bound);

    /// <summary>One of several that must all reach it.</summary>
    internal void AtMost(double bound, string unit, string name, double value, string at)
    {
        // Larger is worse, as these bounds are upper ones: 1.4 and then 1.9 keeps 1.9 with its
        // place; a tie keeps the earlier place.
        if (!_worst.TryGetValue(name, out var worst) || value > worst.Value)
            _worst[name] = (bound, unit, value, at);
    }

    internal void TellWorst()
    {
        foreach (var (name, worst) in _worst)
            AtMost(worst.Bound, worst.Unit, $"{name} ({worst.At})", worst.Value);
        _worst.Clear();
    }

    private void Tell(string name, double value, string unit, string side, double bound, bool isReached)
    {
        // One miss leaves it false for good, whatever is reached later.
        AreReached &= isReached;
        Console.WriteLine(FormattableString.Invariant($"{name,-58}{value,8:0.##} {unit,-6}{side,8} {bound,4}{(isReached ? "" : "   MISSED")}"));
    }
}
