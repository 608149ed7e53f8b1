/*
 * Adds a downward push in each physics step, and leaves a splat where it touches the floor layer.
 */
namespace Drossen;

/// <summary>Falls hard, and bleeds where it strikes the floor.</summary>
public sealed class BloodyGib : Component
{
    private const float FALL_FORCE = 200;

    internal Body _body = null!;

    /// <summary>
    /// Divided by the mass, so a gib of mass 4 gains a speed of 50 per second and one of mass 2
    /// gains 100.
    /// </summary>
    protected override void OnPhysics() => _body.Push(new(0, -FALL_FORCE / _body.Mass * Time.Step, 0), Push.Velocity);

    protected override void OnContact(Contact contact)
    {
        if (contact.Other.Object.Layer == Layers.Number("FloorRoof"))
            Bloodsplat.Create(Transform.Position with { Y = 0 }, Vector3.Zero, Bloodsplat.Cause.HIT);
    }
}
