/*
 * Gives rows of the remapping view new keys and checks the shared Bindings afterwards. Enter makes
 * a row listen; the next press either becomes its key or, if it is a way out, leaves the old one.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class ControlsMappingTests : HudFixture
{
    [Fact]
    public void A_new_key_is_kept_and_the_way_out_of_menus_is_never_given_away()
    {
        var first = Bindings.Of(Controller.Keyboard)[0];
        PauseScreen.Instance.Show();
        PauseScreen.Instance.ChangeView(PauseScreen.View.CONTROLS_REMAPPING_KM);
        Run(0.5f);
        Answer(Key.K);
        // Loads before checking, so that K has to be in what was stored.
        Bindings.Load();
        Assert.Equal(Key.K, first.Key);
        Answer(Key.Escape);
        Assert.Equal(Key.K, first.Key);
        Assert.True(PauseScreen.Instance.PreventClose);
        // Also puts the shared bindings back for the tests that follow.
        Press(Key.Up);              // to the last row: all as it was
        Press(Key.Enter);
        Bindings.Load();
        Assert.Equal(first.Default, first.Key);

        static void Answer(Key key)
        {
            // The waits give the row time to begin listening before the answer, and to finish
            // after it.
            Press(Key.Enter);
            Run(0.15f);
            Press(key);
            Run(0.15f);
        }
    }

    [Theory]
    [InlineData(0, Key.East)]
    [InlineData(16, Key.Escape)]        // a button of the mouse
    public void Who_asked_for_a_new_key_may_leave_it_with_any_device(int row, Key wayOut)
    {
        var binding = Bindings.Of(row == 0 ? Controller.Keyboard : Controller.Mouse)[0];
        PauseScreen.Instance.Show();
        PauseScreen.Instance.ChangeView(PauseScreen.View.CONTROLS_REMAPPING_KM);
        Run(0.5f);
        // Sixteen steps down lead from the first row of the keyboard to the first of the mouse.
        for (int i = 0; i < row; i++)
            Press(Key.Down);
        Press(Key.Enter);
        Run(0.15f);
        Press(wayOut);
        Run(0.15f);
        Assert.Equal(binding.Default, binding.Key);
        // The way out above ended only the listening; it takes this press to return to the
        // options.
        Press(Key.Escape);
        Run(0.15f);
        Assert.Equal(PauseScreen.View.OPTIONS, PauseScreen.Instance._views.Shown);
    }
}
