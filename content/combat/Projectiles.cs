/*
 * Templates for shots, spit, rockets and grenades. There are two ways to build them: Add makes a
 * FlyingProjectile with a radius and no collider or body, and AddThrown makes a body with a solid
 * sphere, which physics moves. The templates then add what is special, such as a light, a trail or
 * another speed.
 */
namespace Drossen.Content;

/// <summary>What flies through the air to hurt somebody.</summary>
internal static class Projectiles
{
    [Template("Objects/Projectiles/Bullet")]
    private static void Bullet(SceneObject o) => Add<Bullet>(o, "Tracer", 0.15f);

    [Template("Objects/Projectiles/Pellet")]
    private static void Pellet(SceneObject o) => Add<Pellet>(o, "PelletTracer", 0.1f);

    [Template("Objects/Projectiles/PlasmaBullet")]
    private static void PlasmaBullet(SceneObject o)
    {
        Add<PlasmaBullet>(o, "PlasmaBolt", 0.3f);
        o.AddLight("#60D0FF", 1, 14);
    }

    /// <summary>
    /// Keeps the speed that EnemySpit has by itself; the next two share its model and radius and
    /// set 24 and 40 instead.
    /// </summary>
    [Template("Objects/Projectiles/SpiderSaliva")]
    private static void SpiderSaliva(SceneObject o) => Add<EnemySpit>(o, "Saliva", 0.35f);

    [Template("Objects/Projectiles/SixArmedZombieProjectile")]
    private static void SixArmedZombieProjectile(SceneObject o) => Add<EnemySpit>(o, "Saliva", 0.35f)._fullSpeed = 24;

    [Template("Objects/Projectiles/BrainSaliva")]
    private static void BrainSaliva(SceneObject o) => Add<EnemySpit>(o, "Saliva", 0.35f)._fullSpeed = 40;

    [Template("Objects/Projectiles/RailgunBullet")]
    private static void RailgunBullet(SceneObject o)
    {
        var slug = Add<RailgunBullet>(o, "RailSlug", 0.35f);
        // On a child, so that the trail has a transform apart from the slug's.
        slug._trail = o.AddChild("Trail").AddEffect("weapons/rail");
    }

    [Template("Objects/Projectiles/Rocket")]
    private static void Rocket(SceneObject o)
    {
        Add<Rocket>(o, "Rocket", 0.3f);
        o.AddLight("#FFA050", 1.4f, 20);
        // Sits 0.9 behind the rocket's middle and is turned by 180 degrees, so that the fire blows
        // backwards.
        var fire = o.AddAt("Fire", new(0, 0, -0.9f));
        fire.Transform.LocalAngles = new(0, 180, 0);
        fire.AddEffect("weapons/rocket", playsAtOnce: true);
    }

    /// <summary>
    /// Returns nothing but the body to the component; the hand grenade uses the same helper with a
    /// larger radius and less mass.
    /// </summary>
    [Template("Objects/Projectiles/Grenade")]
    private static void Grenade(SceneObject o) => o.Add<Grenade>()._body = AddThrown(o, "Grenade", 0.25f, mass: 2);

    /// <summary>Solid, so that it bounces; whom it meets it finds by a second, larger skin.</summary>
    internal static Body AddThrown(SceneObject o, string model, float radius, float mass)
    {
        o.Add<Renderer>().Model = model;
        var body = o.Add<Body>();
        (body.Mass, body.Drag, body.AngularDrag) = (mass, 1, 1);
        // Raised by its own radius, so that its lowest point is the object's origin: a radius of
        // 0.25 with its centre at 0.25 touches 0, and the model lies on the floor instead of in
        // it.
        var shell = o.Add<SphereCollider>();
        (shell.Radius, shell.Center) = (radius, new(0, radius, 0));
        return body;
    }

    /// <summary>
    /// Returns the new component, so that a template can go on to set the fields of its own type.
    /// </summary>
    internal static T Add<T>(SceneObject o, string model, float radius) where T : FlyingProjectile, new()
    {
        // Meant for things that move fast: the transform is marked smooth before anything is drawn
        // with it.
        o.Transform.Smooth = true;
        var renderer = o.Add<Renderer>();
        (renderer.Model, renderer.Cast) = (model, false);
        var shot = o.Add<T>();
        // The radius goes to the projectile and not to a collider, so it does not show in the
        // physics parts of the object.
        shot._radius = radius;
        return shot;
    }
}
