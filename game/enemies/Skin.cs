namespace Drossen;

/// All that shows of an enemy: its body, what has grown on it, its loose parts. What it carries and what can be killed by itself is no part of it, but goes dark with it.
public sealed class Skin
{
    private readonly List<(Renderer Renderer, Material? Usual)> _parts = [];

    private readonly AbstractEnemy _enemy;
    private readonly Material _hit, _lifeless;
    private readonly List<(Renderer Renderer, Material?[] Materials)> _dead = [];
    private bool _isStone, _strikes;

    /// Told from the living in the corner of the eye: without outline, dark, its eyes and lamps out.
    public bool IsDead
    {
        set
        {
            foreach (var (renderer, materials) in _dead)
                (renderer.Mark, renderer.Materials) = (ClassMark.Enemy, materials);
            _dead.Clear();
            Restore();      // he may have died in the flash of the blow before, and would come back from the pool all white
            if (!value)
                return;
            foreach (var renderer in _enemy.Object.AllBelow<Renderer>(inactive: true))
                if (renderer.Mark == ClassMark.Enemy)
                {
                    _dead.Add((renderer, renderer.Materials));
                    (renderer.Mark, renderer.Materials) = (ClassMark.Prop, [_lifeless]);
                }
        }
    }

    /// It shines dully, and nothing goes through.
    public bool IsStone
    {
        set
        {
            _isStone = value;
            Restore();
        }
    }

    /// The blood rises in it: a blow is coming.
    public bool Strikes
    {
        set
        {
            _strikes = value;
            Restore();
        }
    }

    internal Skin(AbstractEnemy enemy)
    {
        _enemy = enemy;
        (_hit, _lifeless) = enemy.isBoss ? (GameData.bossHitMaterial, GameData.deadBossMaterial) : (GameData.victimHitMaterial, GameData.deadFleshMaterial);
        foreach (var renderer in enemy.Object.AllBelow<Renderer>(inactive: true))
            if (renderer.Mark == ClassMark.Enemy && renderer.GetAbove<IKillable>() == enemy)
                _parts.Add((renderer, renderer.Material));
    }

    /// White, as whoever is hit.
    public void Flash()
    {
        foreach (var (renderer, _) in _parts)
            renderer.Material = _hit;
    }

    public void Restore()
    {
        foreach (var (renderer, usual) in _parts)
            renderer.Material = _dead.Count > 0 ? _lifeless : _isStone ? GameData.stoneSkinMaterial : _strikes ? GameData.strikingSkinMaterial : usual;
    }

    /// What warns on its model, slot 1: lamps, boils.
    public void Glow(bool isLit)
    {
        foreach (var (renderer, _) in _parts)
            if (renderer.Materials.Length > 1)
                renderer.Materials = [renderer.Material, isLit ? null : GameData.blackMaterial];
    }

    public void Show(bool isShown)
    {
        foreach (var (renderer, _) in _parts)
            renderer.Enabled = isShown;
    }
}
