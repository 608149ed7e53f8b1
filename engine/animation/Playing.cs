namespace Engine;

/// <summary>What one layer of an animator plays now, and what it fades out of.</summary>
internal struct Playing
{
    private AnimationState? _before;
    private float _beforeTime, _fade;

    internal AnimationState? State { get; private set; }
    internal float Time { get; private set; }
    /// <summary>Not moved since its start: an event at 0 has yet to come.</summary>
    internal bool IsFresh { get; private set; }

    internal readonly bool HasEnded => State is { Clip.Loops: false } && Time >= State.Clip.Length;

    internal void Start(AnimationState? state, bool atOnce = false)
    {
        (_before, _beforeTime) = (State, Time);
        _fade = atOnce ? 1 : 0;
        State = state;
        Time = 0;
        IsFresh = true;
    }

    internal void Advance(float seconds, float rate)
    {
        float fade = (State ?? _before)?.Fade ?? 0;
        _fade = fade <= 0 ? 1 : MathF.Min(1, _fade + seconds / fade);
        if (_fade >= 1)
            _before = null;
        IsFresh = false;
        if (State == null)
            return;
        Time += seconds * rate;
        if (Time > State.Clip.Length)
            Time = State.Clip.Loops ? Time % State.Clip.Length : State.Clip.Length;
    }

    /// <summary>The pose that comes in is that of the layers below; `other` is scratch space.</summary>
    internal readonly void Apply(Bone[] bones, Span<BonePose> pose, Span<BonePose> other, bool adds)
    {
        if (_fade >= 1)
            State?.Clip.Apply(bones, pose, Time, adds);
        else if (State != null || _before != null)
        {
            pose.CopyTo(other);
            _before?.Clip.Apply(bones, other, _beforeTime, adds);
            State?.Clip.Apply(bones, pose, Time, adds);
            for (int i = 0; i < pose.Length; i++)
                pose[i] = BonePose.Lerp(other[i], pose[i], _fade);
        }
    }
}
