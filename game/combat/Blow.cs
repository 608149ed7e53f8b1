namespace Drossen;

/// <summary>What hurts somebody: a shot, a bite, a machine, a blast.</summary>
/// <param name="From">Where it comes from: the victim is thrown, and falls, away from there. For damage from within (radiation, bleeding) the victim's own position.</param>
/// <param name="Force">How hard a victim that survives is pushed.</param>
/// <param name="IsForced">Hurts even through a shield, and even a victim that is not vulnerable yet.</param>
/// <param name="IsHard">The attack was announced and could have been avoided: on medium difficulty it is reduced less than other damage.</param>
/// <param name="CountsForAccuracy">Counts as a hit in the accuracy that is shown after the level.</param>
/// <param name="By">The enemy that dealt it, or an object of his; none for machines.</param>
/// <param name="Cause">The cause of death to show where no enemy dealt the blow, in the player's language.</param>
public readonly record struct Blow(
    int Damage, Vector3 From, float Force = 0, BlowKind Kind = BlowKind.Plain,
    bool IsForced = false, bool CountsForAccuracy = false, bool IsHard = false, SceneObject? By = null, string? Cause = null)
{
    /// <summary>The direction from its source to the victim along the ground, of length 1; zero where the two are in the same place.</summary>
    public Vector3 Away(Vector3 victim) => Misc.Normalize((victim - From) with { Y = 0 });

    /// <summary>The blow that a blast deals at a distance: full damage at its centre, none at its radius.</summary>
    public Blow Fade(Vector3 place, float radius) =>
        this with { Damage = (int)(Math.Max((radius - Vector3.Distance(From, place)) / radius, 0) * Damage) };
}
