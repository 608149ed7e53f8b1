namespace Engine;

/// <summary>Moves the bones of the models on its object and below, and calls the methods that its clips name.</summary>
public sealed class Animator : Component
{
    private static readonly List<Animator> _all = [];

    private readonly Dictionary<string, float> _values = [];
    private readonly List<BoneHandle> _handles = [];
    private readonly List<Posed> _posed = [];
    private AnimationController? _controller;
    private Playing[] _layers = [];
    private ClipListeners? _listeners;
    private Renderer? _renderer;
    private Vector3 _lastPosition;
    private float _pace;
    private int _life;
    private bool _isListed;

    /// <summary>Name of a controller. Taking another one starts it anew.</summary>
    public string Controller
    {
        get => _controller?.Name ?? "";
        set
        {
            _controller = value == "" ? null : Animations.Get(value);
            _layers = new Playing[_controller?.Layers.Length ?? 0];
            Restart();
        }
    }

    /// <summary>1 is as the clips were made.</summary>
    public float Speed { get; set; } = 1;
    /// <summary>How far the clip turns its object in this frame, in degrees.</summary>
    public float Turned { get; private set; }
    /// <summary>What its first layer plays.</summary>
    internal string State => _layers.Length > 0 ? _layers[0].State?.Name ?? "" : "";

    /// <summary>Another component whose methods the clips call, which may be on any object.</summary>
    public Component? Hearer { get; set; }

    /// <summary>Also hears all events, for tests and tools.</summary>
    internal Action<string>? OnEvent;

    /// <summary>Once in each animated frame, with the way that the clip goes in the world.</summary>
    public event Action<Vector3>? OnRootMotion;

    public void Set(string flag, bool value) => Set(flag, value ? 1f : 0);
    /// <summary>Stays set until a state takes it.</summary>
    public void Trigger(string name) => Set(name, 1f);
    public void Set(string number, float value)
    {
        if (_controller != null && !Knows(number))
            Log.WarnOnce($"The controller {Controller} has no state that heeds {number}.");
        Offer(number, value);
    }

    /// <summary>Sets a flag that the controller may ignore; `Set` warns about unknown ones.</summary>
    public void Offer(string flag, bool value) => Offer(flag, value ? 1f : 0);
    public void Offer(string number, float value) => _values[number] = value;
    internal bool Knows(string word) => _controller?.Words.Contains(word) == true;

    public bool GetFlag(string name) => GetNumber(name) != 0;
    public float GetNumber(string name) => _values.GetValueOrDefault(name);

    /// <summary>To turn a bone by code, to know where it is, to hang things on it.</summary>
    public BoneHandle Bone(string name)
    {
        foreach (var handle in _handles)
            if (handle.Name == name)
                return handle;
        _handles.Add(new(this, name));
        return _handles[^1];
    }

    /// <summary>
    /// One matrix for each bone of the model, from its rest pose to now, in its own space. Ask only for what is drawn: it is computed then, once a frame.
    /// A renderer asks the nearest animator on its object or above; where there is none, the model rests.
    /// </summary>
    public ReadOnlySpan<Matrix4x4> Pose(Model model) => PosedAs(model).Matrices;

    private Posed PosedAs(Model model)
    {
        Posed? posed = null;
        foreach (var known in _posed)
            if (known.Model == model)
                posed = known;
        if (posed == null)
            _posed.Add(posed = new(model));
        if (posed.Frame != Time.Frame || !Enabled)
        {
            posed.Frame = Time.Frame;
            posed.Compute(this, _layers, _controller, _handles);
        }
        return posed;
    }

    /// <summary>Something has changed after the poses of this frame were computed: computes them again when needed.</summary>
    internal void Redo()
    {
        foreach (var posed in _posed)
            posed.Frame = -1;
    }

    /// <summary>In the space of the object, on the model of the nearest renderer.</summary>
    internal (Vector3 Place, Quaternion Turn) PlaceOf(string bone)
    {
        if (!IsAlive(_renderer))
            _renderer = GetBelow<Renderer>(true);
        if (_renderer == null)
            return (default, Quaternion.Identity);
        var model = Models.Get(_renderer.Model);
        return PosedAs(model).Of(Math.Max(0, model.BoneNumber(bone)));
    }

    /// <summary>Holds one moment of a clip ("controller.clip"), for pictures.</summary>
    internal void Hold(string name, float time)
    {
        var clip = Animations.Clip(name) ?? throw new ArgumentException($"There is no clip {name}.");
        var state = new AnimationState(name) { Clip = clip };
        _controller = new(name) { Layers = [new(false) { States = [state] }] };
        _layers = new Playing[1];
        _layers[0].Start(state, atOnce: true);
        _layers[0].Advance(time, 1);
        Speed = 0;
        Redo();
    }

    internal override void OnActivated() => Restart();

    private void Restart()
    {
        _life++;
        _values.Clear();
        for (int i = 0; i < _layers.Length; i++)
        {
            _layers[i] = default;
            _layers[i].Start(Next(i, out _), atOnce: true);
        }
        Redo();
    }

    protected override void OnEnable()
    {
        if (!_isListed)
            _all.Add(this);
        _isListed = true;
        _lastPosition = Transform.Position;
    }

