/*
 * Builds switches of many kinds from a few shared shapes. A template method picks the component
 * type, and the calls run through AddConsole, AddLever or AddWallSwitch, or go directly to Add.
 * Add puts the component on the object, then gives it its lamp and light. Shapes with a handle
 * call AddHandle afterwards, since it looks up the switch that Add has made.
 */
namespace Drossen.Content;

/// <summary>One use each. Doors, lasers and scripts listen: `switchesListened=s`.</summary>
internal static class Switches
{
    [Template("Objects/Misc/Switch")]
    private static void Switch(SceneObject o) => AddConsole<BaseSwitch>(o);

    /// <summary>`objectiveId=` tells which objective it completes.</summary>
    [Template("Objects/Misc/ObjectiveSwitch")]
    private static void ObjectiveSwitch(SceneObject o) => AddConsole<CustomObjectiveSwitch>(o);

    [Template("Objects/Misc/LeverSwitch")]
    private static void LeverSwitch(SceneObject o) => AddLever<BaseSwitch>(o);

    [Template("Objects/Misc/ObjectiveLever")]
    private static void ObjectiveLever(SceneObject o) => AddLever<CustomObjectiveSwitch>(o);

    /// <summary>For walls.</summary>
    [Template("Objects/Misc/WallSwitch")]
    private static void WallSwitch(SceneObject o) => AddWallSwitch<BaseSwitch>(o);

    [Template("Objects/Misc/ObjectiveWallSwitch")]
    private static void ObjectiveWallSwitch(SceneObject o) => AddWallSwitch<CustomObjectiveSwitch>(o);

    /// <summary>`keyItemId=` tells what it asks for, `destroyKeyItemAfterUse=yes` that it keeps it.</summary>
    [Template("Objects/Misc/KeySwitch")]
    private static void KeySwitch(SceneObject o)
    {
        var lockSymbol = o.Add<POISymbol>();
        lockSymbol._symbol = MapTemplates.AddSign(o, MapSign.Kind.LOCK);
        // Add returns the new switch, so the map symbol listens to exactly this one.
        lockSymbol._switchListened = Add<SwitchWithKeyItem>(o, "SwitchKey", new(0.3f, 2.85f, 0.05f));
    }

    /// <summary>For walls. `pickableItemIdWithCode=Level1_Item4` names the document that tells its code, which must lie in the level.</summary>
    [Template("Objects/Misc/NumericPad")]
    private static void NumericPad(SceneObject o) => Add<WallNumericPad>(o, "NumericPad", new(0, 4.05f, 0.2f));

    [Template("Objects/Misc/NumericPadPost")]
    private static void NumericPadPost(SceneObject o) => Add<WallNumericPad>(o, "NumericPadPost", new(0, 3.9f, -1.05f));

    [Template("Objects/Misc/AntennasConsole")]
    private static void AntennasConsole(SceneObject o) => AddConsole<AntennasAlignmentConsole>(o);

    [Template("Objects/Misc/BotanicalLabConsole")]
    private static void BotanicalLabConsole(SceneObject o) => AddConsole<BotanicalLabConsole>(o);

    /// <summary>`poiSymbol=j` takes its own mark from the map when the depot is flushed.</summary>
    [Template("Objects/Misc/FlushConsole")]
    private static void FlushConsole(SceneObject o) => AddConsole<FlushControlRoomConsole>(o);

    [Template("Objects/Misc/TransportCenterConsole")]
    private static void TransportCenterConsole(SceneObject o) => AddConsole<TransportCenterConsole>(o);

    [Template("Objects/Misc/SSLWConsole")]
    private static void SSLWConsole(SceneObject o) => AddConsole<SSLWCenterAngledConsole>(o);

    /// <summary>Doors listen to it.</summary>
    [Template("Objects/Misc/WarehouseConsole")]
    private static void WarehouseConsole(SceneObject o) => AddConsole<SpaceCenterWarehouseSwitch>(o);

    /// <summary>
    /// Also used for consoles that belong to one place, such as the shield's. `T` must derive from
    /// BaseSwitch, because Add fills fields of that class. The component isn't returned; a caller
    /// that needs it gets it from the object.
    /// </summary>
    internal static void AddConsole<T>(SceneObject o) where T : BaseSwitch, new() => Add<T>(o, "ConsoleStanding", new(0, 3.15f, -0.25f));

    private static void AddLever<T>(SceneObject o) where T : BaseSwitch, new()
    {
        // Must come before the handle: AddHandle asks the object for its BaseSwitch and would find
        // none yet.
        Add<T>(o, "SwitchLever", new(0, 2.2f, -0.45f));
        AddHandle(o, new(0, 2.1f, 0.1f));
    }

    internal static void AddWallSwitch<T>(SceneObject o) where T : BaseSwitch, new()
    {
        const float SEEN_FROM_FAR = 2;
        Add<T>(o, "SwitchWall", new(-0.8f, 4.25f, 0.5f));      // the handle's ball would hide it in the middle
        // Sets the scale to 2 on all three axes, replacing whatever the lamp was made with. It can
        // only run after Add has filled `_lightRenderer`.
        o.Get<T>()!._lightRenderer.Transform.LocalScale = new(SEEN_FROM_FAR);
        AddHandle(o, new(0, 3, 1));
    }

    /// <summary>
    /// `lamp` is a place in the object's own space and depends on the model, so a new model needs
    /// its own. Callers outside use this directly for switches with an unusual body.
    /// </summary>
    internal static T Add<T>(SceneObject o, string model, Vector3 lamp) where T : BaseSwitch, new()
    {
        var used = Interactables.Add<T>(o, model);
        Interactables.StopShots(o);
        used._lightRenderer = Interactables.AddLamp(o, lamp);
        // The light is placed from the lamp, 1 higher and 0.5 further along z: a console's lamp at
        // (0, 3.15, -0.25) gets its light at (0, 4.15, 0.25). Moving the lamp moves both.
        used._light = o.AddLight(lamp + new Vector3(0, 1, 0.5f), "#59E8FF", 0.9f, 14);
        return used;
    }

    /// <summary>Leans forward until the switch is used.</summary>
    private static void AddHandle(SceneObject o, Vector3 place)
    {
        var handle = o.AddAt("Lever", place);
        handle.Transform.LocalAngles = new(45, 0, 0);
        handle.Add<Renderer>().Model = "Lever";
        // The component sits on the switch's object and turns the child. Asking for the base class
        // lets one helper serve switches of different types, but the switch has to be there
        // already.
        var lever = o.Add<AnimatedLever>();
        (lever._lever, lever._baseSwitchListened) = (handle, o.Get<BaseSwitch>()!);
    }
}
