namespace Drossen;

/// <summary>Painted words on the floor. Parts are rotated, so the text is turned to be readable for the player, in his language.</summary>
public sealed class UprightText : Component
{
    /// <summary>Below the first size text can't be read in the pixelated picture; the second is the smallest scale for long translations.</summary>
    private const float READABLE = 2, LEAST_SIZE = 0.7f;

    internal WorldText _words = null!;
    /// <summary>How the text fits when it is turned by a quarter: whether there is room at all, and whether each word needs a line of its own. The next two are its scale and shift.</summary>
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

    /// <summary>A translation that is longer than the original is scaled down to the same width.</summary>
    private void Translate()
    {
        if (GameData.Signs.Find(sign => sign.id == _words.Text) is not { } sign)
            return;
        float width = _words.Width;
        _words.Text = sign.Text;
        float size = _words.Size * Math.Clamp(width / _words.Width, LEAST_SIZE, 1);
        _words.Size = _words.Size < READABLE ? size : Math.Max(size, READABLE);
    }
}
