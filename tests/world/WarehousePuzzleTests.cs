/*
 * Plays the warehouse puzzle through its console, once by keys and once by clicks on the icons.
 * The constructor starts the interaction and counts switch events in _opened. Each test gets its
 * own instance, so the count begins at zero, and six right choices must raise it to one.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class WarehousePuzzleTests : PuzzleFixture
{
    private readonly SpaceCenterWarehouseSwitch _console;
    private int _opened;

    public WarehousePuzzleTests()
    {
        _console = Scenes.First<SpaceCenterWarehouseSwitch>()!;
        _console.OnSwitchStateChange.Add(() => _opened++);
        _console.StartInteracting(default);
        Run(0.4f);
    }

    private static SpaceCenterWarehousePuzzleView View => SpaceCenterWarehousePuzzleView.Instance;

    /// <summary>By the keys: so many turns, and the choice. Nobody waits for the knob to stand still.</summary>
    private static void Choose(params int[] turns)
    {
        foreach (int turn in turns)
        {
            for (int i = 0; i < Math.Abs(turn); i++)
                Press(turn < 0 ? Key.Left : Key.Right);
            Press(Key.Enter);
        }
    }

    [Fact]
    public void Eye_moon_hand_key_flame_and_door_open_it_by_keys()
    {
        Choose(0, 0, 0, 0, 0, 0);
        Assert.All(View._slots, slot => Assert.False(slot._icon.Enabled));
        // Turns add up from where the knob was left, and the failed round didn't turn it. The
        // running places are -2, 0, 2, 1, -1 and -3, one for each mark.
        Choose(-2, 2, 2, -1, -2, -2);
        Run(0.5f);
        Assert.Equal((1, true, 1), (_opened, _console.Disabled, Time.Scale));
    }

    [Fact]
    public void And_by_the_mouse()
    {
        foreach (string mark in new[] { "Eye", "Moon", "Hand", "Key", "Flame", "Door" })
        {
            var icon = View._knob._icons.Find(icon => icon.Sign == "Mark" + mark)!;
            Click(icon);
            Run(0.3f);
        }
        Run(0.5f);
        Assert.Equal(1, _opened);
    }
}
