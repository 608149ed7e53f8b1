namespace Drossen;

/// <summary>A large pale creature that swims from the sea to the hill, just below the surface.</summary>
public sealed class Swimmer : Component
{
    private const float SPEED = 26, GAP = 2.6f, SWAY = 2.4f, BENDS = 0.42f, PACE = 3.2f, DEPTH = -1.93f;

    internal Vector3[] _way = [];
    /// <summary>From its head to its tail.</summary>
    internal readonly List<Transform> _joints = [];
    private float _gone;

    protected override void OnCreate() => Object.Active = false;

    public void Swim()
    {
        Object.Active = true;
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/Eerie/low-moan", 2);
    }

    protected override void OnFrame()
    {
        _gone += SPEED * Time.Delta;
        for (int i = 0; i < _joints.Count; i++)
            _joints[i].Position = At(_gone - i * GAP, MathF.Sin(_gone / SPEED * PACE - i * BENDS) * SWAY * i / _joints.Count);
    }

    /// <summary>So far along the way, and to its side.</summary>
    private Vector3 At(float far, float aside)
    {
        int leg = 1;
        for (; leg < _way.Length - 1 && far > Length(leg); leg++)
            far -= Length(leg);
        var ahead = Vector3.Normalize(_way[leg] - _way[leg - 1]);
        return _way[leg - 1] + ahead * far + new Vector3(ahead.Z, 0, -ahead.X) * aside + new Vector3(0, DEPTH, 0);
    }

    private float Length(int leg) => Vector3.Distance(_way[leg - 1], _way[leg]);
}
