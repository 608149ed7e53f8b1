namespace Drossen;

/// <summary>How the last volunteer died, as the next one reads it.</summary>
internal static class Obituary
{
    /// <summary>The text about the volunteer who died last.</summary>
    internal static string Text { get; private set; } = "";

    /// <param name="cash">The cash that is lost. The rest lies on his body.</param>
    internal static void Write(EmployeeDataVO dead, int cash) => Text = GameData.Locale.obituary
        .Replace("[VOLUNTEER]", $"{dead.firstName} {dead.lastName}").Replace("[CAUSE]", FindCause()).Replace("[CASH]", cash.ToString());

    /// <summary>The cause of his death or, while he lives, of his last wound.</summary>
    internal static string FindCause() => DeadlyBlow.Cause
        ?? (FindEnemy() == null ? NameThing() : FindKiller()?.Name ?? GameData.Locale.deathByUnlisted);

    /// <summary>None where no enemy did it, or none that the compendium knows.</summary>
    internal static CompendiumItemVO? FindKiller() => FindEnemy() is { } enemy ? GameData.CompendiumData.items.Find(entry => entry.id == enemy._compendiumId) : null;

    private static string NameThing() => Culprit switch
    {
        null => GameData.Locale.deathByAccident,
        { } thing when thing.GetAbove<MountedLaser>() != null => GameData.Locale.deathByLaser,
        { } thing when thing.GetAbove<MountedTurretTrapWall>() != null => GameData.Locale.deathByWallGun,
        { } thing when thing.Layer == Layers.Number("Player") => GameData.Locale.deathByOwnExplosive,
        { } thing when thing.Get<ExplosiveBarrel>() != null => GameData.Locale.deathByBarrel,
        _ => GameData.Locale.deathByExplosion,
    };

    /// <summary>Who dealt the last blow; for a grenade the one who threw it.</summary>
    private static SceneObject? Culprit => DeadlyBlow.By?.Get<AbstractProjectile>()?.Thrower ?? DeadlyBlow.By;

    private static Blow DeadlyBlow => PlayerMain.Instance.LastBlow;

    /// <summary>The enemy that dealt the last blow. Blows by objects of a boss count for the boss.</summary>
    private static AbstractEnemy? FindEnemy() => DeadlyBlow.Cause != null ? null
        : (IsAlive(Culprit) ? Culprit.GetAbove<AbstractEnemy>() : null) ?? Scenes.All<AbstractBoss>().Find(boss => boss is { Activated: true, Dead: false });
}
