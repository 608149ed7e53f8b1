namespace Drossen;

/// <summary>The terminal of the botanical laboratory. Who has no keyboard finds it used.</summary>
public sealed class BotanicalLabConsole : AbstractConsole
{
    protected override IInGameOverview View => BotanicalLabConsoleView.Instance;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (IsTypingHard)
            Run(SwitchOff());
    }

    private IEnumerator<Wait> SwitchOff()
    {
        yield return Wait.RealSeconds(1);
        SetAsUsed();
    }
}
