/*
 * Drives the pausing views of the running game by key presses and timed frames, and checks when
 * play stops and when it goes on. Press and Run come from HudFixture; AssertPlays then reads the
 * static game state, in which time scale, pause flag and current view must agree. The delays are
 * part of what is tested, since a view takes time to vanish and keys may arrive meanwhile.
 */
namespace Drossen.Tests;

/// <summary>
/// xUnit runs the classes of one collection one after another, which they need because they share
/// static state such as GameData and Time.
/// </summary>
[Collection("one game at a time")]
public class OverviewTests : HudFixture
{
    private static void AssertPlays(bool plays)
    {
        Assert.Equal(plays ? 1 : 0, Time.Scale);
        Assert.Equal(!plays, GameData.GamePaused);
        Assert.Equal(plays, GameData.CurrentOverview == null);
    }

    [Fact]
    public void Back_closes_a_view_once_and_the_last_press_counts()
    {
        int closed = 0;
        EventManager.OnInGameOverviewHidden.Add(() => closed++);
        Press(Key.I);
        AssertPlays(false);
        Press(Key.Escape);
        Run(0.2f);
        Press(Key.Escape);
        // The game must still stand 0.25 s after the second press and run again 0.4 s after it.
        // The handler counts one closing for the two presses.
        Run(0.25f);
        AssertPlays(false);
        Run(0.15f);
        AssertPlays(true);
        Assert.Equal(1, closed);
    }

    [Fact]
    public void What_is_pressed_while_a_view_vanishes_is_done_after_it()
    {
        Press(Key.I);
        Run(0.5f);
        Press(Key.I);
        // W stays down to the end, while Space is struck once, 0.1 s after the view began to close
        // and before play goes on.
        Input.Set(Key.W, 1);
        Run(0.1f);
        Press(Key.Space);
        Run(0.15f);
        AssertPlays(false);
        Run(0.2f);
        Assert.True(Player.Dashing);
    }

    [Fact]
    public void Whoever_turns_to_another_window_comes_back_to_a_game_that_waits()
    {
        Input.Leave();
        Run(1);
        Assert.True(PauseScreen.Instance.Shown);
        AssertPlays(false);
    }

    /// <summary>A puzzle that is solved closes by itself; a level begins by itself.</summary>
    [Fact]
    public void Nothing_plays_on_while_the_player_is_in_another_window()
    {
        Press(Key.I);
        Run(0.5f);
        Input.Leave();
        Run(0.1f);
        GameData.CurrentOverview!.Hide();
        Run(1);
        Assert.True(PauseScreen.Instance.Shown);
        Input.Return();
        Press(Key.Escape);
        Run(1);
        AssertPlays(true);
    }

    [Theory]
    [InlineData(Key.I, Key.Tab)]
    [InlineData(Key.Tab, Key.I)]
    public void Inventory_and_map_take_each_others_place_without_a_frame_of_play(Key first, Key second)
    {
        Press(first);
        var before = GameData.CurrentOverview;
        // The handler changes the time scale when the first view is gone; the second must still
        // hold it at 0 in the 40 frames checked, about 0.67 s.
        EventManager.OnInGameOverviewHidden.Add(() => TimeManager.Instance.ChangeTimeScale(0.4f));       // as an ability does that goes on
        Press(second);
        for (int i = 0; i < 40; i++)
        {
            Loop.Frame(1 / 60f);
            AssertPlays(false);
        }
        Assert.NotSame(before, GameData.CurrentOverview);
    }

    [Fact]
    public void Views_below_the_pause_menu_keep_back_for_themselves()
    {
        Press(Key.Escape);
        Run(0.4f);
        PauseScreen.Instance.ChangeView(PauseScreen.View.TERMINATE_VOLUNTEER_CONFIRM);
        Run(0.05f);
        // This press only leaves the confirmation; the next one closes the menu.
        Press(Key.Escape);
        Run(0.5f);
        Assert.True(PauseScreen.Instance.Shown);
        Assert.False(PauseScreen.Instance.PreventClose);
        Press(Key.Escape);
        Run(0.5f);
        AssertPlays(true);
    }

    /// <summary>It can be opened in the very frame in which the screen has become black.</summary>
    [Fact]
    public void The_end_of_a_level_closes_what_is_open_before_the_next_scene()
    {
        Press(Key.I);
        // No frame runs before the check, so the view must be closed within the dispatch itself.
        EventManager.OnLevelComplete.Dispatch();
        AssertPlays(true);
    }

    [Fact]
    public void Death_closes_what_is_open_and_gives_the_other_sounds_their_voice_back()
    {
        var source = new SceneObject("Radio").Add<AudioSource>();
        (source.Clip, source.Loop, source.Volume) = (Resources.Clip("Audio/Sfx/UI/in-game-overview-loop"), true, 0.7f);
        source.Play();
        Press(Key.I);
        // An open view mutes the source through its volume, so the old value has to be remembered
        // and put back: 0.7, not 1.
        Assert.Equal(0, source.Volume);
        EventManager.OnGameOver.Dispatch();
        Run(0.5f);
        AssertPlays(true);
        Assert.Equal(0.7f, source.Volume);
    }
}
