namespace Drossen.Content;

/// <summary>What every enemy's object consists of.</summary>
internal static class EnemyBody
{
    /// <summary>A body of 12 flies far enough from a shot, and not through a room.</summary>
    private const float MASS = 12, DRAG = 10, TALLEST_STEP = 4;
    private const float HEARD = 90, BOSS_HEARD = 220;

    /// <summary>The model's controller is named after the class.</summary>
    internal static T Add<T>(SceneObject o, string model, float radius, float speed) where T : AbstractEnemy, new()
    {
        o.Layer = Layers.Number("Enemies");
        var enemy = o.Add<T>();
        enemy._body = o.Add<Body>();
        (enemy._body.Mass, enemy._body.Drag, enemy._body.UseGravity) = (MASS, DRAG, false);
        (enemy._body.FreezeRotation, enemy._body.FreezePosition) = (Axes.All, Axes.Y);
        enemy._boxCollider = o.Add<BoxCollider>();
        // Sight and shots go 3 units above the floor: the smallest reach higher.
        float height = Math.Max(TALLEST_STEP, Models.Get(model).Bounds.Max.Y);
        (enemy._boxCollider.Center, enemy._boxCollider.Size) = (new(0, height / 2, 0), new(radius * 2, height, radius * 2));
        enemy._boxCollider.IsTrigger = true;
        enemy._agent = o.Add<Agent>();
        enemy._agent.Enabled = false;
        (enemy._agent.Speed, enemy._agent.Radius, enemy._agent.StoppingDistance) = (speed, radius, radius + 1.6f);
        enemy._agent.TurnSpeed = Math.Min(360, 640 / radius);
        enemy._audioSource = o.Add<AudioSource>();
        enemy._audioSource.Range = enemy is AbstractBoss ? BOSS_HEARD : HEARD;

        var figure = o.AddChild("Figure");
        enemy._meshRenderer = figure.Add<Renderer>();
        (enemy._meshRenderer.Model, enemy._meshRenderer.Mark, enemy._meshRenderer.Shade) = (model, ClassMark.Enemy, radius * 1.4f);
        enemy._meshRenderer.Material = SharedMaterials.CharacterMaterial;
        enemy._visibleInvisibleTrigger = figure.Add<VisibleInvisibleTrigger>();
        enemy._animator = figure.Add<Animator>();
        enemy._animator.Controller = typeof(T).Name;
        return enemy;
    }

    /// <param name="reach">From its middle to that of the blow.</param>
    internal static T AddChaser<T>(SceneObject o, string model, float radius, float speed, float reach) where T : AbstractCloseRangeEnemy, new()
    {
        var enemy = Add<T>(o, model, radius, speed);
        enemy._attackCenter = o.AddAt("AttackCenter", new(0, 3, reach));
        return enemy;
    }

    /// <summary>For long bodies, which reach far out of the box on their root.</summary>
    /// <param name="size">Wide, high and long; it must reach higher than 3.</param>
    internal static void AddHitBox(AbstractEnemy enemy, string bone, Vector3 size) =>
        enemy._hitBoxes.Add(AddBox(enemy._animator.AddHeld(bone), size));

    /// <summary>A piece with a life of its own, on a bone of the body.</summary>
    internal static T AddPart<T>(AbstractEnemy enemy, string bone, string model, int life, Vector3 size) where T : BodyPart, new() =>
        AddPart<T>(enemy, enemy._animator.AddHeld(bone), model, life, size);

    internal static T AddPart<T>(AbstractEnemy enemy, SceneObject o, string model, int life, Vector3 size) where T : BodyPart, new()
    {
        var part = o.Add<T>();
        (part._mainEnemy, part._life, part._boxCollider, part._meshRenderer) = (enemy, life, AddBox(o, size), o.Add<Renderer>());
        (part._meshRenderer.Model, part._meshRenderer.Mark) = (model, ClassMark.Enemy);
        return part;
    }

    /// <summary>Feet that stand on the ground, in pairs from the front to the back: the bone, the one below its knee if it has one, and where the right foot rests on the model.</summary>
    internal static SteppingLegs AddLegs(AbstractEnemy enemy, float stride, params (string Bone, string? Shin, Vector3 Foot)[] pairs)
    {
        var legs = enemy.Object.Add<SteppingLegs>();
        (legs._owner, legs._stride) = (enemy, stride);
        var right = pairs.Select(pair => new SteppingLegs.Leg(pair.Bone + "R", pair.Shin == null ? null : pair.Shin + "R", pair.Foot));
        var left = pairs.Select(pair => new SteppingLegs.Leg(pair.Bone + "L", pair.Shin == null ? null : pair.Shin + "L", pair.Foot with { X = -pair.Foot.X }));
        legs._legs = [.. right, .. left.Reverse()];
        return legs;
    }

