namespace Engine;

/// <summary>
/// Walks over the floors to its destination, around walls and past others. Disabled or off the grid it takes every call quietly, and joins the grid when there is one.
/// What pushes its body knocks it off its way for a moment; what moves its object by position takes it along.
/// </summary>
public sealed class Agent : Component
{
    private const int PATIENCE = 12;        // steps until it looks again for its way
    private const float LEAP = 8;           // farther in one step it was put there, not pushed
    private const float HARDEST_SHOVE = 90; // units a second: nobody flies through a whole room
    private const float AIR = 0.5f;         // carried higher than this it is not walking
    private const float SIDESTEP = 6;       // units a second: how fast the wide ones leave a wall
    private const int HOVER = 5;            // steps that it hangs there unmoved before it falls

    private static int _turn;

    private readonly int _phase = _turn++ % PATIENCE;
    private Body? _body;
    private Vector3 _left;                  // the position of its object after the last step
    private Vector2 _from, _goal, _corner, _wish, _velocity, _shove;
    private float _rest, _pace;
    private float _held;                    // seconds without progress
    private int _paceSteps, _hover;
    private bool _hasGoal, _hasWay, _isAstray, _mustThink, _isCarried;
    private float _side = 1, _blocked;      // the side on which it passes round obstacles, and seconds without success

    internal Vector2 Place;
    internal Agent? NextInSquare;
    internal bool IsListed;
    /// <summary>Its present radius for others. It shrinks after a while without progress, so that two agents can't block each other in a gap for ever.</summary>
    internal float Girth => Radius * (1 - 0.5f * Math.Clamp(_held - 1, 0, 1));

    public float Speed { get; set; } = 3.5f;
    public float Acceleration { get; set; } = 60;
    /// <summary>Keeps walkers apart, and off the walls where there is room. They all fit through the same gaps. The wide ones yield to nobody.</summary>
    public float Radius { get; set; } = 1.5f;
    public float StoppingDistance { get; set; }
    /// <summary>Turns its object along its way.</summary>
    public bool TurnsBody { get; set; } = true;
    /// <summary>Degrees a second.</summary>
    public float TurnSpeed { get; set; } = 360;
    /// <summary>-1 to 1: how far to the left or right of the straight line it walks when the way is free, so that a group spreads out.</summary>
    public float Aside { get; set; }
    public bool Stopped { get; set; }
    public bool IsOnGrid { get; private set; }
    internal bool IsWalking => IsOnGrid && !_isCarried;
    /// <summary>The share of a shove that it gives way to.</summary>
    internal float Yield => Math.Clamp((2.6f - Radius) / 0.8f, 0, 1);

    /// <summary>Written, it sets the pace for the moment: an animation that carries its walker writes it every frame.</summary>
    public Vector3 Velocity
    {
        get => new(_velocity.X, 0, _velocity.Y);
        set => (_pace, _paceSteps) = (new Vector2(value.X, value.Z).Length(), 6);
    }

    public Vector3 Destination
    {
        get => new(_goal.X, 0, _goal.Y);
        set
        {
            var goal = new Vector2(value.X, value.Z);
            _mustThink |= Vector2.DistanceSquared(goal, _goal) > LEAP * LEAP;
            _goal = goal;
            if (_hasGoal)
                return;
            _hasGoal = _mustThink = true;
            (_corner, _rest, _hasWay) = (goal, 0, false);
        }
    }

    /// <summary>Along its way; infinite where there is none, 0 without a destination.</summary>
    public float RemainingDistance => !_hasGoal ? 0 : _isAstray ? float.PositiveInfinity : Vector2.Distance(new(Transform.Position.X, Transform.Position.Z), _corner) + _rest;

    /// <summary>To the nearest place that can be walked on.</summary>
    public void Warp(Vector3 position)
    {
        Transform.Position = Navigation.Nearest(position, float.MaxValue, out var nearest) ? nearest : position;
        Leave();
    }

    public void ClearPath() => _hasGoal = _isAstray = false;

    /// <summary>A knock that it recovers from within about 0.2 s.</summary>
    public void Shove(Vector3 velocity)
    {
        _shove += new Vector2(velocity.X, velocity.Z);
        if (_shove.Length() > HARDEST_SHOVE)
            _shove *= HARDEST_SHOVE / _shove.Length();
    }

    protected override void OnCreate() => Transform.Smooth = true;

    protected override void OnEnable()
    {
        _body = Get<Body>();
        Leave();
        Crowd.Join(this);
    }

    protected override void OnDisable()
    {
        // A push that came with the end of its walk still moves the body.
        if (_shove != default && IsAlive(_body))
            _body.Velocity += new Vector3(_shove.X, 0, _shove.Y);
        _velocity = _shove = default;
        IsOnGrid = false;
    }

    /// <summary>Forgets its place on the grid and looks for it again.</summary>
    internal void Leave()
    {
        (IsOnGrid, _mustThink) = (false, true);
        (_corner, _rest, _hasWay) = (_goal, 0, false);
        _velocity = default;
    }

    internal void Walk(Ground ground, float seconds)
    {
        if (!Notice(ground))
            return;
        _from = Place;
        Steer(Stopped || !_hasGoal ? default : Wish(ground), seconds);
        Place += _velocity * seconds;
        if (Radius > Ground.RADIUS)
            Place = ground.Widen(Place, Radius, _wish, SIDESTEP * seconds);
        if (_shove != default)
            Place = ground.Go(Place, Place + _shove * seconds);
    }

