namespace Drossen;

/// <summary>Keeps hurting everybody who was set on fire. There is one flame effect, shown on the victim that was hurt last.</summary>
public sealed class FlamethrowerEnemyBurningPS : Component
{
    private const float HEIGHT = 4;

    private sealed class Burn(IKillable victim)
    {
        internal readonly IKillable Victim = victim;
        internal int Left;
    }

    internal ParticleSystem _particles = null!;
    private readonly List<Burn> _burning = [];
    private SceneObject _owner = null!;
    private int _damage, _times;
    private float _interval;

    /// <summary>Called with the damage whenever somebody is hurt.</summary>
    public readonly GameEvent<int> OnBurn = new();

    /// <param name="times">How often a victim is hurt after it was set on fire.</param>
    /// <param name="interval">Seconds in between.</param>
    public void Init(SceneObject owner, int damage, int times, float interval)
    {
        (_owner, _damage, _times, _interval) = (owner, damage, times, interval);
        StopAll();
        Run(HurtAll());
    }

    /// <summary>Starts the burning over for a victim that burns already.</summary>
    public void Ignite(IKillable victim)
    {
        var burn = _burning.Find(burn => burn.Victim == victim);
        if (burn == null)
            _burning.Add(burn = new(victim));
        burn.Left = _times;
    }

    /// <summary>One after the other, a frame apart.</summary>
    private IEnumerator<Wait> HurtAll()
    {
        while (true)
        {
            for (int i = _burning.Count - 1; i >= 0; i--)
            {
                if (IsAlive(_burning[i].Victim) && _burning[i].Victim.Life > 0)
                    Hurt(_burning[i]);
                else
                    _burning[i].Left = 0;
                if (_burning[i].Left == 0)
                    _burning.RemoveAt(i);
                yield return Wait.Frame;
            }
            yield return Wait.Seconds(_interval);
        }
    }

    private void Hurt(Burn burn)
    {
        burn.Left--;
        burn.Victim.Take(new(_damage, _owner.Transform.Position, Kind: BlowKind.Burn, CountsForAccuracy: true, By: _owner));
        OnBurn.Dispatch(_damage);
        _particles.Stop();
        Transform.Position = burn.Victim.Object.Transform.Position + new Vector3(0, HEIGHT, 0);
        _particles.Play();
    }
}
