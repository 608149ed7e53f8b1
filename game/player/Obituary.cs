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

    /// Asked in the frame of the death. A boss strikes with much that isn't his body.
    internal static string FindCause()
    {
        bool isKnown = _frame == Time.Frame;
        if (isKnown && _cause != "")
            return _cause;
        var killer = isKnown && IsAlive(_attacker) ? _attacker.GetAbove<AbstractEnemy>() : null;
        killer ??= Scenes.All<AbstractBoss>().Find(boss => boss is { activated: true, dead: false });
        return killer == null ? GameData.locale.deathByAccident
            : GameData.compendiumData.items.Find(entry => entry.id == killer._compendiumId)?.name ?? GameData.locale.deathByUnlisted;
    }
}
