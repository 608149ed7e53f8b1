namespace Drossen;

/// <summary>Lets the heart swell in time with the pulse of its room (`Heartbeat`), with a sound and a shake at each beat.</summary>
public sealed class HeartPulse : Component
{
    private const float LOWER_SWELL = 0.09f, UPPER_SWELL = -0.05f, BEGIN = 0.7f, END = 0.4f, SHAKE_DURATION = 0.25f;

    internal Animator _animator = null!;
    internal AudioSource _audioSource = null!;
    internal float _volume = 1, _shake = 0.12f;
    private bool _isInBeat;

    protected override void OnFrame()
    {
        float strength = Heartbeat.Strength(Transform.Position);
        _animator.Bone("low").Size = 1 + LOWER_SWELL * strength;
        _animator.Bone("up").Size = 1 + UPPER_SWELL * strength;
        if (!_isInBeat && strength > BEGIN)
            Beat();
        _isInBeat = strength > (_isInBeat ? END : BEGIN);
    }

    private void Beat()
    {
        SfxManager.Instance.PlayOneShot(_audioSource, "Enemies/heart-heartbeat", _volume);
        EventManager.On3DShakeRequest.Dispatch(Object, _shake, SHAKE_DURATION);
    }
}
