namespace Drossen;

/// Paint on the floor of a part that may lie any way round: the player can read it as he stands, in his language.
public sealed class UprightText : Component
{
    private const float LEAST_SIZE = 0.7f;

    internal WorldText _words = null!;
    /// There is room for it when it is turned by a quarter; with each word below the other.
    internal bool _turnsAcross = true, _isBrokenAcross;

    protected override void OnStart()
    {
        Translate();
        int quarters = (int)MathF.Round(Angle.Delta(0, Transform.Yaw) / 90);
        if (quarters % 2 != 0 && !_turnsAcross)
            quarters--;
        else if (quarters % 2 != 0 && _isBrokenAcross)
            _words.Text = _words.Text.Replace(' ', '\n');
        Transform.Turn(0, -90 * quarters, 0);
    }

    /// What is longer than the words of the map is written smaller, to find the same room.
    private void Translate()
    {
        if (GameData.signs.Find(sign => sign.id == _words.Text) is not { } sign)
            return;
        float width = _words.Width;
        _words.Text = sign.text;
        _words.Size *= Math.Clamp(width / _words.Width, LEAST_SIZE, 1);
    }
}
