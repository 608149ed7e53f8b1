/*
 * Base of the views that consist of buttons to hold. It offers the buttons as the row of the
 * overview, plays a loop while the view is open, and turns the completion of a button into
 * OnButtonComplete with its index, where a derived view does the actual work.
 */
namespace Drossen;

/// <summary>What a terminal shows to those who have no keyboard: a button for each thing that it can do.</summary>
public abstract class SimpleConsoleView : RowOverview<SimpleConsoleViewButton>
{
    internal List<SimpleConsoleViewButton> _buttons = [];
    internal AudioSource _audioSource = null!;

    public override KeysHint.HintedAction[] Hints => [KeysHint.HintedAction.SIMPLE_CONSOLE_VIEW_HOLD, KeysHint.HintedAction.BACK];

    protected sealed override List<SimpleConsoleViewButton> Row => _buttons;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnGameOver.Add(End);
        for (int i = 0; i < _buttons.Count; i++)
        {
            // A copy for each turn of the loop. The lambda would otherwise share i, and every
            // button would report the final count instead of its own index.
            int index = i;
            _buttons[i].OnComplete.Add(() =>
            {
                SfxManager.Instance.PlayOneShot(Voice, "UI/flush-puzzle-confirmation", ignoreMinTimePassed: true);
                OnButtonComplete(index);
            });
        }
    }

    protected abstract void OnButtonComplete(int index);

    protected override void OnOpen()
    {
        SfxManager.Instance.Play(_audioSource, "UI/console-view-loop", loop: true, 0.5f, ignoreTimeScale: true);
        base.OnOpen();
    }

    protected override void OnClose() => SfxManager.Instance.Stop(_audioSource);
}
