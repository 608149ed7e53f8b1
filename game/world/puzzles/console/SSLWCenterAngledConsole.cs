/*
 * Shows the simple view with buttons when IsTypingHard is set, and the command console otherwise.
 */
namespace Drossen;

public sealed class SSLWCenterAngledConsole : AbstractConsole
{
    protected override IInGameOverview View => IsTypingHard ? SSLWCenterAngledSimpleConsoleView.Instance : SSLWCenterAngledConsoleView.Instance;
}