    /// <summary>Once a frame, after the routines. Nothing moves while game time stands still.</summary>
    internal static void MoveAll()
    {
        int count = _all.Count, kept = 0;
        for (int i = 0; i < count; i++)
            if (_all[i].IsActive && _all[i].OnSince < Time.Frame && Time.Delta > 0)
                _all[i].Move(Time.Delta);
        for (int i = 0; i < _all.Count; i++)
            if (_all[i].IsActive)
                _all[kept++] = _all[i];
            else
                _all[i]._isListed = false;
        _all.RemoveRange(kept, _all.Count - kept);
    }

    private void Move(float seconds)
    {
        Redo();
        int life = _life;
        var moved = Vector3.Zero;
        Turned = 0;
        MeasurePace(seconds);
        for (int i = 0; i < _layers.Length && life == _life; i++)
        {
            Choose(i);
            if (life != _life || !IsActive)
                return;
            float rate = Rate(_layers[i].State);
            if (i == 0 && _layers[0].State?.Clip is { } clip)
            {
                moved = Transform.Forward * (clip.Forward * rate * seconds);
                Turned = clip.Turn * rate * seconds;
            }
            Play(i, seconds, rate);
        }
        if (life != _life || !IsActive)
            return;
        OnRootMotion?.Invoke(moved);
        foreach (var handle in _handles)
            if (handle.IsLoaded)
                handle.MoveLoad();
    }

    private void MeasurePace(float seconds)
    {
        const float SMOOTH = 12;        // smoothed, since bodies move in physics steps, not in frames
        var way = Transform.Position - _lastPosition;
        _lastPosition = Transform.Position;
        _pace += (MathF.Sqrt(way.X * way.X + way.Z * way.Z) / seconds - _pace) * MathF.Min(1, seconds * SMOOTH);
    }

    private float Rate(AnimationState? state)
    {
        if (state == null)
            return 0;
        float rate = Speed;
        foreach (string number in state.Rates)
            rate *= _values.GetValueOrDefault(number, 1);
        return state.IsPaced && state.Clip.Forward > 0 ? rate * MathF.Min(_pace / state.Clip.Forward, 3) : rate;
    }

    private void Choose(int layer)
    {
        ref var playing = ref _layers[layer];
        var now = playing.State;
        var next = Next(layer, out bool isNew);
        if (!isNew || now != null && next is not { IsFinal: true } && !FireEnd(playing))
            return;
        playing.Start(next);
        if (next?.Until != null)
            _values[next.Until] = 0;
        if (next is { IsFinal: true })
            for (int i = 1; i < _layers.Length; i++)
                _layers[i].Start(null);
    }

    /// <summary>The first state that may play. What a trigger has started goes on to its end, unless an urgent one comes.</summary>
    private AnimationState? Next(int layer, out bool isNew)
    {
        ref var playing = ref _layers[layer];
        var now = playing.State;
        isNew = false;
        if (_layers[0].State is { IsFinal: true } last && (last.IsTriggered || Holds(last)))
            return now;
        bool isOver = now?.Until != null ? Take(now.Until) : playing.HasEnded;
        bool isBusy = now is { IsTriggered: true } && (!isOver || now.Then != null), stays = now is { IsTriggered: true, Stays: true };
        foreach (var state in _controller!.Layers[layer].States)
        {
            if (state.IsFollowUp || isBusy && !state.IsUrgent || stays && state.On == null && !state.IsUrgent)
                continue;
            if (!Holds(state) || state.On != null && !Take(state.On))
                continue;
            isNew = state.On != null || state != now;
            return state;
        }
        var next = isOver && now!.Then != null ? now.Then : isBusy || stays ? now : null;
        isNew = next != now;
        return next;
    }

    private bool Holds(AnimationState state)
    {
        foreach (var condition in state.When)
            if (!condition.Holds(this))
                return false;
        return true;
    }

    private bool Take(string trigger)
    {
        if (!GetFlag(trigger))
            return false;
        _values[trigger] = 0;
        return true;
    }

    private void Play(int layer, float seconds, float rate)
    {
        ref var playing = ref _layers[layer];
        var state = playing.State;
        float from = playing.IsFresh ? -1 : playing.Time, to = playing.Time + seconds * rate;
        bool hadEnded = playing.HasEnded;
        playing.Advance(seconds, rate);
        if (state == null || state.Clip.Events.Length == 0 || hadEnded)
            return;
        while (Fire(state, from, to) && state.Clip.Loops && to >= state.Clip.Length)
            (from, to) = (-1, to - state.Clip.Length);
    }

    /// <summary>Each event that was passed, once and in order. False when the object has died of one, or was put away.</summary>
    private bool Fire(AnimationState state, float from, float to)
    {
        int life = _life;
        foreach (var (time, name) in state.Clip.Events)
        {
            if (time <= from || time > to)
                continue;
            if (!state.IsFinal && IsDying)
                return false;
            OnEvent?.Invoke(name);
            (_listeners ??= new(this)).Call(name);
            if (life != _life || !IsActive)
                return false;
        }
        return true;
    }

    /// <summary>Events at the end of a clip are called even if the clip is interrupted, since code may wait for them.</summary>
    private bool FireEnd(in Playing playing)
    {
        var clip = playing.State!.Clip;
        return clip.Loops || playing.HasEnded || Fire(playing.State, clip.Length - 1e-4f, clip.Length);
    }

    private bool IsDying
    {
        get
        {
            if (_controller != null)
                foreach (var state in _controller.Layers[0].States)
                    if (state.IsFinal && Holds(state) && (state.On == null || GetFlag(state.On)))
                        return true;
            return false;
        }
    }
}
