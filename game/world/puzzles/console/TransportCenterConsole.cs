/*
 * Shows the simple view with buttons when IsTypingHard is set, and the command console otherwise.
 */
namespace Drossen;

public sealed class TransportCenterConsole : AbstractConsole
{
    protected override IInGameOverview View => IsTypingHard ? TransportCenterSimpleConsoleView.Instance : TransportCenterConsoleView.Instance;
}
