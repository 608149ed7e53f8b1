namespace Drossen;

/// <summary>Feet that stand on the ground while the body moves over them. One that is left a stride behind steps forward, never beside another that is in the air.</summary>
public sealed class SteppingLegs : Component
{
    private const float LEAD = 0.16f, TELEPORT = 12;

    /// <summary>A bone, the one below its knee if it has one, and where its foot rests on the model.</summary>
    internal sealed class Leg(string bone, string? shin, Vector3 foot)
    {
        internal readonly string Bone = bone;
        internal readonly string? Shin = shin;
        internal readonly Vector3 Foot = foot;
        internal Vector3 From, Stands;
        internal float Step = 1;        // how much of its step is done
    }

    internal AbstractEnemy _owner = null!;
    /// <summary>Neighbours beside each other, the last beside the first.</summary>
    internal Leg[] _legs = [];
    internal float _stride = 2.5f, _stepDuration = 0.16f, _lift = 1;
    /// <summary>The foremost pair strikes: then it goes as the clip says.</summary>
    internal bool _frontStrikes;
    private Vector3 _before, _velocity;

    private Transform Figure => _owner._animator.Transform;

    protected override void OnEnable() => _before = new(float.MaxValue);

    protected override void OnLateFrame()
    {
        if (Time.Delta <= 0)
            return;
        if (_owner.Dead)
            LetGo();
        else
            Walk();
    }

    private void LetGo()
    {
        foreach (var leg in _legs)
            _owner._animator.Bone(leg.Bone).LetGo();
    }

    private void Walk()
    {
        var place = Figure.Position;
        if (Vector3.DistanceSquared(place, _before) > TELEPORT * TELEPORT)
            StandAnew();
        else
            _velocity = Vector3.Lerp(_velocity, (place - _before) / Time.Delta, Math.Min(1, Time.Delta * 10));
        _before = place;
        for (int i = 0; i < _legs.Length; i++)
            Move(i);
    }

    private void StandAnew()
    {
        _velocity = default;
        foreach (var leg in _legs)
            (leg.Stands, leg.Step) = (Home(leg), 1);
    }

    /// <summary>The place that a foot steps to: below its leg, ahead in the direction of movement.</summary>
    private Vector3 Home(Leg leg) => Figure.ToWorld(leg.Foot) + _velocity * LEAD;

    private void Move(int index)
    {
        var leg = _legs[index];
        if (_frontStrikes && _owner.Attacking && (index == 0 || index == _legs.Length - 1))
        {
            _owner._animator.Bone(leg.Bone).LetGo();
            leg.Stands = Home(leg);
            return;
        }
        if (leg.Step >= 1 && Vector3.DistanceSquared(leg.Stands, Home(leg)) > _stride * _stride && !IsBesideAir(index))
            (leg.From, leg.Step) = (leg.Stands, 0);
        var foot = leg.Stands;
        if (leg.Step < 1)
        {
            leg.Step = Math.Min(1, leg.Step + Time.Delta / _stepDuration);
            leg.Stands = Home(leg);
            foot = Vector3.Lerp(leg.From, leg.Stands, leg.Step) + new Vector3(0, 4 * _lift * (leg.Step - leg.Step * leg.Step), 0);
            if (leg.Step >= 1)
                _owner.Step();
        }
        _owner._animator.Bone(leg.Bone).Reach(leg.Foot, foot, leg.Shin);
    }

    private bool IsBesideAir(int index) =>
        _legs[(index + 1) % _legs.Length].Step < 1 || _legs[(index + _legs.Length - 1) % _legs.Length].Step < 1;
}
