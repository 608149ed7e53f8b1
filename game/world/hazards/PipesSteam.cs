namespace Drossen;

/// <summary>Steam out of a pipe, until its objective is done. With `_rests` it blows in bursts, and hisses before each.</summary>
public sealed class PipesSteam : ParticleHazard
{
    private const int DAMAGE = 10;
    private const float DAMAGE_INTERVAL = 0.3f, HISS = 0.9f;

    internal string _disableWithObjectiveCompleteId = "";
    /// <summary>Seconds of each burst, and from one to the next; it never stops without the second one.</summary>
    internal float _blows = 1.8f, _rests;
    internal float _delay;
    internal ParticleSystem _leak = null!;
    internal AudioSource _audioSource = null!;
    private Routine? _blow;
    private bool _isComing, _isBlowing;

    protected override float Interval => DAMAGE_INTERVAL;
    protected override int EnemyDamage => 30;       // it is a thin jet, and nobody stays in it
    protected override bool IsDangerous => _isBlowing;

    protected override void OnCreate()
    {
        base.OnCreate();
        _blow = Run(Blow());
        EventManager.OnObjectiveCompleted.Add(OnObjectiveCompleted);
    }

    private void OnObjectiveCompleted(string objectiveId)
    {
        if (objectiveId != _disableWithObjectiveCompleteId)
            return;
        Stop(_blow);
        _isComing = _isBlowing = false;
        _particles.Stop();
        _leak.Stop();
    }

    private IEnumerator<Wait> Blow()
    {
        yield return Wait.Seconds(_delay);
        while (true)
        {
            _isComing = true;
            _leak.Play();
            SfxManager.Instance.PlayOneShot(_audioSource, "Environment/steam-leak");
            yield return Wait.Seconds(HISS);
            _isBlowing = true;
            _particles.Play();
            SfxManager.Instance.PlayOneShot(_audioSource, "Environment/steam-blow", 0.25f);
            if (_rests <= 0)
                yield break;
            yield return Wait.Seconds(_blows);
            _particles.Stop();
            _leak.Stop();
            _isComing = _isBlowing = false;
            yield return Wait.Seconds(_rests);
        }
    }

    protected override void Hurt(PlayerMain player) => player.Take(new(DAMAGE, Transform.Position, Cause: GameData.Locale.deathBySteam));

    public override bool Threatens(Vector3 place) => _isComing && IsIn(place);
}
