namespace Drossen;

/// <summary>A puzzle: three valves have to be turned six times in a random order. Lamps and sounds tell whether a turn was right.</summary>
public sealed class Level5SpecialValvesRoom : RoomScript
{
    internal const int COMBINATION_LENGTH = 6;
    private const int VALUES = 3;
    private const float WARNING_DURATION = 0.6f;

    internal List<ValvesPuzzleValve> _valves = [];
    internal List<SceneObject> _indicators = [], _warnings = [];
    internal SceneObject _steamSoundZone = null!;
    internal ParticleSystem _steamPS = null!;
    internal readonly int[] _finalCombination = new int[COMBINATION_LENGTH];
    private int _combinationInd;
    private Routine? _warn;

    /// <summary>If an earlier volunteer has found an order, only the last turn is missing, also after a wrong one.</summary>
    private static int Known => GameData.Knows(nameof(Level5SpecialValvesRoom)) ? COMBINATION_LENGTH - 1 : 0;

    internal int NextValue => _finalCombination[_combinationInd];

    protected override void OnCreate()
    {
        SetupCombination();
        foreach (var valve in _valves)
            valve.OnTurnComplete.Add(OnTurnComplete);
        Restart();
        SetActive(_warnings, false);
        _steamSoundZone.Active = false;
    }

    private void Restart()
    {
        _combinationInd = Known;
        for (int i = 0; i < _indicators.Count; i++)
            _indicators[i].Active = i < Known;
    }

    private void SetupCombination()
    {
        for (int i = 0; i < COMBINATION_LENGTH; i++)
            _finalCombination[i] = Rng.Range(0, VALUES);
        Log.Info("Valves room combination: " + string.Concat(_finalCombination));
    }

    private void OnTurnComplete(int value)
    {
        if (value != NextValue)
        {
            PlayOneShot("Misc/beep-error");
            Restart();
            Stop(_warn);
            _warn = Run(Warn());
            return;
        }
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/valve-puzzle-beep-confirm", ignoreMinTimePassed: true);
        _indicators[_combinationInd].Active = true;
        if (_combinationInd < COMBINATION_LENGTH - 1)
            _combinationInd++;
        else
            ReleaseSteam();
    }

    /// <summary>After a wrong turn all lamps flash, so that the player sees from any valve that the order starts over.</summary>
    private IEnumerator<Wait> Warn()
    {
        SetActive(_warnings, true);
        yield return Wait.Seconds(WARNING_DURATION);
        SetActive(_warnings, false);
    }

    private void ReleaseSteam()
    {
        _valves.ForEach(valve => valve.Disabled = true);
        _steamSoundZone.Active = true;
        _steamPS.Play();
        EventManager.OnShakeRequest.Dispatch(0.25f, 1);
        GameData.Learn(nameof(Level5SpecialValvesRoom));
        Objectives.Complete("TurnOffSteamValves");
    }
}
