namespace Drossen;

/// The life of the level that is one hand-made scene, where enemies come in waves.
public abstract class AbstractWaveLevel : LevelFlow
{
    private const float NAVIGATION_DELAY = 2, BODY_AREA_RADIUS = 12;
    private const int MAX_LOOT_PER_CRATE = 5;       // one less, in fact

    internal SceneObject _playerSpawnPoint = null!;

    protected override void OnStart()
    {
        if (GameData.DIRECT_DEBUG_LEVEL)
            return;
        GenerateLoot();
        MonitorOverlay.Instance.HideBlackScreen();
        Run(BuildNavMesh(NAVIGATION_DELAY));
        Begin(_playerSpawnPoint.Transform.Position);
        PlayAmbient();
    }

    private void GenerateLoot()
    {
        var crates = Object.Child("Misc")!.AllBelow<Crate>();
        crates.RemoveAll(crate => crate.persistent);
        Misc.Shuffle(crates);
        var loots = Loot.Copy(GameData.levelData.cratesLoots, row => Loot.Vary(row.amount));
        Misc.Shuffle(loots);
        Loot.FilterByRarity(loots);
        Loot.Distribute(loots, crates, MAX_LOOT_PER_CRATE);
    }

    private protected override IEnumerator<Wait> CreatePreviousDeadPlayer()
    {
        yield return Wait.Frame;
        if (Scenes.Find("PreviousDeadPlayerTransform") is not { } place)
            yield break;
        var offset = Rng.InCircle * BODY_AREA_RADIUS;
        place.Transform.Position += new Vector3(offset.X, 0, offset.Y);
        Log.Info($"*** {place.Root}");
        Templates.Create("Objects/Misc/previousDeadPlayer", place)?.Transform.Turn(0, Rng.Range(0, 359), 0);
    }
}
