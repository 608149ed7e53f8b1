namespace Drossen;

/// What the next volunteer is told of the last one.
internal static class Obituary
{
    private static SceneObject? _attacker;
    private static string _cause = "";
    private static long _frame;

    /// Of whoever died last.
    internal static string Text { get; private set; } = "";

    /// Called just before somebody hurts the volunteer. What names nobody is an accident.
    internal static void Blame(SceneObject attacker) => (_attacker, _cause, _frame) = (attacker, "", Time.Frame);
    internal static void Blame(string cause) => (_attacker, _cause, _frame) = (null, cause, Time.Frame);

    internal static void Write(EmployeeDataVO dead, int cash) => Text = GameData.locale.obituary
        .Replace("[VOLUNTEER]", $"{dead.firstName} {dead.lastName}").Replace("[CAUSE]", FindCause()).Replace("[CASH]", cash.ToString());

    /// Asked in the frame of the death.
    internal static string FindCause() => IsKnown && _cause != "" ? _cause
        : FindEnemy() == null ? GameData.locale.deathByAccident
        : FindKiller()?.name ?? GameData.locale.deathByUnlisted;

    /// None where no enemy did it, or none that the compendium knows.
    internal static CompendiumItemVO? FindKiller() => FindEnemy() is { } enemy ? GameData.compendiumData.items.Find(entry => entry.id == enemy._compendiumId) : null;

    /// A boss strikes with much that isn't his body.
    private static AbstractEnemy? FindEnemy() => IsKnown && _cause != "" ? null
        : (IsKnown && IsAlive(_attacker) ? _attacker.GetAbove<AbstractEnemy>() : null) ?? Scenes.All<AbstractBoss>().Find(boss => boss is { activated: true, dead: false });

    private static bool IsKnown => _frame == Time.Frame;
}
