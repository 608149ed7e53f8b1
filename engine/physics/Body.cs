using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>Moves its object, with all colliders on it and below. Deactivated, it comes back at rest.</summary>
public sealed class Body : Component
{
    private const float ONE_SHOT = 0.02f;       // a force acts this long, also in slow motion
    private const float FAST = 50;              // from here on it could pass through a thin wall within a step

    private Rig? _rig;
    private Body? _above;
    private bool _isChanged = true, _areSettingsOld = true, _isMassOld = true;
    private long _led;
    /// <summary>0 for each axis of its place that is frozen.</summary>
    private Vector3 _free = Vector3.One;
    internal bool IsListed;
    /// <summary>Before the last step, when what it ran into had not yet stopped it.</summary>
    internal Vector3 Approach { get; private set; }

    public float Mass { get; set => Set(ref field, Math.Max(value, 0.001f), true); } = 1;
    /// <summary>The share of its velocity that it loses in a second.</summary>
    public float Drag { get; set; }
    public float AngularDrag { get; set; } = 0.05f;
    /// <summary>Of a pair the greater one counts; what has no body has none.</summary>
    public float Friction { get; set => Set(ref field, value); } = 0.5f;
    public bool UseGravity { get; set => Set(ref field, value); } = true;
    /// <summary>How many times gravity pulls it.</summary>
    public float Weight { get; set; } = 1;
    /// <summary>Moved by position only; pushes others, and nothing pushes it.</summary>
    public bool IsKinematic { get; set => Set(ref field, value); }
    public Axes FreezePosition { get; set => Set(ref field, value); }
    public Axes FreezeRotation { get; set => Set(ref field, value); }

    internal Rig Rig => _rig ??= new(this);
    private RigidBody Rigid => Rig.Rigid;
    private bool CanBePushed => Object.IsActive && Enabled && !IsDestroyed && !IsKinematic;

    public Vector3 Velocity
    {
        get => Rigid.Velocity;
        set
        {
            if (!CanBePushed)
                return;
            Refresh();
            Rigid.Velocity = value;
        }
    }

    /// <summary>Radians a second.</summary>
    public Vector3 AngularVelocity
    {
        get => Rigid.AngularVelocity;
        set
        {
            if (!CanBePushed)
                return;
            Refresh();
            Rigid.AngularVelocity = value;
        }
    }

    public bool IsSleeping => !Rigid.IsActive;

    public void Push(Vector3 push, Push kind = Engine.Push.Force) => Velocity += push * kind switch
    {
        Engine.Push.Force => ONE_SHOT / Mass,
        Engine.Push.Impulse => 1 / Mass,
        _ => 1,
    };

    /// <summary>About the world's axes, or its own.</summary>
    public void Spin(Vector3 spin, Push kind = Engine.Push.Force, bool ownAxes = false)
    {
        Simulation.Refresh();       // its weight may still have to be found
        if (!ownAxes)
            spin = Transform.DirectionToLocal(spin);
        if (kind != Engine.Push.Velocity)
            spin = JVector.Transform(spin, Rigid.InverseInertia);
        if (kind == Engine.Push.Force)
            spin *= ONE_SHOT;
        AngularVelocity += Transform.DirectionToWorld(spin);
    }

    /// <summary>Away from the centre: the whole force there, none from the radius on.</summary>
    public void PushFrom(Vector3 center, float force, float radius)
    {
        var way = Transform.Position - center;
        float distance = way.Length();
        if (distance > 1e-4f && distance < radius)
            Push(way / distance * (force * (1 - distance / radius)));
    }

    public void Wake() => Rigid.SetActivationState(true);

    /// <summary>No velocity, no turning.</summary>
    public void Stop()
    {
        ref var data = ref Rigid.Data;
        data.Velocity = data.AngularVelocity = JVector.Zero;
    }

    protected override void OnCreate()
    {
        Transform.Moved += Change;
        Transform.Smooth = true;
    }

    protected override void OnEnable()
    {
        _isChanged = _areSettingsOld = true;
        Simulation.Change(this);
        RefreshBelow();
        if (IsListed)
            return;
        IsListed = true;
        Simulation.Enlist(this);
    }

