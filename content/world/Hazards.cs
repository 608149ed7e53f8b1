/*
 * Builds machines, lasers and vapours, each from a component that runs it and the parts this
 * component needs: moving objects, effects, lamps and sounds. The templates only assemble and hand
 * over references and numbers; movement, timing and harm are left to the components. What has to
 * move sits in a child of its own, so that the object itself stays where the map put it. The
 * lasers share a path: AddHead makes the moving head of both cannons, and Arm gives them and the
 * wall laser a beam, a starting point and a sound.
 */
namespace Drossen.Content;

/// <summary>Machines and vapours that hurt whoever is near, also those who hunt the player.</summary>
internal static class Hazards
{
    /// <summary>
    /// Shared by the broad rail and both edges of a saw's way, so a change here recolours all
    /// three.
    /// </summary>
    private static readonly Finish _marked = new(Pattern.Roof, Color.Parse("#E0A828"), 0.4f);

    /// <summary>`way=-10,0,0,10,0,0` is its rail: right, up and ahead for each point. `pathDuration=3 pathEndPause=1.2`; with `pingPong=no` it goes round, on a way that ends where it began.</summary>
    [Template("Objects/Misc/CircularSaw")]
    private static void CircularSaw(SceneObject o)
    {
        var saw = o.Add<CircularSawFollowingSpline>();
        // Blade, sparks, light and sound hang on the carriage and travel with it, while the rails
        // are children of the object and stay behind.
        saw._carriage = o.AddChild("Carriage");
        saw._carriage.Add<Renderer>().Model = "SawCarriage";
        saw._visibleInvisibleTrigger = saw._carriage.Add<VisibleInvisibleTrigger>();
        saw._saw = saw._carriage.AddAt("Saw", new(0, 1.2f, 0));
        // This quarter turn and the one of the blade below cancel out: the model stands upright as
        // it was made, but the Saw object between them has tipped axes. Changing one without the
        // other tilts the blade.
        saw._saw.Transform.LocalAngles = new(-90, 0, 0);
        var blade = saw._saw.AddChild("Blade");
        blade.Transform.LocalAngles = new(90, 0, 0);
        blade.Add<Renderer>().Model = "SawBlade";
        saw._sparks = saw._carriage.AddAt("Sparks", new(0, 0.4f, 0)).AddEffect("electric/grind");
        saw._carriage.AddLight(new(0, 4, 0), "#FFB060", 1.2f, 14);
        saw._audioSource = saw._carriage.Add<AudioSource>();
        (saw._audioSource.Clip, saw._audioSource.Loop, saw._audioSource.AutoPlay, saw._audioSource.Range) = (Resources.Clip("Audio/Sfx/Environment/saw-runs"), true, true, 45);
        // The scale flattens each tube: the broad one rises 0.75 * 0.03 = 0.0225, the narrow dark
        // one 0.3 * 0.2 = 0.06, so the dark one shows above the broad one instead of being buried
        // in it.
        saw._rails = [AddRail(0.75f, 0.03f, _marked), AddRail(0.3f, 0.2f, new(Pattern.Trim, Color.Parse("#15181A"), 0.5f))];

        (saw._leftEdge, saw._rightEdge) = (AddRail(0.12f, 0.2f, _marked), AddRail(0.12f, 0.2f, _marked));

        Tube AddRail(float radius, float height, Finish finish)
        {
            var rail = o.AddChild("Rail");
            rail.Transform.LocalScale = new(1, height, 1);
            rail.Add<Renderer>().Cast = false;          // it is too flat
            var tube = rail.Add<Tube>();
            (tube.Radius, tube.Finish) = (radius, finish);
            return tube;
        }
    }

    /// <summary>Stands across a way three cells wide. `activationDelay=2` sets neighbours apart.</summary>
    [Template("Objects/Misc/HydraulicPress")]
    private static void HydraulicPress(SceneObject o)
    {
        var press = o.Add<HydraulicPress>();
        var frame = o.AddChild("Frame");
        frame.Add<Renderer>().Model = "PressFrame";
        press._visibleInvisibleTrigger = frame.Add<VisibleInvisibleTrigger>();
        press._movingPartRight = AddJaw(o, 0);
        press._movingPartLeft = AddJaw(o, 180);
        // Lamps and light share one object, so the press can handle the whole warning through a
        // single reference.
        press._warning = o.AddChild("Warning");
        press._warning.Add<Renderer>().Model = "PressLamps";
        press._warning.AddLight(new(0, 5, 0), "#FF3018", 3, 18);
        press._sparks = o.AddAt("Sparks", new(0, 2, 0)).AddEffect("hits/sparks");
        press._audioSource = o.Add<AudioSource>();
        press._audioSource.Range = 45;
        // Each housing is 2.7 wide around 4.65, so it reaches from 3.3 to 6 on its side and leaves
        // the middle to the jaws.
        foreach (float side in (ReadOnlySpan<float>)[-4.65f, 4.65f])
        {
            var housing = o.AddAt("Housing", new(side, 0, 0));
            housing.Layer = Layers.Number("Environment");
            Closings.AddBox(housing, 2.7f, 5);
        }
        // The posts cover 2 to 3 on each side, which leaves a gap 4 wide to walk through. In depth
        // they begin at 2.5, where the housings end and clear of the jaws, which reach 2.1.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-2.5f, -3), (2.5f, -3), (-2.5f, 3), (2.5f, 3)])
        {
            var post = o.AddAt("Post", new(x, 0, z));       // whoever comes from the side would stand before an open jaw
            post.Layer = Layers.Number("Environment");
            Closings.AddBox(post, 1, 1);
        }
    }

