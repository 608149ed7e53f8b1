/*
 * Builds the stray cat: an interactable object with a trigger, a figure, an agent for finding its
 * way, sound and dust. Interactables.Add must run first, because the collider and the "Body" child
 * that later steps fetch are expected to exist by then.
 */
namespace Drossen.Content;

internal static class Companion
{
    [Template("Objects/Misc/StrayCat")]
    private static void StrayCat(SceneObject o)
    {
        o.Tag = "StrayCat";     // doors know it
        var cat = Interactables.Add<StrayCat>(o, "StrayCat");
        cat._hideCircle = true;
        // Reshapes the collider already there into a trigger that stands on the ground, from 0 to
        // 2.4 high.
        var reach = o.Get<BoxCollider>()!;
        (reach.Center, reach.Size, reach.IsTrigger) = (new(0, 1.2f, 0), new(2, 2.4f, 2.4f), true);
        AddFigure(o, cat);
        cat._agent = o.Add<Agent>();
        // The agent starts switched off, so the cat doesn't walk until something enables it.
        cat._agent.Enabled = false;
        (cat._agent.Speed, cat._agent.Radius, cat._agent.StoppingDistance, cat._agent.TurnSpeed) = (26, 0.8f, 3, 540);
        cat._audioSource = o.Add<AudioSource>();
        cat._audioSource.Range = 60;
        cat._digSmokePS = o.AddAt("Dust", new(0, 0.1f, 0.8f)).Add<ParticleSystem>();
        cat._digSmokePS.Effect = "dust/dig";
    }

    private static void AddFigure(SceneObject o, StrayCat cat)
    {
        const float SIZE = 1.4f;        // seen from above it must be more than a stripe
        var body = o.Child("Body")!;
        // Only the body is scaled; the collider and the agent's radius on the root keep their own
        // numbers.
        body.Transform.LocalScale = new(SIZE);
        cat._meshRenderer = body.Get<Renderer>()!;
        (cat._meshRenderer.Mark, cat._meshRenderer.Shade, cat._meshRenderer.Material) = (ClassMark.Player, 1.3f, SharedMaterials.CharacterMaterial);
        cat._animator = body.Add<Animator>();
        cat._animator.Controller = "StrayCat";
        cat._animatorHelper = body.Add<StrayCatAnimatorHelper>();
    }
}
