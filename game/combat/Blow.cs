namespace Drossen;

/// What hurts somebody: a shot, a bite, a machine, a blast.
/// <param name="From">Its victim is thrown and falls away from there. What comes from within comes from his own place.</param>
/// <param name="Force">The push, for those who survive it.</param>
/// <param name="IsForced">Also through a shield, and on what can't be hurt yet.</param>
/// <param name="IsHard">One saw it coming: medium spares the volunteer less of it.</param>
/// <param name="CountsForAccuracy">In the rating after the level.</param>
/// <param name="By">An enemy, or what belongs to one. Machines hurt by accident.</param>
/// <param name="Cause">Of a death that nobody else dealt, in the player's language.</param>
public readonly record struct Blow(
    int Damage, Vector3 From, float Force = 0, BlowKind Kind = BlowKind.Plain,
    bool IsForced = false, bool CountsForAccuracy = false, bool IsHard = false, SceneObject? By = null, string? Cause = null)
{
    /// Along the ground, of length 1; zero for whoever stands where it comes from.
    public Vector3 Away(Vector3 victim) => Misc.Normalize((victim - From) with { Y = 0 });

    /// What is left of a blast there: all at its centre, nothing at its radius.
    public Blow Fade(Vector3 place, float radius) =>
        this with { Damage = (int)(Math.Max((radius - Vector3.Distance(From, place)) / radius, 0) * Damage) };
}