    private static SceneObject AddJaw(SceneObject o, float yaw)
    {
        // The yaw sits on a parent, so both jaws have the same local axes: one local shift moves
        // them in opposite directions.
        var side = o.AddChild("Side");
        side.Transform.LocalAngles = new(0, yaw, 0);
        var jaw = side.AddChild("Jaw");
        jaw.Layer = Layers.Number("Environment");
        jaw.Add<Renderer>().Model = "PressJaw";
        // The box covers 0 to 3 along the jaw's own x. With the other side turned by 180 the two
        // meet at the middle, so the press is built closed.
        var box = jaw.Add<BoxCollider>();
        (box.Center, box.Size) = (new(1.5f, 2.1f, 0), new(3, 4.2f, 4.2f));
        // A kinematic body is moved by code and not pushed about by forces.
        jaw.Add<Body>().IsKinematic = true;
        return jaw;
    }

    /// <summary>For walls. `rests=3` lets it blow in bursts of `blows=1.8` seconds, `disableWithObjectiveCompleteId=` names the objective that ends it.</summary>
    [Template("Objects/Misc/PipesSteam")]
    private static void PipesSteam(SceneObject o)
    {
        var steam = o.Add<PipesSteam>();
        o.AddChild("Mouth").Add<Renderer>().Model = "SteamMouth";
        o.AddChild("Mark").Add<Renderer>().Model = "SteamMark";
        (steam._particles, steam._leak) = (AddSteam("steam/blast"), AddSteam("steam/leak"));
        (steam._halfWidth, steam._to) = (1.7f, 11);
        steam._audioSource = o.Add<AudioSource>();
        steam._audioSource.Range = 40;

        // Blast and leak come from the same point, just before the mouth, so changing from one to
        // the other does not shift the steam.
        ParticleSystem AddSteam(string effect) => o.AddAt("Steam", new(0, 2.6f, 1.4f)).AddEffect(effect);
    }

    /// <summary>Lies in the floor, 24 long and 6 wide; its far end is the fire. `cargo=C` goes into it once, `switchesListened=s` ends it.</summary>
    [Template("Objects/Misc/FeedBelt")]
    private static void FeedBelt(SceneObject o)
    {
        var belt = o.Add<FeedBelt>();
        o.AddChild("Frame").Add<Renderer>().Model = "FeedBeltFrame";
        belt._slats = o.AddChild("Slats");
        belt._slats.Add<Renderer>().Model = "FeedBeltSlats";
        // The number is the place along the belt, and its remainder the place across. The
        // remainder keeps its sign in C#, so -10, -2 and 6 give -2, -2 and 2, all within the
        // belt's half width of 3. The pieces lie 8 apart, a third of its length, which keeps the
        // gaps even if they go round.
        foreach (var (model, way) in ((string, float)[])[("SheetBody", -10), ("CoatPile", -2), ("SheetBody", 6)])
        {
            var piece = o.AddAt("Piece", new(way % 4, 0.2f, way));
            piece.Add<Renderer>().Model = model;
            belt._pieces.Add(piece);
        }
        // The fire burns from the start. The flare beyond it is not told to play at once and is
        // left to the belt; its half turn makes it face back along the belt.
        belt._fire = o.AddAt("Fire", new(0, 1, 11)).AddEffect("fire/flame", playsAtOnce: true);
        belt._flare = o.AddAt("Flare", new(0, 2.5f, 12.5f)).AddEffect("fire/feed");
        belt._flare.Transform.LocalAngles = new(0, 180, 0);
        belt._audioSource = o.Add<AudioSource>();
        (belt._audioSource.Clip, belt._audioSource.Loop, belt._audioSource.AutoPlay, belt._audioSource.Range, belt._audioSource.Volume) = (Resources.Clip("Audio/Sfx/Environment/belt-runs"), true, true, 45, 0.5f);
    }