    protected override void OnDisable()
    {
        Stop();
        Rigid.MotionType = MotionType.Static;
        Rig.Rest();
        RefreshBelow();
    }

    protected override void OnDestroy()
    {
        Transform.Moved -= Change;
        if (_rig != null)
            Simulation.World.Remove(_rig.Rigid);
    }

    /// <summary>What hangs below it belongs to it from now on, or no longer.</summary>
    private void RefreshBelow()
    {
        Object.TellBelow<Collider>(static collider => collider.Reattach());
        Object.TellBelow<Body>(static body => body.ForgetSettings());
    }

    internal override void OnHooksChanged() => Object.TellBelow<Collider>(static collider => collider.OnHooksChanged());

    private void Set<T>(ref T field, T value, bool isMass = false)
    {
        field = value;
        _isMassOld |= isMass;
        ForgetSettings();
    }

    internal void ForgetMass()
    {
        _isMassOld = true;
        ForgetSettings();
    }

    internal void ForgetSettings()
    {
        _areSettingsOld = true;
        Change();
    }

    internal void Change()
    {
        if (!_isChanged && IsOn)
            Simulation.Change(this);
        _isChanged = true;
    }

    internal void Refresh()
    {
        if (!_isChanged || !Object.IsActive || !Enabled || IsDestroyed)
            return;
        _isChanged = false;
        if (_areSettingsOld)
            Settle();
        Rig.Place();
    }

    private void Settle()
    {
        _areSettingsOld = false;
        _above = Object.Parent?.GetAbove<Body>();
        var motion = IsKinematic ? MotionType.Kinematic : MotionType.Dynamic;
        if (Rigid.MotionType != motion)
        {
            Stop();
            Rigid.MotionType = motion;
        }
        // Places are held after the step: the solver divides by how far a push along a wall can move a body.
        _free = new(FreezePosition.HasFlag(Axes.X) ? 0 : 1, FreezePosition.HasFlag(Axes.Y) ? 0 : 1, FreezePosition.HasFlag(Axes.Z) ? 0 : 1);
        var allowed = (MotionAxes)((int)Axes.All | (int)(Axes.All & ~FreezeRotation) << 3);
        if (Rigid.AllowedMotion != allowed)
            Rigid.AllowedMotion = allowed;
        Rigid.AffectedByGravity = UseGravity && _free.Y > 0;
        Rigid.Friction = Friction;
        if (_isMassOld)
            SetMass();
    }

    /// <summary>Spread over its solid shapes; sensors weigh nothing.</summary>
    private void SetMass()
    {
        _isMassOld = false;
        JSymmetricMatrix inertia = default;
        float volume = 0;
        foreach (var shape in Rigid.Shapes)
            if (!((ColliderShape)shape).IsTrigger)
            {
                shape.CalculateMassInertia(out var part, out _, out float mass);
                inertia += part;
                volume += mass;
            }
        Rigid.SetMassInertia(volume > 0 ? inertia * (Mass / volume) : JSymmetricMatrix.CreateScale(Mass, Mass, Mass), Mass, false);
    }

    internal void BeforeStep(float seconds)
    {
        if (!Rigid.IsActive || IsKinematic)
            return;
        ref var data = ref Rigid.Data;
        if (Weight != 1 && UseGravity)
            data.Velocity += Physics.Gravity * ((Weight - 1) * seconds);
        data.Velocity = (Vector3)data.Velocity * _free * Math.Max(0, 1 - Drag * seconds);
        data.AngularVelocity *= Math.Max(0, 1 - AngularDrag * seconds);
        Approach = data.Velocity;
        bool isFast = Approach.LengthSquared() > FAST * FAST;
        if (Rigid.EnableCcd != isFast)
            Rigid.EnableCcd = isFast;
    }

    /// <summary>One that hangs below another is led after it, or the other would drag it along.</summary>
    internal void AfterStep()
    {
        if (IsKinematic || _led == Simulation.Steps || !Rigid.IsActive && _above == null)
            return;
        _led = Simulation.Steps;
        _above?.AfterStep();
        if (FreezePosition != default)
            Rig.Hold(_free);
        Rig.Lead();
    }
}
