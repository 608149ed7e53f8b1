namespace Drossen.Content;

/// <summary>What only the rooms of the daily challenge have.</summary>
internal static class DailyThings
{
    [Template("Objects/Misc/DailyChallengeWave")]
    private static void Wave(SceneObject o) => o.Add<DailyChallengeWave>();

    /// <summary>`_radius` tells how far from it boxes land.</summary>
    [Template("Objects/Level/SupplyArea")]
    private static void SupplyArea(SceneObject o) => o.Add<DailyChallengeSupplyBoxSpawnArea>();

    /// <summary>Begins the run: `doors=` names those that shut.</summary>
    [Template("Objects/Level/DailyChallengeTrigger")]
    private static void Trigger(SceneObject o) => Volumes.Add<DailyChallengeTrigger>(o);

    /// <summary>In a passage five cells wide.</summary>
    [Template("Objects/Misc/DailyChallengeDoor")]
    private static void Door(SceneObject o) => Doors.AddGate(o.Add<DailyChallengeDoor>());

    [Template("Objects/Misc/DailyChallengeSupplyBox")]
    private static void SupplyBox(SceneObject o)
    {
        var box = Containers.AddCrate<DailyChallengeSupplyBox>(o, "LootCrateMilitaryInPlay", "LootCrateMarks", "Lid", "dailyChallengeSupplyBox");
        box._excludeFromStats = true;
        box._fallingObject = o.Child("Body")!;
        foreach (var glow in box._blinkingParts)
            glow.SetParent(box._fallingObject, keepWorld: false);
        box._fallingObject.AddLight(new(0, 9, 0), "#8CFF5A", 3, 30);        // seen from across the room
        (box._fallIndicator, box._crater) = (Show("WarningRing"), Show("Crater"));
        box._fallIndicator.Transform.LocalScale = new(0.6f);
        box._boxCollider = o.Get<BoxCollider>()!;
        box._smokePS = o.AddEffect("dust/smoke");

        SceneObject Show(string model)
        {
            var part = o.AddChild(model);
            part.Add<Renderer>().Model = model;
            return part;
        }
    }

    [Template("Objects/Misc/TimeoutSwitch")]
    private static void TimeoutSwitch(SceneObject o) => Switches.AddConsole<DailyChallengeRoomTimeoutSwitch>(o);

    /// <summary>Faces its receiver. `powerSwitch=` names the switch.</summary>
    [Template("Objects/Misc/DailyChallengeRoom2Laser")]
    private static void Laser(SceneObject o) => RoomLasers.Add<DailyChallengeRoom2Laser>(o);

    [Template("Objects/Misc/DailyChallengeRoom2LaserReceiver")]
    private static void Receiver(SceneObject o) => RoomLasers.AddReceiver<DailyChallengeRoom2LaserReceiver>(o);

    /// <summary>`ind=1` to 4: which quarter of the picture it shows.</summary>
    [Template("Objects/Props/FleshDisposalLabel")]
    private static void Label(SceneObject o)
    {
        var label = o.Add<DailyChallengeFleshDisposalCenterWallLabel>();
        var sheet = o.AddAt("Sheet", new(0, 0, 1.4f));
        (sheet.Transform.LocalAngles, sheet.Transform.LocalScale) = (new(55, 180, 0), new(1.9f, 1.9f, 1));      // leans out of the wall, to be read from above
        label._meshRenderer = sheet.Add<Renderer>();
        (label._meshRenderer.Mesh, label._meshRenderer.Cast) = (Marks.Quad, false);
        label._meshRenderer.Material = _labels;
    }

    private static readonly Material _labels = new() { Name = "FleshDisposalLabels", Picture = Resources.Picture("Signs/FleshDisposal") };
}
