/*
 * Enters codes at the wall pad by keys, arrows and mouse, and checks that the document and the pad
 * agree. The constructor counts openings in _opened and leaves the view open, so each test starts
 * at the keys. The code becomes known by reading the item's story, after which the pad shows it in
 * brackets.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class NumericPadTests : PuzzleFixture
{
    private readonly WallNumericPad _pad;
    private int _opened;

    public NumericPadTests()
    {
        _pad = Scenes.First<WallNumericPad>()!;
        _pad.OnSwitchStateChange.Add(() => _opened++);
        Use();
    }

    private static NumericPadView View => NumericPadView.Instance;

    private void Use()
    {
        _pad.StartInteracting(default);
        Run(0.4f);
    }

    /// <summary>
    /// Zero needs its own case; the others are counted from D1, so '7' is D1 + 6.
    /// </summary>
    private static Key Digit(char digit) => digit == '0' ? Key.D0 : Key.D1 + (digit - '1');

    [Fact]
    public void The_code_that_the_document_tells_opens_it_once()
    {
        int sent = 0;
        EventManager.OnCustomDurationFloatingNotificationRequest.Add((text, _, _) => sent += text.StartsWith(GameData.Locale.codeMissing) ? 1 : 0);
        Press(Key.D1, Key.D2, Key.D3, Key.Enter);
        // A wrong code opens nothing and clears what was entered.
        Assert.Equal((0, ""), (_opened, View.Entered));
        Press(Key.Escape);
        Run(0.5f);
        ItemPickUpView.Instance.Show("Level1_Item4");
        Assert.Contains(_pad.FinalCode, GameData.ItemsData.items.Find(item => item.id == "Level1_Item4")!.Story);
        Press(Key.Escape);
        Run(0.5f);
        Use();
        Assert.Equal($"({_pad.FinalCode})", View._foundCode.Text);
        Press([.. _pad.FinalCode.Select(Digit), Key.Enter]);
        Run(0.5f);
        Assert.Equal((1, true, 1, 1), (_opened, _pad.Disabled, Time.Scale, sent));
    }

    [Fact]
    public void It_can_be_used_by_arrows_and_by_the_mouse()
    {
        Press(Key.Right, Key.Down, Key.Space);
        Assert.Equal("5", View.Entered);
        Click(View._keys[8]);
        Click(View._keys[0]);
        Click(View._keys[1]);
        Click(View._keys[2]);
        // The entry holds four digits: with 5912 full, the 3 replaces the last one.
        Assert.Equal("5913", View.Entered);
        // Key 9 in the list deletes one digit at each click.
        Click(View._keys[9]);
        Click(View._keys[9]);
        Assert.Equal("59", View.Entered);
    }

    [Fact]
    public void Its_code_is_forgotten_with_the_level()
    {
        _pad.Object.Destroy();
        Run(0.05f);
        Assert.Contains("????", GameData.ItemsData.items.Find(item => item.id == "Level1_Item4")!.Story);
    }
}
