/*
 * Seeds Rng on start, then draws one number a frame into Result until Counter is down to 0; only
 * then is ResultString filled.
 */
namespace Drossen.Workbench;

/// <summary>The first numbers of a seed, to compare machines by.</summary>
public sealed class TestRandomSeed : Component
{
    private const int SEED = 99;

    public int Counter = 10;
    public readonly List<int> Result = [];
    public string ResultString = "";

    protected override void OnStart()
    {
        Rng.Seed(SEED);
        Run(Generate());
    }

    private IEnumerator<Wait> Generate()
    {
        for (; Counter > 0; Counter--)
        {
            // Rng is shared, so anything else that draws between these frames shifts the numbers.
            yield return Wait.Frame;
            Result.Add(Rng.Range(0, 999));
        }
        ResultString = string.Concat(Result.Select(number => $"{number}, "));
    }
}
