namespace Drossen;

/// <summary>The segments of a long body go where its head went, round every corner.</summary>
public sealed class Trail : Component
{
    private const float MARK = 0.25f, TELEPORT = 6;

    internal Animator _animator = null!;
    /// <summary>The bones from the head backward, each a child of the one before.</summary>
    internal string[] _bones = [];
    /// <summary>The distance between two bones.</summary>
    internal float _segment = 1.2f;
    /// <summary>Past places of the head, the newest first.</summary>
    private readonly List<Vector3> _way = [];

    protected override void OnEnable() => _way.Clear();

    protected override void OnLateFrame()
    {
        Remember(Transform.Position);
        float heading = Transform.Yaw;
        var front = Transform.Position;
        for (int i = 0; i < _bones.Length; i++)
        {
            var back = Behind((i + 1) * _segment);
            float own = Angle.Of(front - back);
            _animator.Bone(_bones[i]).Turn = new(0, Angle.Delta(heading, own), 0);
            (heading, front) = (own, back);
        }
    }

    private void Remember(Vector3 head)
    {
        int most = (int)((_bones.Length + 2) * _segment / MARK);
        if (_way.Count == 0 || Vector3.Distance(_way[0], head) > TELEPORT)
        {
            _way.Clear();
            for (int i = 0; i < most; i++)
                _way.Add(head - Transform.Forward * (i * MARK));
        }
        while (Vector3.Distance(_way[0], head) is var gone && gone > MARK)
        {
            _way.Insert(0, _way[0] + (head - _way[0]) * (MARK / gone));
            _way.RemoveAt(_way.Count - 1);
        }
    }

    private Vector3 Behind(float distance)
    {
        float marks = (distance - Vector3.Distance(_way[0], Transform.Position)) / MARK;
        int newer = Math.Clamp((int)marks, 0, _way.Count - 2);
        return Vector3.Lerp(_way[newer], _way[newer + 1], marks - newer);
    }
}
