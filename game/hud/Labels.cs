namespace Drossen;

/// <summary>What several displays do with their labels.</summary>
internal static class Labels
{
    private const float GAP = 10;

    /// <summary>A small screen held in the hands needs larger letters.</summary>
    internal static void EnlargeOnHandheld(this Label label, float factor = 1.2f)
    {
        if (GameData.IsSteamDeck)
            label.FontSize = MathF.Ceiling(label.FontSize * factor);
    }

    /// <summary>To the left of a text that hangs from the right.</summary>
    internal static void PlaceBefore(this Label caption, Label text) =>
        caption.Position = new(text.Position.X - text.PreferredSize.X - GAP, text.Position.Y);
}
