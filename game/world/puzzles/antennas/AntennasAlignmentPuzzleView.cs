using System.Globalization;

namespace Drossen;

/// <summary>The antennas must be brought to the line, in the right order: each moves another. Then the view closes, and the room learns of it.</summary>
public sealed class AntennasAlignmentPuzzleView : RowOverview<AntennasAlignmentPuzzleColumn>
{
    private const int FARTHEST = 4;
    private const float LAST_LOOK = 1.2f;
    private static readonly Color
        CENTRAL_LINE_DEFAULT_COLOR = Color.Bytes(255, 255, 255, 50), CENTRAL_LINE_ALIGNED_COLOR = Color.Bytes(255, 255, 255, 180);

    private static AntennasAlignmentPuzzleView? _instance;
    internal List<AntennasAlignmentPuzzleColumn> _columns = [];
    internal Image _centralLine = null!;
    internal Label _misalignmentValue = null!;
    internal SceneObject _lamp = null!;

    public static AntennasAlignmentPuzzleView Instance => Single.Of(ref _instance, "UI/AntennasAlignmentPuzzleView");

    public override KeysHint.HintedAction[] Hints => [KeysHint.HintedAction.ALIGNMENT_PUZZLE_MOVE, KeysHint.HintedAction.ALIGNMENT_PUZZLE_CHANGE, KeysHint.HintedAction.BACK];

    protected override List<AntennasAlignmentPuzzleColumn> Row => _columns;
    private bool IsAligned => _columns.TrueForAll(column => column.Marker.Step == 0);

    /// <summary>Sets the antennas for a new puzzle, never aligned already. If an earlier volunteer has solved it, only one step is missing.</summary>
    public void Init()
    {
        if (GameData.Knows(Object.Name))
            Slip();
        else
            Scramble();
        DispatchSteps(immediate: true);
    }

    private void Slip()
    {
        foreach (var column in _columns)
            column.Marker.Center();
        Rng.Pick(_columns).Marker.Move(1);
    }

    /// <summary>Moves the antennas at random.</summary>
    private void Scramble()
    {
        do
            foreach (var column in _columns)
                column.Marker.Move(Rng.Range(-FARTHEST, FARTHEST));
        while (IsAligned);
    }

    private void DispatchSteps(bool immediate) =>
        EventManager.OnAntennasAlignmentPuzzleViewChange.Dispatch([.. _columns.Select(column => column.Marker.Step)], immediate, IsAligned);

    /// <summary>Toward the pointer.</summary>
    protected override void Click(AntennasAlignmentPuzzleColumn column) => column.Move(Input.Mouse.Y > column.Marker.Get<Element>()!.ScreenPosition.Y ? 1 : -1);

    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsAligned && !_lamp.Active)
        {
            SfxManager.Instance.PlayOneShot(Voice, "UI/flush-puzzle-confirmation", ignoreMinTimePassed: true);
            Run(Leave());
        }
        _lamp.Active = IsAligned;
        _centralLine.Color = IsAligned ? CENTRAL_LINE_ALIGNED_COLOR : CENTRAL_LINE_DEFAULT_COLOR;
        _misalignmentValue.Text = GetMisalignmentValue().ToString("0.0", CultureInfo.InvariantCulture);
    }

    private IEnumerator<Wait> Leave()
    {
        yield return Wait.RealSeconds(LAST_LOOK);
        if (IsAligned && Shown && !IsClosing)
            Hide();
    }

    /// <summary>A flickering number that tells how far the antennas are from the solution all together.</summary>
    private float GetMisalignmentValue() => _columns.Sum(column => Math.Abs(column.Marker.Step) * Rng.Range(1, 1.15f));

    protected override void OnClosed()
    {
        DispatchSteps(immediate: false);
        if (IsAligned)
            EventManager.OnPuzzleSolved.Dispatch(this);
    }
}
