namespace Drossen;

/// <summary>The effects of the last hall while the player holds the final switch: more and more light, a close-up, and voices that ask him to let go.</summary>
public sealed class SSLWSurge : Component
{
    private const float STRONGEST_LIGHT = 16, FLASH = 0.15f, NUMBER_SWELL = 0.6f, FASTEST_MAST = 16;
    private const int CLOSE_UP = -10;

    /// <summary>Ids of the lines that the voices say, one every other second, each nearer than the one before.</summary>
    private static readonly string[] PLEAS = ["letGo", "sitDown", "dinner", "knowMe", "please"];

    internal List<Light> _lights = [];
    internal List<WorldText> _numbers = [];
    internal Animator _mast = null!;
    internal List<SceneObject> _missed = [];

    private List<LineVO> _lines = [];
    private Color _calm;
    private float[] _sizes = [];
    private Routine? _second;

    protected override void OnCreate()
    {
        _lines = Catalogs.ReadLines("Level9EndPart");
        (_calm, _sizes) = (_numbers[0].Color, [.. _numbers.Select(number => number.Size)]);
        Shine(0, 0);
        Leave();
    }

    /// <summary>Each second begins with a flash, and leaves more light than the one before.</summary>
    public void Rise(int left)
    {
        float share = 1 - (float)left / SSLWFinalSwitch.TOT_COUNTDOWN_SECONDS;
        if (share == 0)
            EventManager.OnCameraZoomRequest.Dispatch(CLOSE_UP, SSLWFinalSwitch.TOT_COUNTDOWN_SECONDS);
        _mast.Speed = 1 + (FASTEST_MAST - 1) * share;
        Show(Change.Over(1, t => Shine(share * share * share, (1 - t) * (1 - t))));
        if (left % 2 != 0)
            Plead(left / 2);
    }

    /// <summary>Shows the next voice. The last one stands beside the player.</summary>
    private void Plead(int pleasLeft)
    {
        int which = PLEAS.Length - 1 - pleasLeft;
        if (_lines.Find(line => line.id == PLEAS[which]) is not { } line)
            return;
        var one = _missed[which];
        one.Active = true;
        one.Transform.LookAt(PlayerMain.Instance.Transform.Position with { Y = one.Transform.Position.Y });
        RoomActions.Say(one, line);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/Eerie/whisper", 3, ignoreMinTimePassed: true, 1.2f - pleasLeft * 0.1f);
    }

    private void Leave() => _missed.ForEach(one => one.Active = false);

    /// <summary>The player has let go: everything returns to normal.</summary>
    public void Fall()
    {
        _mast.Speed = 1;
        Leave();
        EventManager.OnCameraZoomRequest.Dispatch((int)(GetAbove<LevelPart>()?.Floor?._zoomIncrement ?? 0), 1);
        Show(Change.Over(1, t => Shine(0, 1 - t)));
    }

    private void Show(IEnumerator<Wait> second)
    {
        Stop(_second);
        _second = Run(second);
    }

    private void Shine(float strength, float flash)
    {
        foreach (var light in _lights)
            light.Intensity = STRONGEST_LIGHT * (strength + FLASH * flash);
        for (int i = 0; i < _numbers.Count; i++)
        {
            _numbers[i].Color = Color.Lerp(_calm, Color.White, flash);
            _numbers[i].Size = _sizes[i] * (1 + strength * NUMBER_SWELL + flash * 0.25f);
        }
    }
}
