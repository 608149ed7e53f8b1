namespace Drossen;

/// <summary>A pillar that protects from shots and explosions, and breaks after several explosions.</summary>
public sealed class HallPillar : Component, IKillable
{
    private const float DUST_HEIGHT = 4, GIVING_WAY = 0.15f;

    internal int _life = 4;
    internal BoxCollider _boxCollider = null!;
    /// <summary>Whole, cracked and broken.</summary>
    internal SceneObject _whole = null!, _cracked = null!, _stump = null!;
    private int _originalLife;

    public int Life => _life;

    protected override void OnCreate()
    {
        _originalLife = _life;
        Show();
    }

    /// <summary>Shots only scratch it.</summary>
    public void Take(in Blow blow) { }

    /// <summary>Each explosion counts the same, whatever its damage.</summary>
    public void TakeBlast(in Blow blast, float radius)
    {
        if (_life <= 0)
            return;
        _life--;
        Run(GiveWay());
        bool isBroken = _life <= 0;
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, isBroken ? "Environment/destructible-wall-break" : "Environment/destructible-wall-hit");
        MiscPool.Instance.GetFromPool<PooledBurst>(isBroken ? "DestructibleWallDebrisPS" : "DestructibleWallSmokePS")?.Play(Transform.Position + new Vector3(0, DUST_HEIGHT, 0), -blast.Away(Transform.Position));
        if (isBroken)
            EventManager.OnShakeRequest.Dispatch(0.6f, 0.6f);
    }

    /// <summary>It still stands while the blast passes.</summary>
    private IEnumerator<Wait> GiveWay()
    {
        yield return Wait.Seconds(GIVING_WAY);
        Show();
    }

    private void Show()
    {
        _whole.Active = _life == _originalLife;
        _cracked.Active = _life > 0 && _life < _originalLife;
        _stump.Active = _life <= 0;
        _boxCollider.Enabled = _life > 0;
    }
}
