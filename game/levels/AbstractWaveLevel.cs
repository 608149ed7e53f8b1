/*
 * Sets up a level that is one fixed scene: on start it spreads loot over the crates, lifts the
 * black screen, runs the building of the navigation mesh with a delay and begins play at the spawn
 * point. A routine apart from that puts the previous dead player's body on free floor near a
 * marker, if the scene has one.
 */
namespace Drossen;

/// <summary>The life of the level that is one hand-made scene, where enemies come in waves.</summary>
public abstract class AbstractWaveLevel : LevelFlow
{
    private const float NAVIGATION_DELAY = 2, BODY_AREA_RADIUS = 12, BODY_RADIUS = 2, BODY_REACH = 3.5f;
    private const int MAX_LOOT_PER_CRATE = 5;       // exclusive
    private const int MOST_TRIES = 50;

    /// <summary>Points of a lying body that need floor below them.</summary>
    private static readonly Vector3[] ENDS = [new(BODY_REACH, 1, 0), new(-BODY_REACH, 1, 0), new(0, 1, BODY_REACH), new(0, 1, -BODY_REACH)];

    internal SceneObject _playerSpawnPoint = null!;

    protected override void OnStart()
    {
        GenerateLoot();
        MonitorOverlay.Instance.HideBlackScreen();
        Run(BuildNavMesh(NAVIGATION_DELAY));
        Begin(_playerSpawnPoint.Transform.Position);
        PlayAmbient();
    }

    private void GenerateLoot()
    {
        // The level's object must have a child called "Misc", as its absence is not handled here.
        var crates = Object.Child("Misc")!.AllBelow<Crate>();
        // Persistent crates get no share of this loot.
        crates.RemoveAll(crate => crate.Persistent);
        Misc.Shuffle(crates);
        var loots = Loot.Copy(GameData.LevelData.cratesLoots, row => Loot.Vary(row.amount));
        Misc.Shuffle(loots);
        Loot.FilterByRarity(loots);
        Loot.Distribute(loots, crates, MAX_LOOT_PER_CRATE);
    }

    private protected override IEnumerator<Wait> CreatePreviousDeadPlayer()
    {
        yield return Wait.Frame;
        if (Scenes.Find("PreviousDeadPlayerTransform") is not { } place)
            yield break;
        // The marker itself is moved first, because the body is then created with it.
        place.Transform.Position = FindRoom(place.Transform.Position);
        Log.Info($"*** {place.Root}");
        Templates.Create("Objects/Misc/previousDeadPlayer", place)?.Transform.Turn(0, Rng.Range(0, 359), 0);
    }

    /// <summary>A place nearby where a body can lie on free floor.</summary>
    private static Vector3 FindRoom(Vector3 place)
    {
        // Each ray starts 1 above the marker's height and goes 2 down, so floor must lie within 1
        // of that height at four points 3.5 from the centre.
        for (int tries = 0; tries < MOST_TRIES; tries++)
        {
            var offset = Rng.InCircle * BODY_AREA_RADIUS;
            var found = place + new Vector3(offset.X, 0, offset.Y);
            if (ENDS.All(end => Physics.Ray(found + end, -Vector3.UnitY, 2, Layers.Mask("FloorRoof"), out _))
                && Physics.OverlapSphere(found + Vector3.UnitY, BODY_RADIUS, Layers.Mask("Environment", "Interactables")) == null)
                return found;
        }
        // After 50 failed tries the marker's own place has to do.
        return place;
    }
}
