namespace Drossen.Tests;

[Collection("one game at a time")]
public class ControlsMappingTests : HudFixture
{
    [Fact]
    public void A_new_key_is_kept_and_the_way_out_of_menus_is_never_given_away()
    {
        var first = Bindings.Of(Controller.Keyboard)[0];
        PauseScreen.Instance.Show();
        PauseScreen.Instance.ChangeView(PauseScreen.VIEWS.CONTROLS_REMAPPING_KM);
        Run(0.1f);
        Answer(Key.K);
        Bindings.Load();
        Assert.Equal(Key.K, first.Key);
        Answer(Key.Escape);
        Assert.Equal(Key.K, first.Key);
        Assert.True(PauseScreen.Instance.preventClose);
        Press(Key.Up);              // to the last row: all as it was
        Press(Key.Enter);
        Bindings.Load();
        Assert.Equal(first.Default, first.Key);

        static void Answer(Key key)
        {
            Press(Key.Enter);
            Run(0.15f);
            Press(key);
            Run(0.15f);
        }
    }
}
