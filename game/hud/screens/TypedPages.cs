namespace Drossen;

/// <summary>A long text, typed page by page. The first page holds a line more than the others.</summary>
public sealed class TypedPages(Component owner, Label label, int maxLinesPerPage, AudioSource voice, GameEvent<int, int> pageShown, float volume = 1, float speed = Typewriter.SPEED)
{
    private readonly Typewriter _typewriter = new(owner, label, voice, volume, speed);
    private readonly List<string> _pages = [];
    private Func<string> _write = () => "";
    private bool _isByGamepad;
    private int _pageInd;

    /// <param name="write">Asked again when the player takes up another device, whose keys have other names.</param>
    public void Begin(Func<string> write)
    {
        (_write, _isByGamepad) = (write, Controls.IsByGamepad);
        Split(write());
        ChangePage(0);
    }

    /// <summary>The page stays, as far as it is typed.</summary>
    private void NameKeysAnew()
    {
        _isByGamepad = Controls.IsByGamepad;
        int typed = _typewriter.IsDone ? int.MaxValue : label.Shown;
        Split(_write());
        _pageInd = Math.Min(_pageInd, _pages.Count - 1);
        label.Text = _pages[_pageInd];
        label.Shown = Math.Min(typed, label.Text.Length);
        pageShown.Dispatch(_pageInd, _pages.Count);
    }

    /// <summary>Where the lines of the whole text break, and between two paragraphs where that leaves the page half full. No signature stands on a page alone.</summary>
    private void Split(string text)
    {
        const int FEWEST = 3;
        _pages.Clear();
        label.Text = text;
        var lines = label.Lines;
        int first = 0;
        for (int end = maxLinesPerPage + 1; end < lines.Count; end = first + maxLinesPerPage)
        {
            if (lines.Count - end < FEWEST && text[lines[^FEWEST]..].Contains("\n\n"))
                end = lines.Count - FEWEST;
            int last = end;
            while (last > first + maxLinesPerPage / 2 && !text[..lines[last]].EndsWith("\n\n"))
                last--;
            if (last > first + maxLinesPerPage / 2)
                end = last;
            AddPage(text[lines[first]..lines[end]]);
            first = end;
        }
        AddPage(text[lines[first]..]);
    }

    private void AddPage(string text) => _pages.Add(text.TrimEnd('\n'));

    private void ChangePage(int pageInd)
    {
        _pageInd = pageInd;
        _typewriter.Type(_pages[pageInd]);
        pageShown.Dispatch(pageInd, _pages.Count);
    }

    /// <summary>Completes and turns pages by the keys. True where the last page is confirmed: a click can't do that.</summary>
    public bool Read(bool withMouse = false)
    {
        if (_isByGamepad != Controls.IsByGamepad && _pages.Count > 0)
            NameKeysAnew();
        bool confirm = Input.Pressed("Confirm");
        int step = MenuKeys.Horizontal;
        if (confirm || step > 0 || withMouse && Input.Pressed("MouseConfirm"))
            return GoOn() && confirm;
        if (step < 0 && _pageInd > 0)
        {
            Beep();
            ChangePage(_pageInd - 1);
        }
        return false;
    }

    private static void Beep() => SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "navigation-beep", 0.5f);

    /// <summary>Completes the page, or turns it. True where no other follows.</summary>
    public bool GoOn()
    {
        Beep();
        if (!_typewriter.IsDone)
            _typewriter.Finish();
        else if (_pageInd < _pages.Count - 1)
            ChangePage(_pageInd + 1);
        else
            return true;
        return false;
    }
}
