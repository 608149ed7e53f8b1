namespace Drossen;

/// <summary>The lightning of one blow: from the enemy that was hit, the nearest one, to two more.</summary>
public sealed class ElectricBatonRay : Lightning
{
    private const float CHECK_ENEMIES_RADIUS = 15, DAMAGE_REDUCTION_FACTOR = 0.5f, DAMAGING_CLOSE_ENEMIES_DURATION = 0.25f;

    private float _damagingCloseEnemiesDurationCounter = DAMAGING_CLOSE_ENEMIES_DURATION;
    private int _damage;

    public void Init(IShooter owner, int damage) => (_owner, _damage) = (owner, damage);

    public void DamageCloseEnemies()
    {
        IsShown = true;
        _damagingCloseEnemiesDurationCounter = 0;
    }

    /// <summary>A hit stops time for a moment; without this test the lightning would strike in each of those frames.</summary>
    protected override void OnFrame()
    {
        if (Time.Delta == 0)
            return;
        if (_damagingCloseEnemiesDurationCounter < DAMAGING_CLOSE_ENEMIES_DURATION)
            Discharge();
        else
            IsShown = false;
    }

    private void Discharge()
    {
        FindEnemies(CHECK_ENEMIES_RADIUS);
        for (int i = 0; i < _enemiesColliders.Count; i++)
            if (i == 0)
                _positions.Add(PlaceOf(_enemiesColliders[i]));
            else
                AddVictim(_enemiesColliders[i]);
        DrawChain();
        if (_damagingCloseEnemiesDurationCounter == 0)
            DamageEnemies();
        _damagingCloseEnemiesDurationCounter += Time.Delta;
    }

    private void DamageEnemies()
    {
        int damage = _damage;
        foreach (var victim in _closeEnemies)
            Strike(victim, damage = (int)(damage * DAMAGE_REDUCTION_FACTOR));
    }
}
