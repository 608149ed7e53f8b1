namespace Drossen;

/// <summary>The laboratories: their terminal is read anew with each visit.</summary>
public sealed class Level1 : LevelScript
{
    public static ConsoleRootData RootData => Catalogs.ReadConsole("BotanicalLab");

    protected override void TestBoss()
    {
        Objectives.Complete("AlignAntennasArray");
        base.TestBoss();
    }
}
