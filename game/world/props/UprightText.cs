namespace Drossen;

/// Paint on the floor of a part that may lie any way round: the player can read it as he stands.
public sealed class UprightText : Component
{
    internal WorldText _words = null!;
    /// There is room for it when it is turned by a quarter; with each word below the other.
    internal bool _turnsAcross = true, _isBrokenAcross;

    protected override void OnStart()
    {
        int quarters = (int)MathF.Round(Angle.Delta(0, Transform.Yaw) / 90);
        if (quarters % 2 != 0 && !_turnsAcross)
            quarters--;
        else if (quarters % 2 != 0 && _isBrokenAcross)
            _words.Text = _words.Text.Replace(' ', '\n');
        Transform.Turn(0, -90 * quarters, 0);
    }
}
