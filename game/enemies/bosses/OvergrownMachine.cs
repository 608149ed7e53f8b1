/*
 * Counts blows against a life total and shows one of three models for it: whole, cracked from half
 * life down, and rubble at zero. HitByExplosion works out the damage for the distance and passes
 * it to Damage, so shots and blasts follow the same path. Collapse disables the box collider,
 * which ends the cover.
 */
namespace Drossen;

/// The brain has grown through it. It keeps shots and blasts off whoever stands behind it, until blows have brought it down.
public sealed class OvergrownMachine : Component, IKillable
{
    private const float CRACKED = 0.5f;

    internal int _life = 100;
    internal SceneObject _whole = null!, _cracked = null!, _rubble = null!;
    internal Light _light = null!;
    internal ParticleSystem _smoke = null!;
    private int _originalLife;

    public int life => _life;

    protected override void OnCreate()
    {
        // Kept because _life shrinks: with 100 at the start, the cracks appear at 50 or less.
        _originalLife = _life;
        Show(_whole);
    }

    private void Show(SceneObject state)
    {
        (_whole.Active, _cracked.Active, _rubble.Active) = (state == _whole, state == _cracked, state == _rubble);
        _light.Enabled = state != _rubble;
    }

    public void Damage(int damageDealt, float hitForce, Vector3 hitOppositeDirection, bool forceDamage = false, bool useLaserHitSound = false, bool contributeToAccuracy = false, bool isNail = false, bool isPrecision = false)
    {
        // Rubble ignores further blows, so Collapse runs once.
        if (_life <= 0 || damageDealt <= 0)
            return;
        _life -= damageDealt;
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, _life > 0 ? "Environment/destructible-wall-hit" : "Environment/destructible-wall-break");
        // Tested first, so a blow that takes 60 life to below zero skips the cracked model. Below,
        // _whole.Active lets the cracking happen a single time.
        if (_life <= 0)
            Collapse();
        else if (_life <= _originalLife * CRACKED && _whole.Active)
        {
            _smoke.Play();
            Show(_cracked);
        }
    }

    public void HitByExplosion(float maxDamage, float force, Vector3 origin, float radius, bool forceDamage = false) =>
        Damage(Explosion.DamageAt(Transform.Position, maxDamage, origin, radius), force, Misc.Direction(origin, Transform.Position));

    private void Collapse()
    {
        _smoke.Play();
        Misc.CreateDebris(Transform.Position);
        Show(_rubble);
        Get<BoxCollider>()!.Enabled = false;
    }
}
