namespace Drossen;

/// What it is dealt in its sleep it wakes up with, up to one good rocket.
public sealed class HeartAsleep : Component, IKillable
{
    private const int MOST = 1000;

    internal ParticleSystem _spurt = null!;

    internal int Wound { get; private set; }
    public int life => MOST - Wound;

    public void Take(in Blow blow)
    {
        if (blow.Damage <= 0)
            return;
        Wound = Math.Min(Wound + blow.Damage, MOST);
        _spurt.Play();
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "enemy-hit0");
    }

    public void TakeBlast(in Blow blast, float radius) => Take(blast.Fade(Transform.Position, radius));
}
