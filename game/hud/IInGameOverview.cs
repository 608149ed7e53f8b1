namespace Drossen;

/// <summary>A full-screen view that stops the game while it is open.</summary>
public interface IInGameOverview
{
    /// <summary>The keys can't close it now.</summary>
    bool PreventClose { get; }
    void Show();
    void Hide();
}
