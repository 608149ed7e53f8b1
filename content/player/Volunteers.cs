/*
 * Builds the player's object in code, once for each of four templates that differ just in the
 * model's name. Build adds the physical body and the visible figure, then puts the game's
 * components on the object and wires their fields by hand. Order matters: later steps fetch Body,
 * CapsuleCollider, Renderer, Animator and PlayerAnimatorHelper with Get and take them to be there,
 * so AddBody and AddFigure come first. Movements, health and melee share one audio source, while
 * PlayerMain gets four of its own.
 */
namespace Drossen.Content;

/// <summary>The player, in four builds.</summary>
internal static class Volunteers
{
    /// <summary>
    /// CHEST places both the hit point and the swing's trail; HEIGHT shapes just the capsule, so
    /// changing it does not move them.
    /// </summary>
    private const float HEIGHT = 6, CHEST = 4.15f;

    [Template("Objects/Player0")]
    private static void Volunteer0(SceneObject o) => Build(o, "volunteer");

    [Template("Objects/Player1")]
    private static void Volunteer1(SceneObject o) => Build(o, "volunteer1");

    [Template("Objects/Player2")]
    private static void Volunteer2(SceneObject o) => Build(o, "volunteer2");

    [Template("Objects/Player3")]
    private static void Volunteer3(SceneObject o) => Build(o, "volunteer3");

    private static void Build(SceneObject o, string model)
    {
        o.Layer = Layers.Number("Player");
        AddBody(o);
        var figure = AddFigure(o, model);
        AddMain(o, figure);
        var noises = o.Add<AudioSource>();      // a gun that falls silent must not cut off steps and blows
        AddShoot(o, figure);        // before the blade: who raises his gun and fires at once does not strike
        o.Add<PlayerGadget>();
        o.Add<PlayerAbilities>();
        AddMovements(o, figure, noises);
        AddHealth(o, figure, noises);
        AddMelee(o, figure, noises);
        o.Add<Obstacle>();
        o.Add<PlayerInteractions>();
        AddLights(o);
    }

    private static void AddBody(SceneObject o)
    {
        var body = o.Add<Body>();
        (body.Mass, body.Friction, body.FreezeRotation) = (10, 0, Axes.All);        // slides along walls, and out of gaps
        body.FreezePosition = Axes.Y;       // no blast lifts him over a wall, and nothing presses him through the floor
        // The centre lies at half the height, 6 / 2 = 3, which puts the capsule's lower end at the
        // object's origin, y = 0.
        var capsule = o.Add<CapsuleCollider>();
        (capsule.Center, capsule.Radius, capsule.Height) = (new(0, HEIGHT / 2, 0), 1.2f, HEIGHT);
    }

    /// <summary>
    /// The figure is a child with a Turning of its own, because the object that carries the body
    /// has its rotation frozen on all axes.
    /// </summary>
    private static SceneObject AddFigure(SceneObject o, string model)
    {
        var figure = o.AddChild("Figure");
        var renderer = figure.Add<Renderer>();
        (renderer.Model, renderer.Mark, renderer.Shade) = (model, ClassMark.Player, 2.2f);
        // All four models run on this one controller, so a new model has to work with it too.
        figure.Add<Animator>().Controller = "volunteer";
        figure.Add<PlayerAnimatorHelper>();
        figure.Add<Turning>();
        return figure;
    }

    private static void AddMain(SceneObject o, SceneObject figure)
    {
        var main = o.Add<PlayerMain>();
        main._animator = figure.Get<Animator>()!;
        main._audioSource = o.Add<AudioSource>();
        main._primaryAbilityAudioSource = o.Add<AudioSource>();
        main._secondaryAbilityAudioSource = o.Add<AudioSource>();
        main._geigerCounterAudioSource = o.Add<AudioSource>();
        // The clip is set once, on a source that Build hands to nothing else.
        main._geigerCounterAudioSource.Clip = Resources.Clip("Audio/Sfx/Player/enemy-near");
    }

