/*
 * Gives each test a fresh player with 100 health in an empty level, and moves the loop on in steps
 * of 1/60 s.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

/// <summary>A volunteer in an empty level, with the display over play.</summary>
public abstract class HudFixture : GameFixture
{
    protected PlayerMain Player { get; }

    protected HudFixture()
    {
        Contents.Register();
        LevelStage.Prepare("Level0");
        GameData.SaveGameData.health = 100;
        Player = LevelStage.Begin(default);
        Run(0.05f);
    }

    protected static void Run(float seconds)
    {
        // The margin of 0.001 swallows rounding errors: 0.1 s makes six frames, not seven.
        for (; seconds > 0.001f; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    protected static void Press(Key key)
    {
        // Down for one frame and up for the next, so the same key can be pressed again at once.
        Input.Set(key, 1);
        Loop.Frame(1 / 60f);
        Input.Set(key, 0);
        Loop.Frame(1 / 60f);
    }
}
