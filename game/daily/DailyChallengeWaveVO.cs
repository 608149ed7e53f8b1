namespace Drossen;

public sealed class DailyChallengeWaveVO
{
    public string id = "";
    public List<DailyChallengeWavePhaseVO> phases = [];
}