    /// <summary>Bones that follow where the body went, the nearest first.</summary>
    internal static void AddTrail(AbstractEnemy enemy, float segment, params string[] bones)
    {
        var trail = enemy.Object.Add<Trail>();
        (trail._animator, trail._segment, trail._bones) = (enemy._animator, segment, bones);
    }

    /// <summary>Grows out of it, and lives a life of its own.</summary>
    internal static Animator AddTentacle(AbstractEnemy enemy, string bone, Vector3 place, Vector3 angles, float size)
    {
        var tentacle = enemy._animator.AddHeld(bone).AddAt("Tentacle", place);
        (tentacle.Transform.LocalAngles, tentacle.Transform.LocalScale) = (angles, new(size));
        var renderer = tentacle.Add<Renderer>();
        (renderer.Model, renderer.Mark) = ("Tentacle", ClassMark.Enemy);
        return Animate(tentacle, "Tentacle");
    }

    private static Animator Animate(SceneObject tentacle, string controller)
    {
        var animator = tentacle.Add<Tentacle>()._animator = tentacle.Add<Animator>();
        animator.Controller = controller;
        return animator;
    }

    /// <param name="heading">Where it grows to, in degrees from the body's front.</param>
    internal static SnakeSubEnemy AddSnake(AbstractEnemy enemy, string bone, Vector3 place, float heading, int life)
    {
        var snake = AddPart<SnakeSubEnemy>(enemy, enemy._animator.AddHeld(bone).AddAt("Snake", place), "Snake", life, new(1.8f, 6, 6.4f));
        (snake._heading, snake._boxCollider.Center) = (heading, new(0, 0, 3));
        snake._animator = Animate(snake.Object, "Snake");
        return snake;
    }

    private static BoxCollider AddBox(SceneObject o, Vector3 size)
    {
        o.Layer = Layers.Number("Enemies");
        var box = o.Add<BoxCollider>();
        (box.Size, box.IsTrigger) = (size, true);
        return box;
    }

    /// <param name="compendium">The part of its id after "Compendium".</param>
    /// <param name="sound">Below "Enemies/".</param>
    internal static void SetDeath(AbstractEnemy enemy, string compendium, string sound = "", float volume = 1, string stat = "") =>
        (enemy._compendiumId, enemy._deathSound, enemy._deathSoundVolume, enemy._killStat) = ("Compendium" + compendium, sound == "" ? "" : "Enemies/" + sound, volume, stat);

    /// <summary>For those with the bones of a person, and its size or more.</summary>
    internal static void AddRagdoll(AbstractEnemy enemy, float size = 1)
    {
        var armature = enemy.Object.AddChild("Armature");
        var ragdoll = enemy._ragdoll = armature.Add<Ragdoll>();
        (ragdoll._animator, ragdoll._owner) = (enemy._animator, enemy._body);
        var hips = AddLimb("hips", null, 0, 0.55f, 0.2f, 4);
        var chest = AddLimb("chest", hips, 40, 0.75f, 1, 4);
        AddLimb("head", chest, 50, 0.55f, 0.6f, 1);
        foreach (char side in "RL")
        {
            AddLimb("arm" + side, chest, 80, 0.3f, -1.6f, 1);
            AddLimb("leg" + side, hips, 60, 0.35f, -1.7f, 1.5f);
        }

        Body AddLimb(string bone, Body? above, float bend, float radius, float middle, float mass)
        {
            var o = armature.AddChild(bone);
            o.Layer = Layers.Number("CollidingWithFloor");
            var capsule = o.Add<CapsuleCollider>();
            (capsule.Center, capsule.Radius, capsule.Height) = (new(0, middle * size, 0), radius * size, Math.Max(2 * radius + 0.1f, 1.6f * Math.Abs(middle)) * size);
            var body = o.Add<Body>();
            (body.Mass, body.Drag, body.AngularDrag, body.Friction, body.Weight) = (mass, 0.6f, 3, 0.8f, 4);
            var joint = o.Add<Weld>();
            joint.Bend = bend;
            ragdoll._limbs.Add(new(bone, body, joint, above));
            return body;
        }
    }
}
