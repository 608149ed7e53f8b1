namespace Drossen;

/// <summary>A machine with a row of parts to work at. One has the focus: keys, stick and pointer move it.</summary>
public abstract class RowOverview<T> : InGameOverview where T : Component, IFocusable
{
    /// <summary>From left to right.</summary>
    protected abstract List<T> Row { get; }

    internal int Focused => Row.FindIndex(part => part.IsFocused);

    protected override void OnOpen() => FocusOn(0);

    private void FocusOn(int index)
    {
        for (int i = 0; i < Row.Count; i++)
            Row[i].IsFocused = i == index;
        Beep();
    }

    internal static void Beep() => SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "Misc/beep-select", ignoreMinTimePassed: true);

    protected override void OnFrame()
    {
        if (Pointed<T>() is { } pointed)
        {
            if (!pointed.IsFocused)
                FocusOn(Row.IndexOf(pointed));
            if (Input.Pressed("MouseConfirm"))
                Click(pointed);
        }
        int focused = Focused, to = focused + MenuKeys.Horizontal;
        if (to != focused && to >= 0 && to < Row.Count)
            FocusOn(to);
    }

    protected virtual void Click(T part) { }
}
