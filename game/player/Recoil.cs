namespace Drossen;

/// <summary>Throws an animated body back at each shot, on top of its clips.</summary>
public sealed class Recoil : Component
{
    private const float RETURN = 16, LEAN = 34, SLIDE = 1.6f, LEAST = 0.01f;

    internal Animator _animator = null!;
    private float _kick;

    /// <param name="force">As the catalog gives it: 0.1 is a light rifle, 0.5 both barrels.</param>
    public void Kick(float force) => _kick = force;

    protected override void OnFrame()
    {
        if (_kick == 0 || Time.Delta == 0)
            return;
        _animator.Bone("chest").Turn = new(-_kick * LEAN, 0, 0);
        _animator.Bone("hips").Shift = new(0, 0, -_kick * SLIDE);
        _kick = _kick < LEAST ? 0 : _kick * MathF.Exp(-RETURN * Time.Delta);
    }
}
