/*
 * Sets the stage for the film in the meadow and hands all that it moves to the EndingReboot
 * component through its fields. AddActor gives each figure the same form: an outer object with
 * place, sound and character, and a child with model and animator. It returns the animator, so
 * callers get to the outer object through its Parent. AddBehind is apart from this and only puts
 * the same meadow behind a screen.
 */
namespace Drossen.Content;

/// <summary>A meadow in the first light, three who wait beside a lorry, and one who comes up with the lift.</summary>
internal static class EndingRebootScene
{
    /// <summary>
    /// LIFT and MARK are places along z. SLANT is in degrees; BACK and LOWER shift the view from
    /// the camera object, and the three belong together, as AddCamera shows.
    /// </summary>
    private const float LIFT = -12, MARK = 51, SLANT = 70, BACK = 10.5f, LOWER = 21;

    [Scene("EndingReboot")]
    private static void Build()
    {
        var film = new SceneObject("EndingReboot").Add<EndingReboot>();
        Scenery.AddRoom("Levels/Endings/Morning");
        AddCamera(film);
        film._birds = film.Object.Add<AudioSource>();
        (film._birds.Clip, film._birds.Loop, film._birds.Volume) = (Resources.Clip("Audio/Sfx/Environment/morning"), true, 0.8f);

        film._playerAC = AddActor(Portrait.ModelOf(GameData.SaveGameData.playerModelIndex), "EndingVolunteer", new(0, 0, LIFT), 0, ClassMark.Player);
        // The animator sits on the inner figure, so its parent is the object to move. AddActor
        // named that after the model, hence the new name.
        film._playerObject = film._playerAC.Object.Parent!;
        (film._playerObject.Name, Audio.Listener) = ("Volunteer", film._playerObject);
        // Without gravity and with Y frozen he stays at his height, and with all turning frozen no
        // push can tip him or turn him. The drag brakes him when nothing drives him.
        var body = film._playerObject.Add<Body>();
        (body.Mass, body.Drag, body.UseGravity, body.FreezePosition, body.FreezeRotation) = (40, 5, false, Axes.Y, Axes.X | Axes.Y | Axes.Z);
        film._strayCatAC = AddActor("StrayCat", "EndingStrayCat", new(5.2f, 0, LIFT + 4), 0, ClassMark.Player, size: 1.4f);

        film._whiteCollarAC = AddActor("WhiteCollar", "EndingWhiteCollar", new(0, 0, 97), 180);
        (film._soldier0AC, film._bullet0) = AddSoldier(-1);
        (film._soldier1AC, film._bullet1) = AddSoldier(1);

        film._bloodsplat = new SceneObject("Blood");
        var pool = film._bloodsplat.AddAt("Pool", new(0, 0.3f, 0));        // grass is not flat
        pool.Transform.LocalAngles = new(90, 0, 0);
        film._bloodsplat.Add<SpreadingPool>()._pool = pool.Add<Decal>();
        pool.Get<Decal>()!.Material = SharedMaterials.StaticBloodsplatMaterials[1];
        var hit = film._bloodsplat.AddAt("Hit", new(0, 4, 3));
        hit.Transform.LocalAngles = new(0, 180, 0);
        hit.AddEffect("blood/burst", playsAtOnce: true);
    }

    /// <summary>The same place afterwards, without people.</summary>
    internal static void AddBehind(SceneObject screen)
    {
        Scenery.AddRoom("Levels/Endings/Morning");
        // Both points hang on MARK, the first at z = 51 - 19 = 32, so they shift together when it
        // changes.
        Scenery.LookBehind(screen, new(0, 24, MARK - 19), new(0, 0, MARK), 0.2f);
    }

    /// <summary>As it follows a volunteer in a level, but nearer: he is alone.</summary>
    private static void AddCamera(EndingReboot film)
    {
        film._cameraObject = new SceneObject("Camera");
        // With the camera object at a height of 50, the view hangs at 29. Slanted by 70 degrees it
        // meets the ground 29 / tan 70 = 10.6 ahead, which BACK nearly cancels, so the middle of
        // the picture lies right below the camera object. Change one of the three and BACK must
        // follow.
        var view = film._cameraObject.AddAt("View", new(0, -LOWER, -BACK));
        view.Transform.LocalAngles = new(SLANT, 0, 0);
        film._camera = view.Add<Camera>();
        film._camera.FieldOfView = 46;
        film._effects = Services.AddPictureEffects(view);
        // The length of the slanted line from the view to the ground: 29 / sin 70 = 30.9. The 50
        // is the height expected of the camera object, which is not set here.
        film._effects.FocusDistance = (50 - LOWER) / MathF.Sin(SLANT * MathF.PI / 180);
    }

    /// <summary>They come from both sides of the lorry, straight toward where he will stand.</summary>
    private static (Animator, EndingRebootBullet) AddSoldier(int side)
    {
        // Side is -1 or 1 and mirrors both place and turn. From x = 14.7 and z = 107, a yaw of
        // 193.3 leads back to the middle line near z = 45, and the other soldier's line meets it
        // there.
        const float Yaw = 193.3f;
        var soldier = AddActor("Guard", "EndingSoldier", new(14.7f * side, 0, 107), side * Yaw);
        soldier.Object.Parent!.Get<EndingRebootCharacter>()!._soldierTurnMirrored = side > 0;
        var rifle = soldier.AddHeld("grip").Add<Renderer>();
        (rifle.Model, rifle.Mark) = ("AmericanAutomaticRifle", ClassMark.Enemy);

        // The bullet gets the soldier's heading but no place here. Trace and light are its
        // children, so they go where it goes.
        var bullet = new SceneObject("Bullet");
        bullet.Transform.Angles = new(0, side * Yaw, 0);
        var trace = bullet.AddAt("Trace", new(0, 4, 6));
        trace.Transform.LocalScale = new(2.5f);
        trace.Add<Renderer>().Model = "Tracer";
        bullet.AddLight(new(0, 5, 2), "#FFC070", 3, 26);
        return (soldier, bullet.Add<EndingRebootBullet>());
    }

    private static Animator AddActor(string model, string controller, Vector3 place, float yaw, ClassMark mark = ClassMark.Enemy, float size = 1)
    {
        var actor = new SceneObject(model);
        (actor.Transform.Position, actor.Transform.Angles) = (place, new(0, yaw, 0));
        // Size scales only this child, so the outer object and what hangs on it keep their
        // measure. The mark also picks the sound of the steps, so the cat, marked as Player, has
        // the player's.
        var figure = actor.AddChild("Figure");
        figure.Transform.LocalScale = new(size);
        var renderer = figure.Add<Renderer>();
        (renderer.Model, renderer.Mark, renderer.Shade) = (model, mark, 2.2f * size);
        var animator = figure.Add<Animator>();
        animator.Controller = controller;
        var character = actor.Add<EndingRebootCharacter>();
        (character._animator, character._animatorDispatcher) = (animator, figure.Add<EndingRebootAnimatorDispatcher>());
        (character._audioSource, character._stepSfx) = (actor.Add<AudioSource>(), mark == ClassMark.Player ? "Player/player-step" : "Enemies/shooting-drossen-step");
        character._audioSource.Range = 90;
        animator.Hearer = character;
        return animator;
    }
}
