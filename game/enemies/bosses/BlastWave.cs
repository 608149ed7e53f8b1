namespace Drossen;

/// <summary>An explosion all round a boss, with a ring that shows its reach. Walls and pillars protect the player.</summary>
public abstract class BlastWave : Blast
{
    private const float GROW_DURATION = 0.25f, FADE_DURATION = 0.25f;

    /// <summary>The ring, of radius 1 at scale 1.</summary>
    internal SceneObject _front = null!;

    public void Init(Vector3 position, SceneObject owner, int maxDamage, float radius, bool contributeToAccuracy)
    {
        Burst(position, owner, maxDamage, radius, contributeToAccuracy);
        Run(Grow(radius));
    }

    /// <summary>The boss, or a piece of it that can be shot off.</summary>
    protected override bool IsSpared(SceneObject victim) =>
        victim == _owner || victim.Get<BodyPart>()?._mainEnemy.Object == _owner || Walls.Shelter(victim, Transform.Position);

    private IEnumerator<Wait> Grow(float radius)
    {
        var full = new Vector3(radius);
        yield return Wait.For(Change.Over(GROW_DURATION, t => _front.Transform.LocalScale = Easing.VectorEaseOutExpo(default, full, t)));
        yield return Wait.For(Change.Over(FADE_DURATION, t => _front.Transform.LocalScale = full * (1 - t)));
    }
}
