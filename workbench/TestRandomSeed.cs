namespace Drossen.Workbench;

/// The first numbers of a seed, to compare machines by.
public sealed class TestRandomSeed : Component
{
    private const int SEED = 99;

    public int counter = 10;
    public readonly List<int> result = [];
    public string resultString = "";

    protected override void OnStart()
    {
        Rng.Seed(SEED);
        Run(Generate());
    }

    private IEnumerator<Wait> Generate()
    {
        for (; counter > 0; counter--)
        {
            yield return Wait.Frame;
            result.Add(Rng.Range(0, 999));
        }
        resultString = string.Concat(result.Select(number => $"{number}, "));
    }
}
