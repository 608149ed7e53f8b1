/*
 * Fills scene objects with the parts and numbers of the giant eye's fight, one method for each
 * template path. GiantEye builds the boss in a fixed order: the container first, then AddBall,
 * which hangs ball, lids, muzzle and pupil in it, then AddEffects, which looks up what AddBall
 * made. The helpers pass their results on through the fields of the eye. The ray, melt, stain,
 * remains and breakwater stand alone and share no state with the boss.
 */
namespace Drossen.Content;

/// <summary>The eye in the sea, and what belongs to its beach.</summary>
internal static class GiantEyeTemplates
{
    private const float SIZE = 1.3f;

    [Template("Objects/Enemies/GiantEye")]
    private static void GiantEye(SceneObject o)
    {
        o.Name = "GiantEye";
        // Speed 0, the kinematic body and _isRooted belong together: the eye fights from one spot.
        // Its box is centred at y 2 and 13 high, so it runs from -4.5, below the origin, up to
        // 8.5.
        var eye = EnemyBody.Add<GiantEye>(o, "GiantEyeball", radius: 5.5f, speed: 0);
        (eye._life, eye._points, eye._healthBarType, eye._isRooted) = (6400, 2500, AbstractEnemy.HealthBarType.BOSS, true);
        (eye._body.IsKinematic, eye._boxCollider.Center, eye._boxCollider.Size) = (true, new(0, 2, 0), new(12, 13, 12));
        EnemyBody.SetDeath(eye, "GiantEye");
        (eye._achievement, eye._music, eye._musicVolume, eye._musicIsBare) = (SteamAchievementsManager.Ach_Eye, "giant-eye-loop", 0.15f, true);
        (eye._dropCashProbability, eye._totalCashValue) = (100, 500);

        eye._eyeballContainer = o.AddChild("EyeballContainer");
        AddBall(eye);
        AddEffects(eye);
        eye._laserRifleGiantEye = o.Add<LaserRifleGiantEye>();
        eye._unfilteredAudiosource = o.AddChild("Voice").Add<AudioSource>();
        eye._roots = o.AddChild("Roots");
        eye._roots.Transform.LocalScale = new(1.5f);
        Show(eye._roots, "GiantEyeRoots");
    }

    /// <summary>The ball rolls within its container; lids and pupil with it.</summary>
    private static void AddBall(GiantEye eye)
    {
        var ball = eye._eyeballContainer.AddChild("Ball");
        ball.Transform.LocalScale = new(SIZE);
        eye._animator.Object.SetParent(ball, keepWorld: false);
        var lids = eye._lids = ball.Add<GiantEyeLids>();
        (lids._upper, lids._lower) = (ball.AddChild("UpperLid"), ball.AddChild("LowerLid"));
        Show(lids._upper, "GiantEyeLid");
        Show(lids._lower, "GiantEyeLid");
        // Both lids show the same model; at 0.97 the lower one lies just inside the upper, so
        // their surfaces don't coincide where they overlap.
        lids._lower.Transform.LocalScale = new(0.97f);
        eye._light = ball.AddLight(new(0, 2, 11), "#FFA030", 1.3f, 34);
        eye._shootStartPoint = ball.AddAt("Muzzle", new(0, 0, 6.6f)).Transform;

        // A sibling of the ball, so SIZE does not reach it: the hit box spans z 6.5 to 9.5 in the
        // container. The visible slit hangs in the scaled ball at 6.55 * 1.3, about 8.5, and so
        // lies within it. With a life of int.MaxValue, ordinary hits don't use the part up.
        var pupil = eye._eyeballContainer.AddAt("Pupil", new(0, 0, 8));
        pupil.Layer = Layers.Number("Enemies");
        var part = eye._pupil = pupil.Add<GiantEyePupil>();
        (part._mainEnemy, part._life, part._bodyShare, part._boxCollider) = (eye, int.MaxValue, 2, pupil.Add<BoxCollider>());
        (part._boxCollider.Size, part._boxCollider.IsTrigger) = (new(6, 12, 3), true);
        part._meshRenderer = Show(ball.AddAt("Slit", new(0, 0, 6.55f)), "GiantEyePupil");
    }

