/*
 * Presses a step towards the solution of the open view with each call, and reads the state afresh
 * from the view instead of keeping a plan. Solve must therefore be called again and again; the
 * rests of the keys in Hands set the pace. While the typist is at work on a text, the views that
 * need one get no other key.
 */
namespace Drossen.Workbench;

/// <summary>Solves what a screen asks for, by the keys.</summary>
internal sealed class Puzzler(Hands hands, Route route)
{
    private const float STEP = 0.15f, TURN = 0.35f, CLOSING_TIME = 0.5f;

    private readonly Typist _typist = new(hands);
    /// <summary>Eye, moon, hand, key, flame, door.</summary>
    private static readonly string[] _answers = ["MarkEye", "MarkMoon", "MarkHand", "MarkKey", "MarkFlame", "MarkDoor"];

    /// <summary>False where it is no puzzle.</summary>
    internal bool Solve(IInGameOverview? view, float seconds)
    {
        switch (view)
        {
            case AntennasAlignmentPuzzleView antennas: Align(antennas); break;
            case FlushPuzzleView levers: Flip(levers); break;
            case NumericPadView pad: Enter(pad, seconds); break;
            case SpaceCenterWarehousePuzzleView riddle: Answer(riddle); break;
            case SimpleConsoleView console: Hold(console); break;
            case ConsoleView console: Write(console, seconds); break;
            default: return false;
        }
        return true;
    }

    /// <summary>
    /// The rest keeps Escape from being pressed again at once while the view closes.
    /// </summary>
    private void Leave() => hands.Tap(Key.Escape, CLOSING_TIME);

    /// <summary>First the antenna that moves most others.</summary>
    private void Align(AntennasAlignmentPuzzleView view)
    {
        var columns = view._columns;
        // Moving an antenna moves those behind it in its chain, so these are set right afterwards.
        if (columns.Where(column => column.Marker.Step != 0).MaxBy(column => CountRelated(column.Marker)) is not { } wrong)
            Leave();
        else if (GoTo(columns.IndexOf(wrong), view.Focused))
            hands.Tap(wrong.Marker.Step > 0 ? Key.Down : Key.Up, STEP);
    }

    /// <summary>
    /// Follows the chain, which must end in null: a marker with two more behind it gives 2.
    /// </summary>
    private static int CountRelated(AntennasAlignmentPuzzleMarker marker) => marker._relatedMarker is { } related ? 1 + CountRelated(related) : 0;

    /// <summary>
    /// One tap per call; true only if the focus was there already, so the caller acts in a later
    /// call.
    /// </summary>
    private bool GoTo(int place, int focused)
    {
        if (place != focused)
            hands.Tap(place > focused ? Key.Right : Key.Left, STEP);
        return place == focused;
    }

    /// <summary>The first levers found that add up.</summary>
    private void Flip(FlushPuzzleView view)
    {
        var levers = view._switches;
        // Each number is a choice of levers, bit i for lever i: 5 means levers 0 and 2. The lowest
        // with the right sum is taken, so each call finds the same one while the values stay.
        // First throws if none fits.
        int set = Enumerable.Range(0, 1 << levers.Count).First(set => levers.Where((_, i) => IsIn(set, i)).Sum(lever => lever.Value) == FlushPuzzleView.TARGET_VALUE);
        int wrong = levers.FindIndex(lever => lever.On != IsIn(set, levers.IndexOf(lever)));
        if (wrong < 0)
            Leave();
        else if (GoTo(wrong, view.Focused))
            hands.Tap(Key.Space, STEP);

        static bool IsIn(int set, int lever) => (set >> lever & 1) > 0;
    }

    /// <summary>If it has found the code.</summary>
    private void Enter(NumericPadView view, float seconds)
    {
        if (_typist.IsTyping(seconds))
            return;
        // Once something is entered it leaves, so the code is not typed over and over.
        if (view._foundCode.Text == "" || view.Entered != "")
            Leave();
        else
            _typist.Type(view._foundCode.Text.Trim('(', ')'));
    }

    private void Answer(SpaceCenterWarehousePuzzleView view)
    {
        // The filled slots tell which answer is due: after two it is _answers[2], MarkHand.
        int answered = view._slots.Count(slot => slot._icon.Enabled);
        if (answered == _answers.Length)
            return;     // it closes by itself
        var marks = view._knob._icons;
        hands.Tap(marks[view._knob.GetCurrentIconInd()].Sign == _answers[answered] ? Key.Enter : Key.Right, TURN);
    }

    private void Hold(SimpleConsoleView view)
    {
        int next = view._buttons.FindIndex(button => !button.Completed && !button.Disabled);
        // Space stays down from call to call while the focus is on the next open button, and comes
        // up once that is completed.
        hands.Hold(Key.Space, next >= 0 && next == view.Focused);
        if (next < 0 || Level9.SslwPower >= route.Power)
            Leave();
        else
            GoTo(next, view.Focused);
    }

    /// <summary>Only what the level needs.</summary>
    private void Write(ConsoleView view, float seconds)
    {
        if (view.PreventClose || _typist.IsTyping(seconds))
            return;
        // The order counts: a reset that is on the screen, but no longer at its end, falls through
        // to leaving. Ports are directed one at a time until the power is enough or none is left.
        if (view is TransportCenterConsoleView && view.Screen.EndsWith("reset " + Level6.GPS))
            _typist.Type("");       // an earlier volunteer has found it
        else if (view is TransportCenterConsoleView && !view.Screen.Contains("reset " + Level6.GPS))
            _typist.Type($"cd trains\nreset {Level6.GPS}");
        else if (view is SSLWCenterAngledConsoleView && Level9.SslwPower < route.Power && Level9.InspectedGeneratorsPortNumbers.Except(Level9.DirectedPorts).FirstOrDefault() is { } port)
            _typist.Type("dirpower " + port);
        else
            Leave();
    }
}
