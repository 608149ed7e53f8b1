namespace Drossen;

/// <summary>Five shared audio sources that are never destroyed.</summary>
public sealed class GlobalAudioSources : Component
{
    private static GlobalAudioSources? _instance;
    internal AudioSource _generic = null!, _ui = null!, _weaponsReloading = null!, _radiationsCounter = null!, _portableRadio = null!;

    public static GlobalAudioSources Instance => Single.Of(ref _instance, "Objects/Utils/GlobalAudioSources");

    public AudioSource Generic => _generic;
    public AudioSource Ui => _ui;
    public AudioSource WeaponsReloading => _weaponsReloading;
    public AudioSource RadiationsCounter => _radiationsCounter;
    public AudioSource PortableRadio => _portableRadio;

    protected override void OnCreate() => Object.Keep();

    /// <summary>Opening a view mutes all sources, including that of the interface; this unmutes it one frame later.</summary>
    public void UnmuteUIAudiosource() => Run(Unmute());

    private IEnumerator<Wait> Unmute()
    {
        yield return Wait.Frame;
        _ui.Volume = 1;
    }
}