    /// <summary>Lies on the floor, 8 to each side.</summary>
    [Template("Objects/Misc/PoloniumGas")]
    private static void PoloniumGas(SceneObject o)
    {
        // The field is a square of 11 by 11 around the object: 5.5 to each side, and from 5.5
        // behind to 5.5 ahead.
        var gas = o.Add<PoloniumGas>();
        (gas._halfWidth, gas._from, gas._to) = (5.5f, -5.5f, 5.5f);
        gas._particles = o.AddEffect("steam/polonium", playsAtOnce: true);
        o.AddLight(new(0, 4, 0), "#A8E040", 1.1f, 24);
    }

    /// <summary>`scale=36,1,2 disableWithObjectiveCompleteId=TurnOffSteamValves`</summary>
    [Template("Objects/Misc/SteamInstaKillArea")]
    private static void SteamInstaKillArea(SceneObject o)
    {
        Volumes.Add<SteamInstaKillArea>(o);
        // Replaces the size of the box that Volumes.Add has to have made before. With a scale of
        // 36,1,2 the area becomes 36 wide, 6 high and only 0.8 deep.
        o.Get<BoxCollider>()!.Size = new(1, 6, 0.4f);       // nobody dies before he is over the line
        o.AddChild("Edges").Add<Renderer>().Model = "SteamLine";
    }

    /// <summary>Stands free: `speed=36` degrees a second, `switchesListened=s` ends it, `pauseRanges=4,12` lets it pause.</summary>
    [Template("Objects/Misc/LaserCannonRotating")]
    private static void LaserCannonRotating(SceneObject o)
    {
        o.AddChild("Foot").Add<Renderer>().Model = "LaserFoot";
        o.Layer = Layers.Number("Environment");
        // The capsule stands on the floor and reaches up to 5. It belongs to the object and not to
        // the head, so turning the head does not move it.
        var shape = o.Add<CapsuleCollider>();
        (shape.Center, shape.Radius, shape.Height) = (new(0, 2.5f, 0), 1.8f, 5);
        var cannon = o.Add<IndustrialLaserCannonRotating>();
        (cannon._rotatingObject, cannon._speed) = (AddHead(cannon), 36);
    }

    /// <summary>On a rail that runs to its right: `range=20 speed=6`</summary>
    [Template("Objects/Misc/LaserCannonSliding")]
    private static void LaserCannonSliding(SceneObject o)
    {
        // Only the head slides; the rail is a child of the object and stays. Speed is in units
        // here, not in degrees as for the rotating one.
        var cannon = o.Add<IndustrialLaserCannonSliding>();
        (cannon._slidingObject, cannon._speed) = (AddHead(cannon), 6);
        cannon._rail = o.AddChild("Rail");
        cannon._rail.Add<Renderer>().Model = "LaserRail";
    }

    private static SceneObject AddHead(IndustrialLaserCannon cannon)
    {
        var head = cannon.Object.AddAt("Head", new(0, 3, 0));
        head.Add<Renderer>().Model = "LaserHead";
        // The muzzle is a child of the head, so the point where the beam starts turns or slides
        // with it.
        Arm(cannon, head.AddAt("Muzzle", new(0, 0, 2.2f)));
        // Starts at strength 0, so it gives no light until the cannon raises it.
        cannon._pointLight = head.AddLight(new(0, 1.5f, 4), "#C060FF", 0, 24);
        return head;
    }

    /// <summary>Hangs on a wall and burns across the way before it.</summary>
    [Template("Objects/Misc/WallLaser")]
    private static void WallLaser(SceneObject o)
    {
        o.AddChild("Body").Add<Renderer>().Model = "LaserWall";
        var laser = o.Add<IndustrialWallLaser>();
        Arm(laser, o.AddAt("Muzzle", new(0, 3, 1.8f)));
        // A separate object, so the laser can change its lamp without touching the body. The light
        // below is not handed over, unlike that of the cannons.
        laser._emissive = o.AddChild("Lamp");
        laser._emissive.Add<Renderer>().Model = "LaserWallLamp";
        o.AddLight(new(0, 4, 4), "#C060FF", 1.4f, 20);
    }

    /// <summary>
    /// Beam and sound go onto the laser's own object, and only the starting point comes from the
    /// muzzle. Callers must therefore have added the laser component before.
    /// </summary>
    private static void Arm(MountedLaser laser, SceneObject muzzle)
    {
        var beam = laser.Object.Add<LaserRifleExperimental>();
        beam._enemiesFactor = 3;
        (laser._laser, laser._shootStartPoint, laser._audioSource) = (beam, muzzle.Transform, laser.Object.Add<AudioSource>());
        laser._audioSource.Range = 45;
    }
}
