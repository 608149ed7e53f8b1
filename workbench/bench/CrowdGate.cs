/*
 * Opens and shuts a gate by its collider alone: off for 8 to 16 seconds, then on for 2 to 5, over
 * and over.
 */
namespace Drossen.Workbench;

internal sealed class CrowdGate : Component
{
    private Collider _leaf = null!;

    protected override void OnStart()
    {
        _leaf = Get<Collider>()!;
        Run(OpenAndShut());
    }

    private IEnumerator<Wait> OpenAndShut()
    {
        while (true)
        {
            _leaf.Enabled = false;
            yield return Wait.Seconds(Rng.Range(8f, 16));
            _leaf.Enabled = true;
            yield return Wait.Seconds(Rng.Range(2f, 5));
        }
    }
}
