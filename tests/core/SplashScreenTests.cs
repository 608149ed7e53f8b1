/*
 * Goes through the splash screen by one press for each stage: the warning, the memory test, the
 * story, the logo and then StartScreen.
 */
using Drossen.Content;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class SplashScreenTests : GameFixture
{
    private static Label Text => Scenes.First<SplashScreen>()!.Page;

    private static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    /// <summary>
    /// Holding and letting go take 0.1 s each, so that the screen sees both and the next press
    /// counts as a new one.
    /// </summary>
    private static void Press(Key key)
    {
        Input.Set(key, 1);
        Run(0.1f);
        Input.Set(key, 0);
        Run(0.1f);
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.South)]
    public void Each_press_skips_one_stage_and_the_story_waits_for_its_reader(Key key)
    {
        Contents.Register();
        GameData.RedoingIntro = false;
        Scenes.Load("SplashScreen");
        Run(1);
        Assert.Equal(GameData.Locale.epilepsyWarning, Text.Text);
        Press(key);
        Assert.Contains("Memory test", Text.Text);
        Press(key);
        // A minute is enough for the whole story to appear, and it must still be there afterwards:
        // time alone doesn't turn this page.
        Run(60);
        Assert.Equal((GameData.Locale.introStory, GameData.Locale.introStory.Length), (Text.Text, Text.Shown));
        Press(key);
        Assert.Equal((false, true), (Text.IsActive, Scenes.Find("SplashScreen/Logo")!.Get<Label>()!.Enabled));
        Press(key);
        Run(0.5f);
        Assert.Equal("StartScreen", Scenes.Current);
    }
}
