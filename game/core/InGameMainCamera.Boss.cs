namespace Drossen;

/// <summary>During a boss fight the camera moves towards the boss, so that both the boss and the player are visible; it stays there while the boss dies.</summary>
public sealed partial class InGameMainCamera
{
    private const float LEAN = 0.45f, FARTHEST_LEAN = 11, LEAN_SPEED = 1.6f, DEATH_DURATION = 6;

    private AbstractBoss? _boss;
    private Vector3 _lean;
    private double _leanEnd;

    private Vector3 LeanToBoss(Vector3 player)
    {
        if (IsAlive(_boss) && _boss.Activated)
            _leanEnd = Time.Now + DEATH_DURATION;
        var wish = IsAlive(_boss) && Time.Now < _leanEnd ? (_boss.Transform.Position - player) with { Y = 0 } * LEAN : default;
        if (wish.Length() > FARTHEST_LEAN)
            wish *= FARTHEST_LEAN / wish.Length();
        return _lean += (wish - _lean) * Math.Min(1, LEAN_SPEED * Time.Step);
    }
}
