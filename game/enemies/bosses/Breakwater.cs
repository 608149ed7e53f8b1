namespace Drossen;

/// <summary>Cover on the beach of the giant eye. The eye's beam melts it, and the eye crushes it when it rolls over it.</summary>
public sealed class Breakwater : Component
{
    private const float MELTING_TIME = 1.6f;

    internal SceneObject _whole = null!, _remains = null!;
    internal Collider _collider = null!;
    internal ParticleSystem _breaks = null!;
    private float _melted;

    internal bool IsLost { get; private set; }

    /// <summary>Adds to the time that it has been under the beam; it is destroyed after `MELTING_TIME`.</summary>
    internal void Melt(float seconds)
    {
        _melted += seconds / MELTING_TIME;
        _whole.Transform.LocalScale = new(1 + _melted * 0.12f, 1 - _melted * 0.6f, 1 + _melted * 0.12f);
        if (_melted >= 1)
            Break();
    }

    internal void Break()
    {
        if (IsLost)
            return;
        Lose();
        _breaks.Play();
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Misc/falling-monolith-crash" + Rng.Range(0, 3), 0.6f);
        Misc.CreateDebris(Transform.Position, 14, 2);
    }

    /// <summary>Shows it as destroyed, without any effect.</summary>
    internal void Lose()
    {
        (IsLost, _collider.Enabled, _whole.Active, _remains.Active) = (true, false, false, true);
    }
}
