/*
 * Asks for a held key before the saved run is wiped, and leaves the question and what follows to
 * subclasses. OnFrame calls Hold, which starts, keeps or cancels the CountDown routine; when that
 * runs out it calls Wipe, which deletes the run and then calls OnConfirmed. The routine is kept in
 * a field passed by reference, so a subclass can run further countdowns with fields of its own.
 */
namespace Drossen;

/// <summary>A question before a saved run is deleted: the player has to hold the key for three seconds.</summary>
public abstract class HeldConfirmView : MenuView
{
    private const int SECONDS = 3;

    internal Label _info = null!, _newGameConfirmCounterLabel = null!;
    internal MenuItem _btnConfirm = null!;
    /// <summary>Points at it.</summary>
    internal SceneObject _arrow = null!;
    private Routine? _countdown;

    protected abstract string Info { get; }

    /// <summary>Three seconds have passed.</summary>
    protected abstract void OnConfirmed();

    protected override void OnCreate()
    {
        _items = [_btnConfirm];
        base.OnCreate();
        EventManager.OnLanguageChange.Add(SetTexts);
    }

    protected virtual void SetTexts()
    {
        NamedKeys.Write(_info, () => Controls.NameConfirm(Info));
        _btnConfirm.SetText(GameData.Locale.confirm);
    }

    public override void Show()
    {
        SetTexts();
        // Hides what an earlier hold may have left there.
        _newGameConfirmCounterLabel.Enabled = false;
        base.Show();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Hold(ref _countdown, _btnConfirm.Object, _newGameConfirmCounterLabel, GameData.Locale.continueTimerConfirm, Wipe);
        if (Input.Pressed("Back"))
            Back();
    }

    /// <summary>Counts down while the key is held. Releasing it cancels, and so does moving the pointer away.</summary>
    protected void Hold(ref Routine? countdown, SceneObject target, Label label, string text, Action done)
    {
        bool isPointed = Under()?.Object == target;
        // The confirm key works wherever the pointer is; the mouse button counts only over the
        // target. Moving the pointer away therefore does not cancel a hold by key.
        if (Input.Pressed("Confirm") || isPointed && Input.Pressed("MouseConfirm"))
        {
            // Ends a countdown still running, so that two never run side by side and call done
            // twice.
            Stop(countdown);
            countdown = Run(CountDown(label, text, done));
        }
        else if (!Input.Held("Confirm") && !(isPointed && Input.Held("MouseConfirm")) && countdown is { HasEnded: false })
        {
            // Reached only while the routine is unfinished: letting go after the end leaves the
            // final text standing.
            Stop(countdown);
            label.Enabled = false;
        }
    }

    private static IEnumerator<Wait> CountDown(Label label, string text, Action done)
    {
        label.Enabled = true;
        // Shows 3, 2 and 1 for a second each, so done is called after three seconds. The event is
        // sent at each number and once more at the end, four times in all.
        for (int left = SECONDS; left > 0; left--)
        {
            EventManager.OnNewGameConfirmCountdown.Dispatch();
            label.Text = text.Replace("[SECONDS]", left.ToString());
            yield return Wait.Seconds(1);
        }
        EventManager.OnNewGameConfirmCountdown.Dispatch();
        label.Text = GameData.Locale.done;
        done();
    }

    private void Wipe()
    {
        // The run is gone before OnConfirmed is called, so a subclass cannot read it there.
        NewRun.Wipe();
        OnConfirmed();
    }

    public override void Back()
    {
        base.Back();
        // Without this a countdown still running could wipe the save after the player has left.
        StopAll();
        StartScreen.Instance.ChangeView(StartScreen.View.MAIN_MENU);
    }
}
