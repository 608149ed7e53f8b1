/*
 * Supplies the steps for chained lightning, which a subclass calls in order: FindEnemies empties
 * the lists and collects colliders, AddVictim keeps the living among them, DrawChain draws a
 * jagged line through _positions, and Strike deals the damage. The lists are shared and reused, so
 * their content holds only until the next search.
 */
namespace Drossen;

/// <summary>Leaps from one enemy to the next, and weakens on its way.</summary>
public abstract class Lightning : Component
{
    private const int TOT_FRAGMENTS = 6, MAX_ENEMIES_DETECTED = 3;
    /// <summary>A leap as long as this is drawn in full; shorter ones are thinner and straighter, or all of it would be one white spot.</summary>
    private const float FULL_LEAP = 9, THINNEST = 0.3f;
    private const float SHOCK_RANDOMNESS = 1, BRIGHTNESS = 2, LIGHT_HEIGHT = 3;

    internal Line _line = null!;
    internal Light _light = null!;
    internal float _width;

    protected readonly List<Collider> _enemiesColliders = [];
    protected readonly List<IKillable> _closeEnemies = [];
    protected readonly List<Vector3> _positions = [];
    protected IShooter _owner = null!;

    protected bool IsShown { set => _line.Enabled = _light.Enabled = value; }

    /// <summary>The nearest three.</summary>
    protected void FindEnemies(float radius)
    {
        _positions.Clear();
        _closeEnemies.Clear();
        // Searches around this object's own position and keeps the first three colliders in the
        // order the search returns them.
        Physics.OverlapSphere(Transform.Position, radius, Layers.Mask("Enemies"), _enemiesColliders);
        if (_enemiesColliders.Count > MAX_ENEMIES_DETECTED)
            _enemiesColliders.RemoveRange(MAX_ENEMIES_DETECTED, _enemiesColliders.Count - MAX_ENEMIES_DETECTED);
    }

    /// <summary>The living only.</summary>
    protected void AddVictim(Collider collider)
    {
        if (collider.Object.Get<IKillable>() is not { Life: > 0 } victim)
            return;
        _closeEnemies.Add(victim);
        // Both lists grow together here, but a subclass may add other places or sort _positions,
        // so an index into one need not fit the other.
        _positions.Add(PlaceOf(collider));
    }

    /// <summary>
    /// One common height keeps the leaps between victims level.
    /// </summary>
    protected static Vector3 PlaceOf(Collider collider) => collider.Object.Transform.Position with { Y = GameData.PROJECTILES_HEIGHT_FROM_GROUND };

    protected void DrawChain()
    {
        _line.Points.Clear();
        float thickest = THINNEST;
        for (int i = 1; i < _positions.Count; i++)
        {
            // A leap of 4.5 gives 0.5, so its points stray half as far; below 2.7 the share stays
            // at 0.3. The longest leap sets the width of the whole line.
            float share = Math.Clamp(Vector3.Distance(_positions[i - 1], _positions[i]) / FULL_LEAP, THINNEST, 1);
            thickest = Math.Max(thickest, share);
            // Later leaps skip their first point, which the leap before has already drawn: three
            // positions give 7 + 6 = 13 points. The very first point doesn't stray, so the bolt
            // stays fixed to its start.
            for (int k = i == 1 ? 0 : 1; k <= TOT_FRAGMENTS; k++)
                _line.Points.Add(Vector3.Lerp(_positions[i - 1], _positions[i], (float)k / TOT_FRAGMENTS) + (_line.Points.Count == 0 ? default : Stray() * share));
        }
        (_line.StartWidth, _line.EndWidth) = (_width * thickest, _width * thickest * 0.6f);
        Shine();
    }

    /// <summary>Now over the one, now over the other.</summary>
    private void Shine()
    {
        // A new random brightness on each call makes the light flicker; without a leap it goes
        // dark.
        _light.Intensity = _positions.Count > 1 ? Rng.Range(0, BRIGHTNESS) : 0;
        if (_positions.Count > 1)
            _light.Transform.Position = _positions[Rng.Range(0, _positions.Count)] + new Vector3(0, LIGHT_HEIGHT, 0);
    }

    private static Vector3 Stray() => new(Rng.Range(-SHOCK_RANDOMNESS, SHOCK_RANDOMNESS), 0, Rng.Range(-SHOCK_RANDOMNESS, SHOCK_RANDOMNESS));

    protected void Strike(IKillable victim, int damage) =>
        victim.Take(new(damage, _owner.Object.Transform.Position, CountsForAccuracy: true));
}
