/*
 * Checks how TypedPages splits a long text into pages, types it into a label and answers keys. The
 * constructor wires a real label and an event whose calls land in _pages, so the tests can compare
 * the pages turned as well as the text. Read plays one key stroke and returns whether it confirmed
 * the text.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class TypedTextTests : HudFixture
{
    private readonly GameEvent<int, int> _shown = new();
    private readonly List<(int Page, int Pages)> _pages = [];
    private readonly Label _label;
    private readonly TypedPages _text;

    public TypedTextTests()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        _label = canvas.Object.AddChild("Text").Add<Label>();
        (_label.Wrap, _label.Size) = (true, new(200, 200));
        _shown.Add((page, pages) => _pages.Add((page, pages)));
        _text = new(_label, _label, 6, canvas.Object.Add<AudioSource>(), _shown);
    }

    private static string Lines(int count) => string.Join('\n', Enumerable.Range(1, count));

    /// <summary>
    /// The first page takes 7 lines and the later ones 6: 13 lines are 7 + 6 and fit two pages, 14
    /// need a third.
    /// </summary>
    [Theory]
    [InlineData(7, 1)]
    [InlineData(8, 2)]
    [InlineData(13, 2)]
    [InlineData(14, 3)]
    public void The_first_page_holds_a_line_more(int lines, int pages)
    {
        _text.Begin(() => Lines(lines));
        Assert.Equal((0, pages), _pages.Single());
    }

    [Fact]
    public void A_press_completes_the_page_the_next_one_turns_it_and_only_the_last_is_confirmed()
    {
        _text.Begin(() => Lines(8));
        Assert.False(Read(Key.Enter));
        Assert.Equal(Lines(7), _label.Text[.._label.Shown]);
        Assert.False(Read(Key.Enter));
        Assert.Equal("8", _label.Text);
        Run(0.1f);
        // On the last page Right neither confirms nor turns, so _pages gets no entry for it.
        Assert.False(Read(Key.Right));
        Assert.True(Read(Key.Enter));
        Assert.False(Read(Key.Left));
        Assert.Equal([(0, 2), (1, 2), (0, 2)], _pages);
    }

    [Fact]
    public void The_page_stays_and_its_keys_change_when_a_gamepad_is_taken_up()
    {
        Read(Key.Up);
        // The text is given as a function, so that it can be made again with other key names.
        _text.Begin(() => $"{Lines(7)}\n{Controls.NameKeys("[Confirm]")}");
        Read(Key.Right);
        Read(Key.Right);
        string keyboard = _label.Text;
        Read(Key.CrossUp);
        Assert.NotEqual(keyboard, _label.Text);
        Assert.Equal($"[{Input.Label(Key.South)}]", _label.Text);
    }

    /// <summary>
    /// The key is down while _text.Read looks and up for a frame afterwards, so that the same key
    /// counts as a new press next time.
    /// </summary>
    private bool Read(Key key)
    {
        Input.Set(key, 1);
        Loop.Frame(1 / 60f);
        bool confirmed = _text.Read();
        Input.Set(key, 0);
        Loop.Frame(1 / 60f);
        return confirmed;
    }
}
