/*
 * Plain data for one wave; DailyChallengeWave counts and runs its phases.
 */
namespace Drossen;

public sealed class DailyChallengeWaveVO
{
    public string Id = "";
    public List<DailyChallengeWavePhaseVO> Phases = [];
}