    private static void AddEffects(GiantEye eye)
    {
        // Found by name on the ball, which carries the lids: renaming "Muzzle" in AddBall makes
        // this null, and the ! only silences the compiler.
        eye._charge = eye._lids.Object.Child("Muzzle")!.AddEffect("eye/charge");
        eye._sea = eye.Object.AddChild("Sea").AddEffect("eye/boil");
        eye._surge = eye.Object.AddChild("Surge").AddEffect("eye/surge");
        eye._sand = eye.Object.AddChild("Sand").AddEffect("eye/sand");
        var barrier = eye._eyeballContainer.AddChild("Barrier");
        // The damage of 8 is tied to the barrier's particles alone; the veil gets no such
        // component.
        var touching = barrier.Add<TouchingParticles>();
        (touching._particles, touching._damage) = (eye._laserBarrierPS = barrier.AddEffect("eye/barrier"), 8);
        eye._veil = barrier.AddChild("Veil").AddEffect("eye/veil");
        eye._veil.CollidesWith = eye._laserBarrierPS.CollidesWith = Layers.Mask("Environment");
    }

    private static Renderer Show(SceneObject o, string model)
    {
        var renderer = o.Add<Renderer>();
        (renderer.Model, renderer.Mark) = (model, ClassMark.Enemy);
        return renderer;
    }

    [Template("Objects/WeaponsExtra/GiantEyeLaserRifleRay")]
    private static void Ray(SceneObject o)
    {
        var ray = o.Add<GiantEyeLaserRifleRay>();
        Beams.Fill(ray);
        ray._burn = o.AddChild("Burn").AddEffect("eye/burn");
        ray._light = o.AddLight(default, "#FF7030", 2.5f, 30);
    }

    [Template("Objects/Misc/GiantEyeMeltParticles")]
    private static void Melt(SceneObject o)
    {
        var particles = o.AddEffect("eye/melt");
        o.Add<GiantEyeMeltParticles>()._particles = particles;
    }

    [Template("Objects/Misc/GiantEyeStain")]
    private static void Stain(SceneObject o)
    {
        o.Transform.LocalAngles = new(90, Rng.Range(0, 360), 0);
        var stain = o.Add<Decal>();
        (stain.Material, stain.Size) = (Rng.Pick(SharedMaterials.StaticBloodsplatMaterials), new(Rng.Range(9, 14f)));
    }

    /// <summary>What is left of the giant eye on later visits.</summary>
    [Template("Objects/Misc/GiantEyeRemains")]
    private static void Remains(SceneObject o)
    {
        var body = o.AddChild("Body");
        body.Add<Renderer>().Model = "GiantEyeDead";
        body.Transform.LocalScale = new(1.2f);
        // No field keeps this effect, so it has to play by itself.
        o.AddEffect("eye/rot", playsAtOnce: true);
    }

    [Template("Objects/Misc/Breakwater")]
    private static void Breakwater(SceneObject o)
    {
        o.Layer = Layers.Number("Environment");
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, 3, 0), new(9, 6, 2));
        var cover = o.Add<Breakwater>();
        // The box stays on the root, apart from both looks, so switching between them leaves it in
        // place. The whole look is active at first, the remains are not.
        cover._collider = box;
        (cover._whole, cover._remains) = (o.AddChild("Whole"), o.AddChild("Remains"));
        cover._whole.Add<Renderer>().Model = "Breakwater";
        cover._remains.Add<Renderer>().Model = "BreakwaterStumps";
        cover._remains.Active = false;
        cover._breaks = o.AddAt("Splinters", new(0, 2, 0)).AddEffect("eye/splinters");
    }
}
