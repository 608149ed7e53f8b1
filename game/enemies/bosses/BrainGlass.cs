namespace Drossen;

/// <summary>The glass tank in which the brain sleeps. It breaks when the fight begins, and is broken from the start once the brain has been defeated.</summary>
public sealed class BrainGlass : Component
{
    private const float BURST_DELAY = 0.9f;

    internal SceneObject _whole = null!, _sleeper = null!, _broken = null!, _remains = null!;
    internal ParticleSystem _burst = null!;
    internal Light _light = null!;

    protected override void OnCreate()
    {
        bool isDead = GameData.IsBossAlreadyDefeated("Brain");
        Show(whole: !isDead);
        _remains.Active = isDead;
        EventManager.OnBossTrigger.Add((_, _, _, _) => Run(Break()));
    }

    private void Show(bool whole) => (_whole.Active, _broken.Active, _sleeper.Active, _light.Enabled) = (whole, !whole, whole, whole);

    /// <summary>The real brain takes the place of the sleeping one a moment before the glass breaks.</summary>
    private IEnumerator<Wait> Break()
    {
        _sleeper.Active = false;
        yield return Wait.Seconds(BURST_DELAY);
        Show(whole: false);
        _burst.Play();
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/brain-glass-break", 2);
        EventManager.OnShakeRequest.Dispatch(0.7f, 1);
    }
}
