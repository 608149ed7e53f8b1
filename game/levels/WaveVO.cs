namespace Drossen;

public sealed class WaveVO
{
    public string id = "";
    public List<WavePhaseVO> phases = [];               // all start together
}
