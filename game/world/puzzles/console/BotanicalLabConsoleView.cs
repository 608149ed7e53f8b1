/*
 * Gives the console the directory tree of Level1 and one shared instance to open.
 */
namespace Drossen;

public sealed class BotanicalLabConsoleView : ConsoleView
{
    private static BotanicalLabConsoleView? _instance;

    public static BotanicalLabConsoleView Instance => Single.Of(ref _instance, "UI/BotanicalLabConsoleView");

    protected override ConsoleRootData RootData { get; } = Level1.RootData;
}
