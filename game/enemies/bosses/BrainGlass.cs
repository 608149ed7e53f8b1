namespace Drossen;

/// A glass as large as a house, in which the brain has lain asleep. It breaks when the fight begins, and stays broken for whoever comes later.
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

    /// It has woken already, and is seen through the glass for a moment.
    private IEnumerator<Wait> Break()
    {
        _sleeper.Active = false;
        yield return Wait.Seconds(BURST_DELAY);
        Show(whole: false);
        _burst.Play();
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "Environment/brain-glass-break", 2);
        EventManager.OnShakeRequest.Dispatch(0.7f, 1);
    }
}