    /// <summary>Finds out where it is: other code may have moved its object, and physics may have pushed its body.</summary>
    private bool Notice(Ground ground)
    {
        var position = Transform.Position;
        var place = new Vector2(position.X, position.Z);
        bool isMoved = position != _left;
        _hover = isMoved ? HOVER : Math.Max(0, _hover - 1);
        _isCarried = _hover > 0 && position.Y > AIR;
        if (_isCarried)
        {
            _left = position;
            Leave();            // where it comes down it begins anew
            return false;
        }
        if (!IsOnGrid || isMoved && Vector2.DistanceSquared(place, Place) > LEAP * LEAP)
        {
            if (!ground.Nearest(place, float.MaxValue, out int cell))
                return false;
            Leave();
            Place = cell == ground.Cell(place) ? place : ground.Middle(cell);
            IsOnGrid = true;
        }
        else if (isMoved)
            Place = ground.Go(Place, place);
        if (_body != null && _body.Velocity is var push && push != default)
        {
            Shove(push);
            _body.Stop();
        }
        return true;
    }

    private Vector2 Wish(Ground ground)
    {
        const float NEAR = 1.5f;
        if (_mustThink || (Simulation.Steps + _phase) % PATIENCE == 0 || _rest > 0 && Vector2.DistanceSquared(Place, _corner) < NEAR)
            Think(ground);
        var way = _corner - Place;
        float distance = way.Length(), left = distance + _rest - StoppingDistance;
        if (!_hasWay || _isAstray || left < 0.05f || distance < 1e-3f)
            return default;
        if (Aside != 0 && _rest == 0)
            way = Bend(way, left);
        float speed = _paceSteps > 0 ? _pace : Speed;
        return way / distance * Math.Min(speed, MathF.Sqrt(2 * Acceleration * left));
    }

    /// <summary>The less, the nearer.</summary>
    private Vector2 Bend(Vector2 way, float left)
    {
        const float WIDEST = 0.9f, FROM = 24;
        var (sin, cos) = MathF.SinCos(Aside * WIDEST * Math.Min(1, left / FROM));
        return new(way.X * cos + way.Y * sin, way.Y * cos - way.X * sin);
    }

    private void Think(Ground ground)
    {
        const float FAR = 100;
        _mustThink = false;
        _isAstray = !ground.Nearest(_goal, 10, out int goal) | !ground.Nearest(Place, 10, out int cell);
        if (_isAstray)
            return;
        var target = ground.IsOpen(ground.Cell(_goal)) ? _goal : ground.Middle(goal);
        if (Vector2.DistanceSquared(Place, target) < FAR * FAR && ground.IsFree(Place, target, Radius))
            (_corner, _rest, _hasWay) = (target, 0, true);
        else if (Crowd.WaysTo(goal, Ground.SizeOf(Radius)) is var map && !map.Knows(cell))
        {
            _isAstray = map.IsCutOff(cell);
            _mustThink = !_isAstray;        // the search goes on, and so does he
        }
        else
        {
            (_corner, _rest, _hasWay) = (target, 0, true);
            if (cell != map.Goal)
                _corner = map.Corner(Place, cell, out _rest, Radius);
        }
    }

    private void Steer(Vector2 wish, float seconds)
    {
        _wish = wish;
        var change = wish - _velocity;
        float most = Acceleration * seconds, length = change.Length();
        _velocity = _paceSteps-- > 0 || length <= most ? wish : _velocity + change / length * most;
    }

    /// <summary>Along something round that stands in its way, or it would push against it for ever. Its prey is round too.</summary>
    internal Vector2 SlipPast(Vector2 middle, Vector2 push) =>
        Vector2.Dot(push, _wish) < 0 && Vector2.DistanceSquared(middle, _goal) > 9 ? new Vector2(-push.Y, push.X) / push.Length() * (_side * SIDESTEP * Time.Step) : default;

    internal void Arrive(float seconds)
    {
        if (!IsWalking)
            return;
        // Held back by others it slows down, or a waiting crowd squeezes into itself.
        var made = (Place - _from) / seconds - _shove;
        if (made.LengthSquared() < _velocity.LengthSquared())
            _velocity = made;
        _blocked = _wish != default && _velocity.LengthSquared() < 0.04f * _wish.LengthSquared() ? _blocked + seconds : 0;
        if (_blocked > 0.6f)
            (_side, _blocked) = (-_side, 0);
        bool isHeld = _rest > 0 && _velocity.LengthSquared() < 0.04f * _wish.LengthSquared();
        _held = Math.Clamp(_held + (isHeld ? seconds : -seconds), 0, 2);
        Recover(seconds);
        if (TurnsBody && _wish.LengthSquared() > 0.1f)
            Turn(TurnSpeed * seconds);
        const float FALL = 20;
        var position = new Vector3(Place.X, Math.Max(0, Transform.Position.Y - FALL * seconds), Place.Y);
        if (position != Transform.Position)
            Transform.Position = position;
        _left = Transform.Position;
    }

    private void Turn(float most)
    {
        float yaw = Angle.Of(Transform.Forward), turned = Angle.Toward(yaw, Angle.Of(new Vector3(_wish.X, 0, _wish.Y)), most);
        if (MathF.Abs(turned - yaw) > 0.1f)
            Transform.Rotation = Angle.About(Vector3.UnitY, turned);
    }

    private void Recover(float seconds)
    {
        const float LEAST_DRAG = 10;
        _shove *= Math.Max(0, 1 - Math.Max(LEAST_DRAG, _body?.Drag ?? 0) * seconds);
        if (_shove.LengthSquared() < 0.01f)
            _shove = default;
    }
}
