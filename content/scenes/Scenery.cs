namespace Drossen.Content;

/// <summary>Pictures of places, taken while somebody stands in them: rooms with their lamps and furniture, and nothing in them that acts.</summary>
internal static class Scenery
{
    /// <summary>So much of a place is seen behind a page of text, and behind a few lines.</summary>
    internal const float FAINT = 0.35f, CLEAR = 0.6f;

    /// <summary>The coming level, behind the words of a screen.</summary>
    internal static void AddBehind(SceneObject screen, float strength)
    {
        if (Levels.Find(GameData.LevelData?.id) is not { Scenery: { } view } level)
            return;
        level.CheckNames();
        string room = $"Levels/{level.Id}/{view.Room}";
        if (Rooms.Find(room) == null)
            return;
        AddRoom(room);
        LookBehind(screen, view.From, view.At, strength);
    }

    internal static void LookBehind(SceneObject screen, Vector3 from, Vector3 at, float strength)
    {
        var picture = Terminal.Add<SceneView>(screen, "Scenery", Corner.Center, 0, 0);
        (picture.Stretch, picture.Color) = (Vector2.One, Color.White with { A = strength });
        Look(picture, from, at, 50);
    }

    /// <param name="style">In place of the room's own.</param>
    internal static void AddRoom(string path, string? style = null)
    {
        var room = Rooms.Find(path)!;
        var o = new SceneObject(room.Name);
        var shape = o.Add<LevelShape>();
        (shape.Cells, shape.Style) = (room.Cells, style == null ? room.Style : LevelStyles.Find(style)!);
        Audio.Echo = room.Style.Echo;
        foreach (var thing in room.Things)
            RoomBuilder.Arrange(thing.Meaning.IsTemplate ? o.AddChild("Place") : RoomBuilder.AddModel(o, thing), thing, o);
    }

    /// <summary>On its feet, at the beginning of what its controller does first.</summary>
    internal static Animator AddFigure(string model, string controller, Vector3 place, float yaw, ClassMark mark = ClassMark.Enemy)
    {
        var o = new SceneObject(model);
        o.Transform.Position = place;
        o.Transform.Yaw = yaw;
        var renderer = o.Add<Renderer>();
        (renderer.Model, renderer.Mark, renderer.Shade) = (model, mark, 2.2f);
        var animator = o.Add<Animator>();
        animator.Controller = controller;
        return animator;
    }

    /// <summary>With a rifle at the shoulder and a lamp that shines where it points.</summary>
    internal static void AddVolunteer(Vector3 place, float yaw)
    {
        var animator = AddFigure("volunteer", "volunteer", place, yaw, ClassMark.Player);
        animator.Set("aiming", true);
        var weapon = animator.AddHeld("grip").AddChild("Weapon");
        (weapon.Transform.LocalPosition, weapon.Transform.LocalAngles) = (PlayerShoot.FIRE_WEAPON_AIMING_POSITION, PlayerShoot.FIRE_WEAPON_AIMING_ROTATION);
        var rifle = weapon.Add<Renderer>();
        (rifle.Model, rifle.Mark) = ("AmericanAutomaticRifle", ClassMark.Player);
        Volunteers.AddTorch(animator.Object).Get<Light>()!.Intensity = 2.6f;       // seen from near
    }

    /// <summary>As the level shows it: the player's choice of blocks counts here too.</summary>
    internal static void Look(SceneView view, Vector3 from, Vector3 at, float fieldOfView)
    {
        var eye = new SceneObject("Eye");
        eye.Transform.Position = from;
        eye.Transform.LookAt(at);
        view.Eye = eye.Add<Camera>();
        view.Eye.FieldOfView = fieldOfView;
        var effects = eye.Add<ScreenEffects>();
        effects.Film.Enabled = effects.Bloom.Enabled = effects.Dither.Enabled = effects.Outline.Enabled = effects.Pixelation.Enabled = effects.OldTape.Enabled = true;     // it was recorded
        eye.Add<ScreenSettings>();
    }
}
