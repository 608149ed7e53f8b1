namespace Drossen;

/// <summary>The heart before the fight. Damage that it takes now is taken from its life when the fight begins, up to a limit.</summary>
public sealed class HeartAsleep : Component, IKillable
{
    private const int MOST = 1000;

    internal ParticleSystem _spurt = null!;

    internal int Wound { get; private set; }
    public int Life => MOST - Wound;

    public void Take(in Blow blow)
    {
        if (blow.Damage <= 0)
            return;
        Wound = Math.Min(Wound + blow.Damage, MOST);
        _spurt.Play();
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "enemy-hit0");
    }

    public void TakeBlast(in Blow blast, float radius) => Take(blast.Fade(Transform.Position, radius));
}
