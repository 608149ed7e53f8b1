using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

/// <summary>A volunteer among all things, who plays with keys.</summary>
public abstract class PuzzleFixture : GameFixture
{
    protected PlayerMain Player { get; }

    protected PuzzleFixture()
    {
        Contents.Register();
        Player = ThingsYard.Open();
        Run(0.1f);
    }

    protected static void Run(float seconds)
    {
        for (; seconds > 0.001f; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    protected static void Press(params Key[] keys)
    {
        foreach (var key in keys)
        {
            Input.Set(key, 1);
            Input.Type(new(key));
            Loop.Frame(1 / 60f);
            Input.Set(key, 0);
            Loop.Frame(1 / 60f);
        }
    }

    /// <summary>With the left button, where the middle of an element is.</summary>
    protected static void Click(Component place)
    {
        var rect = place.Get<Element>()!.Rect;
        Input.MoveMouse((rect.Min + rect.Max) / 2);
        Press(Key.MouseLeft);
    }
}
