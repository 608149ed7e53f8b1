namespace Drossen;

/// <summary>The sewers. The waste depot has to be flushed by solving a puzzle.</summary>
public sealed class Level2 : LevelScript
{
    private const string FLUSHED = "FlushWasteDepot";
    private const float FLUSH_SHAKE = 0.15f, FLUSH_DURATION = 11;

    /// <summary>By this volunteer or one before him: the saved run remembers it.</summary>
    public static bool WasteDepotFlushed => GameData.Knows(nameof(FlushPuzzleView));

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnPuzzleSolved.Add(OnPuzzleSolved);
    }

    protected override void OnLevelStart()
    {
        if (WasteDepotFlushed)
            Run(Remember(FLUSHED));
    }

    private void OnPuzzleSolved(InGameOverview puzzle)
    {
        if (puzzle is not FlushPuzzleView)
            return;
        Objectives.Complete(FLUSHED);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/waste-depot-flushing", 4);
        EventManager.OnShakeRequest.Dispatch(FLUSH_SHAKE, FLUSH_DURATION);
    }
}
