/*
 * Lights or dims a square and shows or hides a mark on it. Filling leaves the square's colour
 * alone, so an answered slot stays lit until Empty hides the mark and dims it.
 */
namespace Drossen;

/// <summary>Shows the mark that was chosen for it.</summary>
public sealed class SpaceCenterWarehousePuzzleSlot : Component
{
    private static readonly Color FOCUSED_COLOR = Color.Bytes(255, 255, 255, 255), UNFOCUSED_COLOR = Color.Bytes(255, 255, 255, 35);

    internal Element _square = null!;
    internal Renderer _icon = null!;

    public void Focus() => _square.Color = FOCUSED_COLOR;
    public void Unfocus() => _square.Color = UNFOCUSED_COLOR;

    public void Fill(string sign)
    {
        _icon.Model = sign;
        _icon.Enabled = true;
    }

    public void Empty()
    {
        _icon.Enabled = false;
        Unfocus();
    }
}
