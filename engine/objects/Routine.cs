namespace Engine;

/// <summary>A running iterator of a component.</summary>
public sealed class Routine
{
    internal static readonly Routine None = new(null!, null!) { HasEnded = true };

    private IEnumerator<Wait> _steps;
    /// <summary>Those that wait for the end of `_steps`, the innermost on top.</summary>
    private Stack<IEnumerator<Wait>>? _outer;
    internal readonly Component Owner;
    private Wait _wait;
    private double _due;
    private long _began;

    internal Routine(Component owner, IEnumerator<Wait> steps) => (Owner, _steps) = (owner, steps);

    public bool HasEnded { get; private set; }

    /// <summary>A routine that stops itself still runs on to its next wait.</summary>
    internal void End() => HasEnded = true;

    internal void Advance()
    {
        try
        {
            if (!Step())
            {
                HasEnded = true;
                return;
            }
        }
        catch (Exception e)
        {
            HasEnded = true;
            Log.Error($"{Owner.GetType().Name}: {e}");
            return;
        }
        _wait = _steps.Current;
        _began = Time.Frame;
        _due = _wait.Until switch
        {
            Wait.Kind.Game => Time.Now + _wait.Time,
            Wait.Kind.Real => Time.RealNow + _wait.Time,
            _ => 0,
        };
    }

    /// <summary>To the next real wait; false where there is none.</summary>
    private bool Step()
    {
        while (true)
            if (!_steps.MoveNext())
            {
                if (_outer is not { Count: > 0 })
                    return false;
                _steps = _outer.Pop();
            }
            else if (_steps.Current.Steps is { } inner)
            {
                (_outer ??= []).Push(_steps);
                _steps = inner;
            }
            else
                return true;
    }

    /// <summary>Whether the wait is over at this point of the frame.</summary>
    internal bool IsDue(Phase phase)
    {
        const double Grain = 1e-5;      // sums of frame times fall short of round numbers by less than this
        return _wait.Until switch
        {
            Wait.Kind.Frame => phase == Phase.Frame && Time.Frame > _began,
            Wait.Kind.Game => phase == Phase.Frame && Time.Frame > _began && Time.Now + Grain >= _due,
            Wait.Kind.Real => phase == Phase.Frame && Time.Frame > _began && Time.RealNow + Grain >= _due,
            Wait.Kind.EndOfFrame => phase == Phase.EndOfFrame,
            _ => phase == Phase.Physics,
        };
    }

    internal enum Phase { Physics, Frame, EndOfFrame }
}
