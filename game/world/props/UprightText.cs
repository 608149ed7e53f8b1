namespace Drossen;

/// Paint on the floor of a part that may lie any way round: the player can read it as he stands, in his language.
public sealed class UprightText : Component
{
    /// A smaller letter is a blot in the game's coarse picture.
    private const float READABLE = 2, LEAST_SIZE = 0.7f;

    internal WorldText _words = null!;
    /// There is room for it when it is turned by a quarter; with each word below the other, smaller, or a little aside.
    internal bool _turnsAcross = true, _isBrokenAcross;
    internal float _scaleAcross = 1;
    internal Vector3 _asideAcross;

    protected override void OnStart()
    {
        Translate();
        int quarters = (int)MathF.Round(Angle.Delta(0, Transform.Yaw) / 90);
        if (quarters % 2 != 0 && _turnsAcross)
            FitAcross();
        else if (quarters % 2 != 0)
            quarters--;
        Transform.Turn(0, -90 * quarters, 0);
        if (Object.Parent?.Get<UprightText>() == null)      // else it goes where that one goes
            NearWall.StepOut(this);
    }

    private void FitAcross()
    {
        _words.Size *= _scaleAcross;
        if (_isBrokenAcross)
            _words.Text = _words.Text.Replace(' ', '\n');
        Transform.LocalPosition += _asideAcross;
    }

    /// What is longer than the words of the map is written smaller, to find the same room.
    private void Translate()
    {
        if (GameData.signs.Find(sign => sign.id == _words.Text) is not { } sign)
            return;
        float width = _words.Width;
        _words.Text = sign.text;
        float size = _words.Size * Math.Clamp(width / _words.Width, LEAST_SIZE, 1);
        _words.Size = _words.Size < READABLE ? size : Math.Max(size, READABLE);
    }
}
