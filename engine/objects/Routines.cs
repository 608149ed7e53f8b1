/*
 * Runs the routines of all components. Start runs one to its first wait, Resume moves on those
 * whose wait is over in the given phase, and Sweep drops the ended ones. Ending only marks a
 * routine, so the list keeps its places while it is walked.
 */
namespace Engine;

/// <summary>All running routines, in the order they were started.</summary>
internal static class Routines
{
    private static readonly List<Routine> _all = [];

    internal static Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        if (owner.IsDestroyed || !owner.Object.IsActive)
            return Routine.None;
        var routine = new Routine(owner, steps);
        owner.Object.RoutineCount++;
        _all.Add(routine);
        routine.Advance();
        return routine;
    }

    /// <summary>Those started meanwhile have just run up to a wait of their own.</summary>
    internal static void Resume(Routine.Phase phase)
    {
        // Counted beforehand, so that routines added during this pass are left for a later one.
        int count = _all.Count;
        for (int i = 0; i < count; i++)
        {
            var routine = _all[i];
            if (!routine.HasEnded && routine.IsDue(phase))
                routine.Advance();
        }
    }

    internal static void Sweep()
    {
        // Closes gaps in place and keeps the order: of A, ended B and C, C moves to place 1 and
        // the last place is cut off.
        int kept = 0;
        for (int i = 0; i < _all.Count; i++)
        {
            var routine = _all[i];
            if (routine.HasEnded)
                routine.Owner.Object.RoutineCount--;
            else
                _all[kept++] = routine;
        }
        _all.RemoveRange(kept, _all.Count - kept);
    }

    internal static void EndAll(Component owner)
    {
        if (owner.Object.RoutineCount == 0)
            return;
        foreach (var routine in _all)
            if (routine.Owner == owner)
                routine.End();
    }

    internal static void EndAll(SceneObject o)
    {
        if (o.RoutineCount == 0)
            return;
        foreach (var routine in _all)
            if (routine.Owner.Object == o)
                routine.End();
    }

    internal static void Reset() => _all.Clear();
}
