namespace Drossen;

/// <summary>A piece that falls off when it is shot dead, and lies there, dark, as long as its body is about.</summary>
public class SubEnemy : BodyPart
{
    private const float FALL_SPEED = 9, LYING_HEIGHT = 0.6f;

    internal Animator _animator = null!;
    private Vector3 _home;
    private (Vector3 Place, Quaternion Turn)? _fallen;

    protected override void OnCreate()
    {
        base.OnCreate();
        _home = Transform.LocalPosition;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        (_fallen, Transform.LocalPosition) = (null, _home);
    }

    protected override void OnDeath(bool deathByMainEnemy)
    {
        _animator.Trigger("death");
        (_meshRenderer.Mark, _meshRenderer.Material) = (ClassMark.Prop, SharedMaterials.DeadFleshMaterial);
        if (!deathByMainEnemy)
            _fallen = (Transform.Position, Transform.Rotation);
    }

    /// <summary>Once shot off it falls to the floor and stays there.</summary>
    protected override void OnLateFrame()
    {
        if (_fallen is not var (place, turn))
            return;
        place.Y = Math.Max(LYING_HEIGHT, place.Y - FALL_SPEED * Time.Delta);
        _fallen = (place, turn);
        (Transform.Position, Transform.Rotation) = (place, turn);
    }
}
