namespace Drossen.Workbench;

/// What was measured, each beside what it must reach.
internal sealed class Figures
{
    internal bool AreReached { get; private set; } = true;

    internal void AtMost(double bound, string unit, string name, double value) => Tell(name, value, unit, "at most", bound, value <= bound);

    internal void AtLeast(double bound, string unit, string name, double value) => Tell(name, value, unit, "at least", bound, value >= bound);

    private void Tell(string name, double value, string unit, string side, double bound, bool isReached)
    {
        AreReached &= isReached;
        Console.WriteLine(FormattableString.Invariant($"{name,-46}{value,8:0.##} {unit,-6}{side,8} {bound,4}{(isReached ? "" : "   MISSED")}"));
    }
}
