/*
 * Pins down how Json writes an object's fields and reads them back. The small nested classes stand
 * for a saved game and cover inheritance, enums, lists, arrays, vectors and members that are not
 * to be written. The tests go from exact output, through a round trip, to incomplete, damaged and
 * endlessly nested input.
 */
using System.Globalization;
using System.Text.Json;

namespace Drossen.Tests.Engine;

/// <summary>Saved games and the game's data lean on these rules.</summary>
public class JsonTests
{
    private enum Kind { First, Second }

    private class Ancestor
    {
        public string id = "new";
    }

    private sealed class Item : Ancestor
    {
        public int amount = 7;
        public Kind kind;
        public string Name => "a property is no part of the record";
    }

    private sealed class Save
    {
        public const int MAX = 3;
        public static int Count = 5;
        public float ratio = 0.1f;
        public bool done = false;
        public string? text;
        public Item? equipped;
        public List<Item>? items;
        public int[] numbers = [1, 2];
        public Vector2 place;
        public byte shade = 9;
    }

    /// <summary>
    /// Null never appears: a null string becomes "", a null list [], and a null Item an object of
    /// zeros, not of the class's own defaults "new" and 7. The inherited id comes before amount;
    /// the constant, the static field and the property are left out.
    /// </summary>
    private const string NEW_SAVE =
        """{"ratio":0.1,"done":false,"text":"","equipped":{"id":"","amount":0,"kind":0},"items":[],"numbers":[1,2],"place":{"x":0,"y":0},"shade":9}""";

    [Fact]
    public void Every_field_is_written_in_its_order_and_none_as_zero() => Assert.Equal(NEW_SAVE, Json.Write(new Save()));

    [Fact]
    public void What_is_written_reads_back_whatever_the_language_of_the_machine()
    {
        // A decimal comma and "~" for minus would spoil the numbers if Json followed the machine's
        // culture.
        CultureInfo.CurrentCulture = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NegativeSign = "~" } };
        var save = new Save
        {
            ratio = 1.1f / 3,
            text = "a \"b\" \\ /\n\t\u0001 ключ 汉语 😀",
            equipped = new() { id = "Crowbar", amount = int.MinValue, kind = Kind.Second },
            items = [new(), new() { id = "Axe" }],
            numbers = [],
            place = new(-1.5f, 1e-20f),
        };
        string text = Json.Write(save);
        var copy = Json.Read<Save>(text);
        Assert.Equal(text, Json.Write(copy));
        // Equal texts alone would not show a value that was lost in the first writing, so the
        // values are compared too.
        Assert.Equal((save.ratio, save.text, save.place), (copy.ratio, copy.text, copy.place));
        Assert.Equal((int.MinValue, Kind.Second, "Axe"), (copy.equipped!.amount, copy.equipped.kind, copy.items![1].id));
        Assert.Contains("\"kind\":1", text);
        Assert.Contains("\"ratio\":0,", Json.Write(new Save { ratio = float.NaN }));
    }

    [Fact]
    public void Missing_keys_keep_their_defaults_and_unknown_ones_are_ignored()
    {
        // The string "]" inside the unknown key must not end the skipped array. "Done" differs
        // from done by its capital and so is unknown, 1e1 is accepted as the whole number 10, and
        // null leaves numbers at its two defaults.
        var save = Json.Read<Save>("\uFEFF { \"more\" : [{\"a\":[1,null,\"]\"]}, 2] ,\r\n\"items\":[{\"amount\":1e1}], \"Done\":true, \"text\":\"\\u0041\\/\", \"numbers\":null }");
        Assert.Equal(("new", 10), (save.items![0].id, save.items[0].amount));
        Assert.Equal((0.1f, false, "A/", 2), (save.ratio, save.done, save.text, save.numbers.Length));
    }

    /// <summary>
    /// ThrowsAny also takes exceptions derived from JsonException, but a format, overflow or index
    /// exception fails the case. Shade 300 is past a byte, 1e99 past a float, and the last number
    /// past an int.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("  ")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("{} {}")]
    [InlineData("{\"text\":\"cut")]
    [InlineData("{\"text\":\"cut\\")]
    [InlineData("{\"text\":5}")]
    [InlineData("{\"done\":1}")]
    [InlineData("{\"numbers\":[1,]}")]
    [InlineData("{\"numbers\":[1,null]}")]
    [InlineData("{\"shade\":300}")]
    [InlineData("{\"ratio\":1e99}")]
    [InlineData("{\"items\":[{\"amount\":99999999999999999999}]}")]
    public void Damaged_text_is_told_as_such(string text) => Assert.ThrowsAny<JsonException>(() => Json.Read<Save>(text));

    /// <summary>
    /// The depth has to be limited even under an unknown key: a stack overflow cannot be caught in
    /// .NET and would end the whole test run.
    /// </summary>
    [Fact]
    public void A_bottomless_text_is_refused() => Assert.ThrowsAny<JsonException>(() => Json.Read<Save>("{\"a\":" + new string('[', 100_000)));
}
