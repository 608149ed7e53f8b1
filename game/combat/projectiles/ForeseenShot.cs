namespace Drossen;

/// <summary>Goes the way of a bullet at once, and harms nobody: the line of a raised gun ends where the shot will.</summary>
public sealed class ForeseenShot : FlyingProjectile
{
    private bool _isStopped;

    protected override float Life => 0;

    protected override void OnPhysics() { }

    /// <summary>The place at which it is stopped; otherwise it comes as far as this target.</summary>
    internal Vector3 End(IShooter owner, Vector3 target)
    {
        Land();
        _isStopped = false;
        Launch(owner, owner.Heading, 0);
        float length = Vector3.Dot(target - Transform.Position, Transform.Forward);
        LeaveBarrel();
        if (!_isStopped && length > 0)
            Move(length);
        return Transform.Position;
    }

    protected override void OnMeet(Collider collider)
    {
        if (!IsStoppedBy(collider) && !MayDamage(collider))
            return;
        _isStopped = true;
        Land();
    }
}