    private static void AddHealth(SceneObject o, SceneObject figure, AudioSource noises)
    {
        var health = o.Add<PlayerHealth>();
        (health._body, health._collider, health._meshRenderer, health._audioSource) = (o.Get<Body>()!, o.Get<CapsuleCollider>()!, figure.Get<Renderer>()!, noises);
        health._hitMaterial = Resources.Get<Material>("Materials/VolunteerHitMaterial")!;
        // A child of the object and not of the figure, so the figure's turning and animation do
        // not carry it along.
        health._hitPoint = o.AddAt("HitPoint", new(0, CHEST, 0)).Transform;
    }

    private static void AddMovements(SceneObject o, SceneObject figure, AudioSource noises)
    {
        o.Add<Foothold>();
        o.Add<Solitude>();
        o.Add<Siege>();
        var movements = o.Add<PlayerMovements>();
        (movements._body, movements._animationHelper, movements._audioSource) = (o.Get<Body>()!, figure.Get<PlayerAnimatorHelper>()!, noises);
        movements._dashSmoke = o.AddAt("DashSmoke", new(0, 1, 0)).AddEffect("dust/dash");
        // The mark sits 1 above the capsule's lower end, not level with it.
        movements._checkFloorVisitedTransform = o.AddAt("Feet", new(0, 1, 0)).Transform;
    }

    private static void AddMelee(SceneObject o, SceneObject figure, AudioSource noises)
    {
        var melee = o.Add<PlayerMelee>();
        (melee._audioSource, melee._animationHelper) = (noises, figure.Get<PlayerAnimatorHelper>()!);
        // The weapon hangs from the figure's animator and follows it, while the trail below hangs
        // from the object itself.
        melee._meleeWeaponContainer = figure.Get<Animator>()!.AddHeld("swing").AddChild("MeleeWeapon");
        melee._meleePS = o.AddAt("MeleeTrail", new(0, CHEST, 2)).AddEffect("weapons/swing");
    }

    private static void AddShoot(SceneObject o, SceneObject figure)
    {
        var shoot = o.Add<PlayerShoot>();
        shoot._weaponContainer = figure.Get<Animator>()!.AddHeld("grip").AddChild("Weapon");
        var line = o.AddChild("AimingLine");
        (shoot._line, shoot._foreseen) = (line.Add<Line>(), line.Add<ForeseenShot>());
        (shoot._line.StartWidth, shoot._line.EndWidth, shoot._line.Color) = (0.2f, 0.2f, new(1, 0.25f, 0.15f, 0.5f));
        shoot._line.Style = LineStyle.Sight;
        shoot._blastRing = Gadgets.AddBlastRing(o, 1);
        shoot._magazine = o.AddAt("Magazine", new(0.8f, 3, 0.8f)).AddEffect("weapons/magazine");
        shoot._recoil = figure.Add<Recoil>();
        shoot._recoil._animator = figure.Get<Animator>()!;
    }

    private static void AddLights(SceneObject o)
    {
        o.AddLight(new(0, 8.5f, 0), "#E0F9FF", 0.55f, 15);
        // AddTorch returns the torch's object, so this Turning sits on the torch, with its own
        // speeds beside those of the figure's Turning.
        var turning = AddTorch(o).Add<Turning>();
        (turning._speed, turning._aimingSpeed) = (12, 26);
    }

    /// <summary>
    /// Needs nothing that Build adds, so it can give a torch to another object as well; the caller
    /// adds whatever should turn it.
    /// </summary>
    internal static SceneObject AddTorch(SceneObject o)
    {
        var torch = o.AddChild("Torch").Add<Light>();
        (torch.Transform.LocalPosition, torch.Transform.LocalAngles) = (new(0, 4.6f, 0.5f), new(9, 0, 0));
        (torch.Kind, torch.Color, torch.Intensity, torch.Range) = (LightKind.Spot, Color.Parse("#FFF7E4"), 4.2f, 70);
        (torch.Angle, torch.Shadows, torch.Dust) = (50, true, 0.03f);
        return torch.Object;
    }
}
