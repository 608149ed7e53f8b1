namespace Drossen;

/// <summary>Blows off and trembles with each stroke of its pump.</summary>
public sealed class GiantSilo : Component
{
    internal ParticleSystem _particles = null!;
    internal PumpAnimatorHelper _pumpAnimatorHelper = null!;

    protected override void OnStart() => _pumpAnimatorHelper.OnPumpIn.Add(() =>
    {
        _particles.Play();
        EventManager.On3DShakeRequest.Dispatch(Object, 0.35f, 2);
    });
}
