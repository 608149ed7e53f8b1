/*
 * Sorts components by the hooks their class overrides, so that each list in the loop holds only
 * those with something to run. Add files a component under its hooks, and Loop.Frame calls Merge
 * once, before it calls the lists.
 */
namespace Engine;

internal static class HookLists
{
    internal static readonly HookList Start = new(Hook.Start), Physics = new(Hook.Physics), Frame = new(Hook.Frame), LateFrame = new(Hook.LateFrame);

    internal static void Add(Component component)
    {
        var hooks = component.Hooks;
        // A component without a start hook counts as started at once; HasStarted keeps later Adds
        // from queueing it for Start again.
        if (!component.HasStarted)
        {
            if (hooks.Has(Hook.Start))
                Start.Add(component);
            else
                component.HasStarted = true;
        }
        if (hooks.Has(Hook.Physics))
            Physics.Add(component);
        if (hooks.Has(Hook.Frame))
            Frame.Add(component);
        if (hooks.Has(Hook.LateFrame))
            LateFrame.Add(component);
    }

    internal static void Merge()
    {
        Start.Merge();
        Physics.Merge();
        Frame.Merge();
        LateFrame.Merge();
    }

    internal static void Reset()
    {
        Start.Clear();
        Physics.Clear();
        Frame.Clear();
        LateFrame.Clear();
    }
}
