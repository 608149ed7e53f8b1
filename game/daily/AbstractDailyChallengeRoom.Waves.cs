/*
 * Runs the endless chain of waves. StartWave builds a wave, waits and sets it going; when it ends,
 * OnWaveEnd counts it, may drop a supply box, adjusts the difficulty fields and runs StartWave
 * again with the new delay. GenerateNewWave reads those fields, so they have to be up to date
 * before it runs. The phases of one wave also share _nextPhaseDelayInSeconds, which grows from
 * phase to phase and must be back at zero before the next wave is built.
 */
namespace Drossen;

/// <summary>Waves are put together at random, and each asks for a little more than the one before.</summary>
public abstract partial class AbstractDailyChallengeRoom
{
    private const float
        FIRST_WAVE_DELAY = 3, BASE_AMONG_WAVES_DELAY = 6, MIN_AMONG_WAVES_DELAY = 3, EASY_NEXT_PHASE_INITIAL_AVERAGE_DELAY = 8, EASY_NEXT_PHASE_MIN_AVERAGE_DELAY = 6,
        MEDIUM_NEXT_PHASE_INITIAL_AVERAGE_DELAY = 10, MEDIUM_NEXT_PHASE_MIN_AVERAGE_DELAY = 7, HARD_NEXT_PHASE_INITIAL_AVERAGE_DELAY = 12, HARD_NEXT_PHASE_MIN_AVERAGE_DELAY = 8,
        START_SPAWN_INTERVAL_MULT = 1, MAX_SPAWN_INTERVAL_MULT = 0.5f, DAMAGE_DEALT_MAX = 5, MAX_MEDIUM_SHARE = 0.4f, MAX_HARD_SHARE = 0.45f;
    /// <summary>The number of phases in a wave; the upper limit is exclusive.</summary>
    private const int MIN_PHASES_PER_WAVE = 3, MAX_PHASES_PER_WAVE_CAP = 8, HARDER_FROM_WAVE = 5;

    internal const int UNLOCK_LORE_ITEM_AT_WAVE_END = 12;

    private DailyChallengeWave? _wave;
    private float _mediumWavePerc, _hardWavePerc, _nextPhaseDelayInSeconds;
    private float _amongWavesDelay = BASE_AMONG_WAVES_DELAY, _spawnIntervalMult = START_SPAWN_INTERVAL_MULT, _supplyBoxSpawnProbability = 0.6f;
    private float _easyNextPhaseAverageDelay = EASY_NEXT_PHASE_INITIAL_AVERAGE_DELAY, _mediumNextPhaseAverageDelay = MEDIUM_NEXT_PHASE_INITIAL_AVERAGE_DELAY,
        _hardNextPhaseAverageDelay = HARD_NEXT_PHASE_INITIAL_AVERAGE_DELAY;
    private int _maxPhasesPerWave = MIN_PHASES_PER_WAVE, _updateDifficultyEveryNWaves = 3, _updateDifficultyNWavesCounter;

    private static DailyChallengeConfigData Config => GameData.DailyChallengeConfigData;

    private IEnumerator<Wait> StartWave(float delay)
    {
        // The wave is built before the pause, so the old one is gone and the new one ready by the
        // time the delay runs out.
        GenerateNewWave();
        yield return Wait.Seconds(delay);
        _wave!.Begin();
        SfxManager.Instance.Play(GlobalAudioSources.Instance.Generic, "Environment/cargo-ship-wave-siren", volume: 2);
    }

    private void GenerateNewWave()
    {
        _wave?.Object.Destroy();
        var data = new DailyChallengeWaveVO();
        // The first step up, to a limit of 4, still gives 3 phases; at the cap of 8 there are 3 to
        // 7.
        for (int count = Rng.Range(MIN_PHASES_PER_WAVE, _maxPhasesPerWave); count > 0; count--)
        {
            var phase = new DailyChallengeWavePhaseVO();
            SetPhaseDifficulty(phase);
            data.Phases.Add(phase);
        }
        _wave = Templates.Create<DailyChallengeWave>("Objects/Misc/DailyChallengeWave")!;
        _wave.Object.Name = "Wave" + DailyChallengeData.CurrentWaveInd;
        _wave.Id = DailyChallengeData.CurrentWaveInd.ToString();
        _wave.Init(_enemiesSpawnPoints, data, _spawnIntervalMult);
    }

