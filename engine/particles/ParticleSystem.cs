namespace Engine;

/// <summary>Plays one effect where its object stands. What has left it flies on in the world.</summary>
public sealed class ParticleSystem : Component
{
    private readonly ParticleCloud _cloud;
    private string _name = "";
    private ParticleEffect? _effect;
    private float[] _owed = [];
    private bool _isSending;
    private float _clock, _lastsFor;
    private Vector3 _place;
    private float? _rate;
    private Spread? _size, _speed;

    public ParticleSystem() => _cloud = new(this);

    /// <summary>The name of a recipe: "weapons/pistol".</summary>
    public string Effect
    {
        get => _name;
        set
        {
            Clear();
            (_name, _effect) = (value, null);
        }
    }

    /// <summary>Else it waits for `Play`.</summary>
    public bool PlaysAtOnce { get; set; }
    /// <summary>It goes on while game time stands still.</summary>
    public bool InRealTime { get; set; }

    /// <summary>Sending, or with particles alive.</summary>
    public bool IsPlaying => _isSending || _lastsFor > 0;
    /// <summary>Seconds of one round of the effect.</summary>
    public float Duration => Recipe.Duration;
    /// <summary>How fast time runs for it.</summary>
    public float SpeedFactor { get; set; } = 1;

    // The next three are those of the recipe's first layer; when they are set, the other layers follow in proportion.

    /// <summary>Particles a second.</summary>
    public float Rate { get => _rate ?? Recipe.First.Rate; set => _rate = value; }
    public Spread Size { get => _size ?? Recipe.First.Size; set => _size = value; }
    public Spread Speed { get => _speed ?? Recipe.First.Speed; set => _speed = value; }

    /// <summary>A factor on the recipe's colours.</summary>
    public Color Tint { set => Factor = new(value.Linear, value.A); }
    internal Vector4 Factor { get; private set; } = Vector4.One;

    /// <summary>The layers that its particles touch; 0 for none.</summary>
    public int CollidesWith { get; set; }
    /// <summary>A particle has hit this object: once a frame for each object.</summary>
    public event Action<SceneObject>? OnHit;

    /// <summary>The one collider that particles are looked for in.</summary>
    public Collider? Watched { get; set; }
    /// <summary>So many particles have entered the watched collider in this frame.</summary>
    public event Action<int>? OnEntered;
    /// <summary>A particle is in the watched collider now.</summary>
    public bool IsTouching { get; private set; }

    internal ParticleEffect Recipe => _effect ??= ParticleEffect.Find(_name);
    internal ReadOnlySpan<Particle> Alive => _cloud.Alive;
    /// <summary>Its particles may tell the game something.</summary>
    private bool Reports => Watched != null || CollidesWith != 0 && OnHit != null;
    /// <summary>Where nothing is drawn, only those fly that do.</summary>
    internal bool IsSimulated => Gpu.IsReady || Reports;
    /// <summary>A loop far from the camera stands still until it comes near.</summary>
    internal bool Rests => _isSending && Recipe.Loops && !Reports && Object.Layer != Layers.Interface && Particles.IsFar(Transform.Position);

    /// <summary>A burst comes again at each call; a loop that plays goes on.</summary>
    public void Play()
    {
        if (!IsActive || _isSending && Recipe.Loops)
            return;
        _isSending = true;
        _clock = 0;
        _place = Transform.Position;
        _owed = _owed.Length == Recipe.Layers.Count ? _owed : new float[Recipe.Layers.Count];
        Particles.Add(this);
    }

    /// <summary>Sends no more; what has left it lives on.</summary>
    public void Stop() => _isSending = false;

    /// <summary>Stops it, and nothing of it remains.</summary>
    public void Clear()
    {
        _isSending = IsTouching = false;
        _lastsFor = 0;
        _cloud.Clear();
    }

    /// <summary>By itself, or because it was switched off.</summary>
    internal bool HasEnded()
    {
        if (IsPlaying && IsActive)
            return false;
        Clear();
        return true;
    }

    protected override void OnEnable()
    {
        if (PlaysAtOnce)
            Play();
    }

    protected override void OnDisable() => Clear();

    internal void Advance()
    {
        float seconds = (InRealTime ? Time.RealDelta : Time.Delta) * SpeedFactor;
        if (seconds <= 0 || !IsPlaying)
            return;
        var moved = Transform.Position - _place;
        _place += moved;
        if (Rests)
            return;
        _lastsFor -= seconds;
        _cloud.Fly(seconds, moved);
        if (_isSending)
            Send(seconds, moved);
        Report();
    }

    private void Send(float seconds, Vector3 moved)
    {
        float until = _clock + seconds;
        for (int i = 0; i < Recipe.Layers.Count; i++)
        {
            var layer = Recipe.Layers[i];
            if (_clock <= layer.At && layer.At < until)
                for (int n = Few(_cloud.Draw(layer.Count)); n > 0; n--)
                    Send(i, 0, default);
            float flowing = MathF.Min(until, layer.At + layer.For) - MathF.Max(_clock, layer.At);
            for (_owed[i] += MathF.Max(flowing, 0) * Own(layer.Rate, _rate, Recipe.First.Rate).High * Share; _owed[i] >= 1; _owed[i]--)
                Send(i, seconds, moved);
        }
        _clock = until < Duration ? until : 0;
        _isSending = until < Duration || Recipe.Loops;
    }

    private void Send(int layer, float seconds, Vector3 moved) => _lastsFor = MathF.Max(_lastsFor, _cloud.Send(layer, seconds, moved));

    /// <summary>Of what the recipe asks for; the game counts on those that tell it something.</summary>
    private float Share => Reports ? 1 : Quality.Now.Particles;

    /// <summary>None of the single ones is left out.</summary>
    private int Few(int count) => count > 1 ? Math.Max(1, (int)MathF.Round(count * Share)) : count;

    private void Report()
    {
        for (int i = 0; i < _cloud.Touched.Count; i++)
            if (IsAlive(_cloud.Touched[i]))
                OnHit?.Invoke(_cloud.Touched[i]);
        if (!IsAlive(Watched))
            return;
        (int entered, IsTouching) = _cloud.Watch(Watched);
        if (entered > 0)
            OnEntered?.Invoke(entered);
    }

    internal Spread SizeOf(ParticleLayer layer) => Own(layer.Size, _size, Recipe.First.Size);
    internal Spread SpeedOf(ParticleLayer layer) => Own(layer.Speed, _speed, Recipe.First.Speed);

    /// <summary>What a layer's own value becomes where another was asked for the first layer.</summary>
    private static Spread Own(Spread own, Spread? asked, Spread first) =>
        asked is not { } value ? own : own == first ? value : first.High == 0 ? own : own * (value.High / first.High);
}
