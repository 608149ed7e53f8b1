namespace Drossen;

/// A full-screen view that stops the game while it is open.
public interface IInGameOverview
{
    /// The keys can't close it now.
    bool PreventClose { get; }
    void Show();
    void Hide();
}
