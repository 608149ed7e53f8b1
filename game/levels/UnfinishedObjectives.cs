namespace Drossen;

/// Objectives of a level for which nothing is built yet: they are done by themselves after a while, and the way is open.
public sealed class UnfinishedObjectives : Component
{
    private const float DELAY = 20;

    internal List<string> _ids = [];

    protected override void OnCreate() => EventManager.OnLevelStart.Add(() => Run(CompleteAll()));

    private IEnumerator<Wait> CompleteAll()
    {
        yield return Wait.Seconds(DELAY);
        _ids.ForEach(Objectives.Complete);
    }
}
