namespace Drossen;

/// <summary>Sweeps to and fro over the water, and back over the deck.</summary>
public sealed class Searchlight : Component
{
    internal float _reach = 60, _period = 14, _tilt = 24;
    internal bool _turnsRound;
    internal SceneObject _head = null!;

    protected override void OnFrame()
    {
        float turn = (float)(Time.Now / _period % 1);
        _head.Transform.LocalAngles = _turnsRound ? new(_tilt, turn * 360, 0) : new(_tilt + 8 * MathF.Sin((float)Time.Now * 0.7f), MathF.Sin(turn * MathF.Tau) * _reach, 0);
    }
}
