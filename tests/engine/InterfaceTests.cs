/*
 * Checks how interface elements break and measure text, catch the pointer, take a place on the
 * screen and are drawn. The constructor resets the game and makes one canvas; Add hangs an element
 * on it or on a given parent, and the tests read results at once, without running a frame. Loop
 * and Font hold static state, so the class sits in a collection whose tests never run side by
 * side, and Dispose resets that state after each test.
 */
namespace Drossen.Tests.Engine;

[Collection("one game at a time")]
public class InterfaceTests : IDisposable
{
    private readonly Canvas _canvas;

    public InterfaceTests()
    {
        Loop.Reset();
        _canvas = new SceneObject("canvas").Add<Canvas>();
    }

    public void Dispose()
    {
        Font.Language = "EN";
        Loop.Reset();
    }

    private T Add<T>(SceneObject? parent = null) where T : Element, new()
    {
        var element = (parent ?? _canvas.Object).AddChild(typeof(T).Name).Add<T>();
        element.Hang(Corner.TopLeft);
        return element;
    }

    /// <summary>The width is in letters; "|" shows where lines begin.</summary>
    [Theory]
    [InlineData(10, "one two three", "one two |three")]
    [InlineData(7, "one two three", "one two |three")]
    [InlineData(9, "  two  blanks   stay", "  two  |blanks   |stay")]
    [InlineData(5, "a\n\nb\n", "a\n|\n|b\n|")]
    [InlineData(4, "unbreakable", "unbr|eaka|ble")]
    [InlineData(8, "well-known -5 and/or", "well-|known -5 |and/or")]
    [InlineData(6, "up (-5%)", "up |(-5%)")]
    [InlineData(8, "dit : « Non »", "dit : |« Non »")]
    [InlineData(6, "£ Find it", "£ Find |it")]
    [InlineData(8, "有什么东西正拖着", "有什么东|西正拖着")]
    [InlineData(8, "有什么东，西", "有什么|东，西")]
    [InlineData(8, "扉を開「けるな」", "扉を開|「ける|な」")]
    public void Lines_break_where_the_language_allows_it(int letters, string text, string lines)
    {
        // A letter is 8 units wide and a Chinese or Japanese sign 16, so 8 letters hold four
        // signs. "有什么东，西" still breaks after three, because the comma may not begin a line and
        // takes 东 down with it.
        var label = Add<Label>();
        (label.Text, label.Wrap, label.Size) = (text, true, new(letters * 8, 100));

        var starts = label.Lines;

        // Lines holds the index at which each line begins. Cutting the text there must give back
        // all of it, blanks and line ends included; "one two" fills 7 letters and its blank hangs
        // over the edge.
        Assert.Equal(lines.Split('|'), starts.Select((start, i) => text[start..(i + 1 < starts.Count ? starts[i + 1] : text.Length)]));
    }

    [Fact]
    public void A_text_is_measured_at_once_in_the_units_of_its_canvas()
    {
        var label = Add<Label>();
        label.Text = "four\n日本";
        // Both lines are 32 wide: four letters of 8, or two signs of 16.
        Assert.Equal(new Vector2(32, 34), label.PreferredSize);

        _canvas.ReferenceWidth = 1280;
        label.FontSize = 32;
        Assert.Equal(64 / 0.75f, label.PreferredSize.X, 1e-3);
    }

    [Fact]
    public void Every_character_of_the_shipped_texts_can_be_drawn()
    {
        var signs = Directory.GetFiles(Path.Combine(Resources.Root, "data"), "*.json", SearchOption.AllDirectories)
            .SelectMany(File.ReadAllText).Concat("ABCxyzÄßéñИй日本語汉语¦£¥¢§°>…█").Distinct();
        // Characters below the blank, such as line ends, need no picture.
        Assert.DoesNotContain(signs, sign => sign >= ' ' && !Font.Has(sign));
    }

    [Fact]
    public void A_font_is_read_with_either_line_end()
    {
        string file = Path.GetTempFileName();
        // 32 hex digits make 16 rows of 8 dots. FF fills the first row of B, so Dots[7], the last
        // dot of that row, is 255. A \r counted as a digit of A would upset its width.
        File.WriteAllText(file, "0041:0102030405060708090A0B0C0D0E0F10\r\n0042:FF000000000000000000000000000000");
        var font = new HexFont(file);
        File.Delete(file);
        Assert.Equal((8, 8, 255), (font.Find('A')!.Width, font.Find('B')!.Width, font.Find('B')!.Dots[7]));
    }

    [Fact]
    public void The_pointer_finds_the_topmost_of_what_catches_it_inside_its_window()
    {
        var area = Add<ScrollArea>();
        (area.Size, area.ContentHeight) = (new(100, 50), 100);
        var rows = Enumerable.Range(0, 4).Select(i =>
        {
            var row = Add<Image>(area.Object);
            (row.Size, row.Position, row.CatchesPointer) = (new(100, 25), new(0, -25 * i), true);
            return row;
        }).ToArray();
        var cover = Add<Image>();
        cover.Size = new(100, 50);
        List<Element> found = [];
        // Turns canvas units counted from the upper left into screen pixels counted from the lower
        // left, at 4/3 pixels a unit on a screen 720 high.
        Vector2 At(float x, float y) => new(x * 4 / 3, 720 - y * 4 / 3);

        _canvas.Under(At(10, 10), found);
        Assert.Equal([rows[0]], found);
        // Offset 0 shows the lower end: 100 of content in a window of 50 moves up by 50, so y = 10
        // meets 60, inside the third row (50 to 75). The list is used again without clearing, as
        // Under replaces what it held.
        area.Offset = 0;
        _canvas.Under(At(10, 10), found);
        Assert.Equal([rows[2]], found);
        _canvas.Under(At(10, 60), found);
        Assert.Empty(found);
        cover.CatchesPointer = true;
        _canvas.Under(At(10, 30), found);
        Assert.Equal([cover, rows[3]], found);
        _canvas.Enabled = false;
        _canvas.Under(At(10, 30), found);
        Assert.Empty(found);
    }

    [Fact]
    public void An_element_can_be_put_at_a_point_of_the_screen()
    {
        var group = _canvas.Object.AddChild("group");
        group.Transform.LocalScale = new(2, 2, 1);
        group.Transform.LocalPosition = new(30, 40, 0);
        var element = Add<Image>(group);

        // The setter has to undo the group's scale and shift, or the getter would not return the
        // same point.
        element.ScreenPosition = new(100, 200);

        Assert.Equal(100, element.ScreenPosition.X, 1e-3);
        Assert.Equal(200, element.ScreenPosition.Y, 1e-3);
    }

    [Fact]
    public void What_is_shown_in_play_moves_and_hides_as_one_picture()
    {
        _canvas.InPlay = true;
        Add<Image>().Size = new(54, 54);
        var brush = new Brush();
        Vector2[] Corners()
        {
            brush.Sheet.Clear();
            Canvas.PaintAll(brush);
            return [.. brush.Sheet.Corners.ToArray().Select(corner => corner.At)];
        }
        var still = Corners();
        Assert.Equal(4, still.Length);

        var screen = new SceneObject("screen").Add<Canvas>();
        var picture = Add<InPlayPicture>(screen.Object);
        picture.Hang(Corner.Center, 3, 0);
        // 3 units to the right are 4 pixels. The count of corners must stay at four as well, so
        // the picture adds none of its own.
        Assert.Equal(still.Select(at => at + new Vector2(4, 0)), Corners());

        screen.Enabled = false;
        Assert.Empty(Corners());
    }
}
