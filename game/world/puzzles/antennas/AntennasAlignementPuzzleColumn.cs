/*
 * Turns up and down keys into steps of one marker, but just while its focus square is shown.
 */
namespace Drossen;

/// While it has the focus, up and down move its marker.
public sealed class AntennasAlignementPuzzleColumn : Component, IFocusable
{
    internal AntennasAlignementPuzzleMarker _marker = null!;
    internal SceneObject _focusSquare = null!;

    public AntennasAlignementPuzzleMarker marker => _marker;
    /// <summary>
    /// The square's active state is the focus itself, so no second flag can disagree with it.
    /// </summary>
    public bool IsFocused { get => _focusSquare.Active; set => _focusSquare.Active = value; }

    protected override void OnFrame()
    {
        if (!IsFocused)
            return;
        if (Input.Pressed("NavigateUp") || Input.Pressed("AltNavigateUp"))
            Move(1);
        if (Input.Pressed("NavigateDown") || Input.Pressed("AltNavigateDown"))
            Move(-1);
    }

    internal void Move(int steps)
    {
        _marker.Move(steps);
        AntennasAlignementPuzzleView.Beep();
    }
}
