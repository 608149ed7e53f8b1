/*
 * Small helpers that the template builders share: each adds a child or a component to a scene
 * object, sets it up and returns the new part, so that calls can be chained or the result kept in
 * a field.
 */
namespace Drossen.Content;

/// <summary>Extension methods for templates: children, lights and effects.</summary>
internal static class Fittings
{
    internal static SceneObject AddAt(this SceneObject o, string name, Vector3 place)
    {
        var child = o.AddChild(name);
        // Measured from the parent, so a scaled parent scales this distance too.
        child.Transform.LocalPosition = place;
        return child;
    }

    /// <summary>A child that follows a bone.</summary>
    internal static SceneObject AddHeld(this Animator animator, string bone)
    {
        // The child takes the bone's name and hangs under the animator's object; Carry then ties
        // it to the bone.
        var held = animator.Object.AddChild(bone);
        animator.Bone(bone).Carry(held);
        return held;
    }

    internal static ParticleSystem AddEffect(this SceneObject o, string effect, bool playsAtOnce = false)
    {
        // The component sits on o itself; an effect that needs its own place or angle must get a
        // child first.
        var particles = o.Add<ParticleSystem>();
        (particles.Effect, particles.PlaysAtOnce) = (effect, playsAtOnce);
        return particles;
    }

    internal static Light AddLight(this SceneObject o, string color, float intensity, float range)
    {
        var light = o.Add<Light>();
        (light.Color, light.Intensity, light.Range) = (Color.Parse(color), intensity, range);
        return light;
    }

    /// <summary>
    /// Makes a child named Light to hold the place, where the other overload lights from o itself.
    /// </summary>
    internal static Light AddLight(this SceneObject o, Vector3 place, string color, float intensity, float range) =>
        o.AddAt("Light", place).AddLight(color, intensity, range);
}
