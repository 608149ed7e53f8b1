/*
 * Passes the vertical menu step to its marker while its focus square is shown, and beeps for each
 * move.
 */
namespace Drossen;

/// <summary>While it has the focus, up and down move its marker.</summary>
public sealed class AntennasAlignmentPuzzleColumn : Component, IFocusable
{
    internal AntennasAlignmentPuzzleMarker _marker = null!;
    internal SceneObject _focusSquare = null!;

    public AntennasAlignmentPuzzleMarker Marker => _marker;
    /// <summary>
    /// Stored as the square's active state, so focus and picture can't differ.
    /// </summary>
    public bool IsFocused { get => _focusSquare.Active; set => _focusSquare.Active = value; }

    protected override void OnFrame()
    {
        if (IsFocused && MenuKeys.Vertical is not 0 and var step)
            Move(step);
    }

    internal void Move(int steps)
    {
        _marker.Move(steps);
        AntennasAlignmentPuzzleView.Beep();
    }
}