    /// <summary>The harder a phase, the longer the next one waits.</summary>
    private void SetPhaseDifficulty(DailyChallengeWavePhaseVO phaseVO)
    {
        // One draw is held against two stacked bands. After four waves the shares are 0.06 hard
        // and 0.26 medium: 0.05 gives a hard phase, 0.3 a medium one (up to 0.32) and 0.5 an easy
        // one.
        float draw = Rng.Value;
        phaseVO.startAfterSeconds = _nextPhaseDelayInSeconds;
        var (phases, gap) = draw <= _hardWavePerc ? (Config.hardPhases, _hardNextPhaseAverageDelay)
            : draw <= _hardWavePerc + _mediumWavePerc ? (Config.mediumPhases, _mediumNextPhaseAverageDelay)
            : (Config.easyPhases, _easyNextPhaseAverageDelay);
        // Enemies and spawn rate come from the template, but the start time goes into the fresh
        // phase, so the config entry can be drawn again unchanged.
        var template = Rng.Pick(phases);
        (phaseVO.enemyTypes, phaseVO.spawnFrequence) = (template.enemyTypes, template.spawnFrequence);
        // Start times add up within the wave: with an easy gap of 8, the first phase starts at 0,
        // the second at 7.2 to 8.8 and the third at 14.4 to 17.6.
        _nextPhaseDelayInSeconds += Rng.Range(0.9f * gap, 1.1f * gap);
    }

    private void OnWaveEnd(string waveId)
    {
        // Raised first, since the lore check, the shares and the next wave's name all go by the
        // number of waves finished.
        DailyChallengeData.CurrentWaveInd++;
        _updateDifficultyNWavesCounter++;
        if (Rng.Value <= _supplyBoxSpawnProbability)
            SpawnSupplyBox();
        if (_updateDifficultyNWavesCounter == _updateDifficultyEveryNWaves)
        {
            // The interval shrinks from 3 to 2 to 1 and stays there, so the steps come after waves
            // 3, 5, 6, 7 and so on.
            _updateDifficultyEveryNWaves = Math.Max(_updateDifficultyNWavesCounter - 1, 1);
            _updateDifficultyNWavesCounter = 0;
            UpdateDifficulty(1.04f, 1.07f, 1.05f);
        }
        if (DailyChallengeData.CurrentWaveInd == UNLOCK_LORE_ITEM_AT_WAVE_END)
            UnlockLoreItem();
        UpdatePhaseDifficultyPercentages();
        _nextPhaseDelayInSeconds = 0;
        Run(StartWave(_amongWavesDelay));
    }

    /// <summary>The next page of the archive that is still missing.</summary>
    private static void UnlockLoreItem()
    {
        if (Config.loreItems.Find(id => !GameData.IsItemUnlocked(id)) is not { } item)
            return;
        GameData.UnlockedItemsData.items.Add(item);
        SaveManager.SaveUnlockedItems();
        EventManager.OnDailyChallengeLoreItemUnlocked.Dispatch();
    }

    /// <summary>
    /// Steps compound: the first takes damage received from 0.4 to 0.416 and damage dealt from 1.2
    /// to 1.284. Damage received and score have no limit here, while the other values stop at a cap
    /// or a floor.
    /// </summary>
    private void UpdateDifficulty(float damageReceivedVariation, float damageDealtVariation, float scoreVariation)
    {
        GameData.DamageReceivedMultiplier *= damageReceivedVariation;
        GameData.DamageDealtMultiplier = Math.Min(GameData.DamageDealtMultiplier * damageDealtVariation, DAMAGE_DEALT_MAX);
        GameData.ScoreMultiplier *= scoreVariation;
        _supplyBoxSpawnProbability = Math.Min(_supplyBoxSpawnProbability * 1.1f, 1);
        _amongWavesDelay = Math.Max(_amongWavesDelay * 0.94f, MIN_AMONG_WAVES_DELAY);
        _easyNextPhaseAverageDelay = Math.Max(_easyNextPhaseAverageDelay * 0.9f, EASY_NEXT_PHASE_MIN_AVERAGE_DELAY);
        _mediumNextPhaseAverageDelay = Math.Max(_mediumNextPhaseAverageDelay * 0.9f, MEDIUM_NEXT_PHASE_MIN_AVERAGE_DELAY);
        _hardNextPhaseAverageDelay = Math.Max(_hardNextPhaseAverageDelay * 0.9f, HARD_NEXT_PHASE_MIN_AVERAGE_DELAY);
        _maxPhasesPerWave = Math.Min(_maxPhasesPerWave + 1, MAX_PHASES_PER_WAVE_CAP);
        // Used as a floor, in spite of its name: the multiplier falls from 1 and reaches 0.5 at
        // the 17th step.
        _spawnIntervalMult = Math.Max(_spawnIntervalMult * 0.96f, MAX_SPAWN_INTERVAL_MULT);
    }

    private void UpdatePhaseDifficultyPercentages()
    {
        // Medium phases gain most up to the fourth finished wave, hard ones from the fifth on. The
        // two caps add up to 0.85, which leaves at least 0.15 for easy phases.
        bool isEarly = DailyChallengeData.CurrentWaveInd < HARDER_FROM_WAVE;
        _mediumWavePerc = Math.Min(_mediumWavePerc + (isEarly ? 0.065f : 0.015f), MAX_MEDIUM_SHARE);
        _hardWavePerc = Math.Min(_hardWavePerc + (isEarly ? 0.015f : 0.065f), MAX_HARD_SHARE);
    }
}
