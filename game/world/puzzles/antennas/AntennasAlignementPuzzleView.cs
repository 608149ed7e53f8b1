/*
 * Runs the screen on which the player brings the antennas to step 0. Init scrambles the markers
 * and announces their steps at once; after that the focused column moves its own marker, while
 * this view moves the focus and redraws the line and the number each frame. Alignment isn't stored
 * but read from the markers each time. When the view closes, the steps are dispatched again, with
 * whether they are aligned.
 */
using System.Globalization;

namespace Drossen;

/// The antennas must be brought to the line, in the right order: each moves another. The room learns of it when the view closes.
public sealed class AntennasAlignementPuzzleView : InGameOverview
{
    /// <summary>
    /// As wide as a marker's own range: from 0, a move of 4 just reaches the end.
    /// </summary>
    private const int FARTHEST = 4;
    private static readonly Color
        CENTRAL_LINE_DEFAULT_COLOR = Color.Bytes(255, 255, 255, 50), CENTRAL_LINE_ALIGNED_COLOR = Color.Bytes(255, 255, 255, 180);

    private static AntennasAlignementPuzzleView? _instance;
    internal List<AntennasAlignementPuzzleColumn> _columns = [];
    internal Image _centralLine = null!;
    internal Label _misalignementValue = null!;

    public static AntennasAlignementPuzzleView Instance => Single.Of(ref _instance, "UI/AntennasAlignementPuzzleView");

    public override KeysHint.ACTIONS[] Hints => [KeysHint.ACTIONS.ALIGNEMENT_PUZZLE_MOVE, KeysHint.ACTIONS.ALIGNEMENT_PUZZLE_CHANGE, KeysHint.ACTIONS.BACK];

    /// <summary>
    /// -1 while no column has the focus.
    /// </summary>
    internal int FocusedColumn => _columns.FindIndex(column => column.IsFocused);
    private bool IsAligned => _columns.TrueForAll(column => column.marker.step == 0);

    internal static void Beep() => SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.ui, "Misc/beep-select", ignoreMinTimePassed: true);

    /// From where they stand. What is aligned from the start could never be finished.
    public void Init()
    {
        // Related markers move too, so a later column can undo an earlier move and leave all at 0;
        // then it draws again.
        do
            foreach (var column in _columns)
                column.marker.Move(Rng.Range(-FARTHEST, FARTHEST));
        while (IsAligned);
        DispatchSteps(immediate: true);
    }

    private void DispatchSteps(bool immediate) =>
        EventManager.OnAntennasAlignementPuzleViewChange.Dispatch([.. _columns.Select(column => column.marker.step)], immediate, IsAligned);

    protected override void OnOpen() => FocusOnColumn(0);

    private void FocusOnColumn(int index)
    {
        for (int i = 0; i < _columns.Count; i++)
            _columns[i].IsFocused = i == index;
        Beep();
    }

    protected override void OnFrame()
    {
        int focused = FocusedColumn;
        if ((Input.Pressed("NavigateRight") || Input.Pressed("AltNavigateRight")) && focused < _columns.Count - 1)
            FocusOnColumn(focused + 1);
        else if ((Input.Pressed("NavigateLeft") || Input.Pressed("AltNavigateLeft")) && focused > 0)
            FocusOnColumn(focused - 1);
        _centralLine.Color = IsAligned ? CENTRAL_LINE_ALIGNED_COLOR : CENTRAL_LINE_DEFAULT_COLOR;
        // Random factors are drawn anew each frame; with all steps at 0 they have nothing to
        // scale, and it reads 0.0.
        _misalignementValue.Text = GetMisalignmentValue().ToString("0.0", CultureInfo.InvariantCulture);
    }

    /// It flickers, and tells how much is wrong, not what.
    private float GetMisalignmentValue() => MathF.Abs(_columns.Sum(column => column.marker.step * Rng.Range(1, 1.15f)));

    protected override void OnClosed() => DispatchSteps(immediate: false);
}
