namespace Drossen;

/// <summary>Changes the look of all renderers of an enemy at once. Weapons that it carries and parts that can be shot off are only darkened with it at its death.</summary>
public sealed class Skin
{
    private readonly List<(Renderer Renderer, Material? Usual)> _parts = [];

    private readonly AbstractEnemy _enemy;
    private readonly Material _hit, _lifeless;
    private readonly List<(Renderer Renderer, Material?[] Materials)> _dead = [];
    private bool _isStone, _strikes;

    /// <summary>Makes the dead easy to tell from the living: dark, without outline, and with eyes and lamps off.</summary>
    public bool IsDead
    {
        set
        {
            foreach (var (renderer, materials) in _dead)
                (renderer.Mark, renderer.Materials) = (ClassMark.Enemy, materials);
            _dead.Clear();
            Strikes = false;        // also ends the flash of a hit, or the enemy would come back from the pool white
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

    /// <summary>The look of a boss that can't be hurt for a moment.</summary>
    public bool IsStone
    {
        set
        {
            _isStone = value;
            Restore();
        }
    }

    /// <summary>Red: an attack is coming.</summary>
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
        (_hit, _lifeless) = enemy.IsBoss ? (SharedMaterials.BossHitMaterial, SharedMaterials.DeadBossMaterial) : (SharedMaterials.VictimHitMaterial, SharedMaterials.DeadFleshMaterial);
        foreach (var renderer in enemy.Object.AllBelow<Renderer>(inactive: true))
            if (renderer.Mark == ClassMark.Enemy && renderer.GetAbove<IKillable>() == enemy)
                _parts.Add((renderer, renderer.Material));
    }

    /// <summary>White for a moment, for a hit.</summary>
    public void Flash()
    {
        foreach (var (renderer, _) in _parts)
            renderer.Material = _hit;
    }

    public void Restore()
    {
        foreach (var (renderer, usual) in _parts)
            renderer.Material = _dead.Count > 0 ? _lifeless : _isStone ? SharedMaterials.StoneSkinMaterial : _strikes ? SharedMaterials.StrikingSkinMaterial : usual;
    }

    /// <summary>Switches the warning part of its model on or off (slot 1: lamps, boils).</summary>
    public void Glow(bool isLit)
    {
        foreach (var (renderer, _) in _parts)
            if (renderer.Materials.Length > 1)
                renderer.Materials = [renderer.Material, isLit ? null : SharedMaterials.BlackMaterial];
    }

    public void Show(bool isShown)
    {
        foreach (var (renderer, _) in _parts)
            renderer.Enabled = isShown;
    }
}
