namespace Engine;

/// Plays one effect where its object stands. What has left it flies on in the world.
public sealed class ParticleSystem : Component
{
    /// The name of a recipe.
    public string Effect { get; set; } = "";
    /// Else it waits for `Play`.
    public bool PlaysAtOnce { get; set; }

    /// Sending, or with particles alive.
    public bool IsPlaying => false;
    /// Seconds of one round of the effect.
    public float Duration => 1;

    /// Particles a second.
    public float Rate { get; set; }
    public Spread Size { get; set; }
    public Spread Speed { get; set; }
    /// How fast time runs for it.
    public float SpeedFactor { get; set; } = 1;
    public float Drag { get; set; }
    /// The layers that its particles touch; 0 for none.
    public int CollidesWith { get; set; }

    /// A particle has hit this object: once a frame for each object.
    public event Action<SceneObject>? OnHit;

    /// The one collider that particles are looked for in.
    public Collider? Watched { get; set; }
    /// So many particles have entered the watched collider in this frame.
    public event Action<int>? OnEntered;
    /// A particle is in the watched collider now.
    public bool IsTouching => false;

    public void Play() { }

    /// Sends no more; what has left it lives on.
    public void Stop() { }

    /// Stops it, and nothing of it remains.
    public void Clear() { }

    private void Report(SceneObject hit, int entered)
    {
        OnHit?.Invoke(hit);
        OnEntered?.Invoke(entered);
    }
}
