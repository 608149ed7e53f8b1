/*
 * Wears down a wall's life and, when it is used up, reveals the secret part that Hide tied to it
 * and destroys the wall. Blows and blasts both go through Take, which calls Break at zero life;
 * Break can also be called directly. Smoke and debris come from the pool through Burst.
 */
namespace Drossen;

/// <summary>Hides a secret room until somebody breaks it.</summary>
public sealed class DestructibleWall : Component, IKillable
{
    private const float SMOKE_DEBRIS_HEIGHT = 2;

    internal int _life = 1;
    private SecretLevelPart? _hidden;
    private PooledBurst? _smokePS, _debrisPS;
    private bool _isBroken;

    public int Life => _life;

    public void Hide(SecretLevelPart part)
    {
        _hidden = part;
        part.IsHidden = true;
    }

    /// <summary>
    /// A blast arrives with its damage multiplied by how far the wall lies inside the radius: at
    /// distance 5 of 8, damage 2 becomes (8 - 5) * 2 = 6. Outside the radius it is 0, which still
    /// gives the sound and the smoke.
    /// </summary>
    public void Take(in Blow blow)
    {
        if (_isBroken)      // several pellets meet it in one frame
            return;
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/destructible-wall-hit");
        _life -= blow.Damage;
        var away = blow.Away(Transform.Position);
        Burst<DestructibleWallSmokePS>(ref _smokePS, away);
        if (_life <= 0)
            Break(away);
    }

    /// <summary>Walls take more than others: their damage is not divided by the radius.</summary>
    public void TakeBlast(in Blow blast, float radius) =>
        Take(blast with { Damage = (int)(Math.Max(radius - Vector3.Distance(blast.From, Transform.Position), 0) * blast.Damage) });

    /// <summary>
    /// Breaks the wall whatever life it has left. The flag set first makes Take ignore blows that
    /// still arrive.
    /// </summary>
    public void Break(Vector3 away)
    {
        _isBroken = true;
        if (_hidden != null)
            _hidden.IsHidden = false;
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/destructible-wall-break");
        Burst<DestructibleWallDebrisPS>(ref _debrisPS, away);
        SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_SecretRooms, 1);
        Object.Destroy();
    }

    /// <summary>The one used last, while it still plays.</summary>
    private void Burst<T>(ref PooledBurst? burst, Vector3 direction) where T : PooledBurst
    {
        // Fetches another when there is none yet or the last has finished. The class name is the
        // key to the pool, so renaming the class changes what is asked for. If the pool gives
        // none, nothing plays.
        if (burst is not { IsActive: true })
            burst = MiscPool.Instance.GetFromPool<T>(typeof(T).Name);
        burst?.Play(Transform.Position + new Vector3(0, SMOKE_DEBRIS_HEIGHT, 0), direction);
    }
}
