using Drossen.Content;

namespace Drossen.Workbench;

/// <summary>Levels without a player: what their builder puts together, and nothing else.</summary>
internal static class LevelStage
{
    private const string SCENE = "LevelStage";
    private const int LONGEST_BUILD = 100;

    /// <summary>A new run that has come to this level.</summary>
    internal static void Prepare(string level)
    {
        Catalogs.LoadLocale();
        Catalogs.LoadLevelList();
        Catalogs.LoadAll();
        int index = GameData.LevelsListData.levelsList.IndexOf(level);
        if (index >= 0)
            Catalogs.LoadLevel(index);
        else if (Resources.HasText("Json/DailyChallengeRooms/" + level))
        {
            DailyChallenge.GenerateDailyContent();
            Catalogs.LoadDailyRoom(level);
        }
        else
            throw new ArgumentException($"There is no level {level}.");
        GameData.StartAnew(Math.Max(0, index));
    }

    /// <summary>The volunteer stands there, in a level that has begun.</summary>
    internal static PlayerMain Begin(Vector3 place)
    {
        GameData.Reset();
        PlayObjects.Bring();
        PlayerMain.Instance.Reset(place);
        EventManager.OnLevelStart.Dispatch();
        GameData.GlobalCameraRotationY = 0;
        return PlayerMain.Instance;
    }

    /// <summary>Until the level has begun; none where that does not come.</summary>
    internal static LevelBuilder? Build(LevelPartsCombination layout)
    {
        GameData.GeneratedLevelData = new() { combinations = [layout] };
        LevelBuilder? builder = null;
        bool hasBegun = false;
        Scenes.Register(SCENE, () =>
        {
            builder = LevelScenes.AddBuilder(GameData.LevelData.id);
            builder.OnDone.Add(() =>
            {
                GameData.Reset();
                EventManager.OnLevelStart.Dispatch();
                hasBegun = true;
            });
        });
        Scenes.Load(SCENE);
        for (int i = 0; i < LONGEST_BUILD && !hasBegun; i++)
            Loop.Frame(1 / 60f);
        return hasBegun ? builder : null;
    }

    /// <summary>Its scripts have a last frame, in which the records must still be those of their level.</summary>
    internal static void Leave()
    {
        Scenes.Register(SCENE, () => { });
        Scenes.Load(SCENE);
        Loop.Frame(1 / 60f);
    }

    /// <summary>Rooms are drawn anew and layouts stay: whether the parts of one still fit together.</summary>
    internal static string? FindMisfit(LevelPartsCombination layout)
    {
        var covered = new Dictionary<(float, float), string>();
        var joints = new Dictionary<(float, float), string>();
        foreach (var part in layout.levelPartsData)
        {
            if ((Rooms.Find($"Levels/{GameData.LevelData.id}/{part.id}") ?? Rooms.Find($"Levels/{LevelPart.SECRET_LEVEL}/{part.id}")) is not { } room)
                return $"there is no {part.id}";
            if (room.Openings.Count != part.anchorsData.Count)
                return $"{part.id} has other openings";
            foreach (var cell in room.Ground)
                if (!covered.TryAdd(Place(part, cell), part.id))
                    return $"{part.id} lies on {covered[Place(part, cell)]}";
            foreach (var (opening, _) in room.Openings.Zip(part.anchorsData).Where(pair => pair.Second.connected))
                if (!joints.Remove(Place(part, opening.Place)))
                    joints.Add(Place(part, opening.Place), part.id);
        }
        return joints.Count > 0 ? $"{joints.First().Value} has an opening beside its neighbour's" : null;

        static (float, float) Place(GeneratedLevelPartData part, Vector3 local)
        {
            var turned = Vector3.Transform(local, Angle.About(Vector3.UnitY, part.rotationY));
            return (MathF.Round(turned.X + part.position.X), MathF.Round(turned.Z + part.position.Y));
        }
    }

    /// <summary>What keeps the layout that stands there from being played; none where all is well.</summary>
    internal static string? FindFault(LevelBuilder builder, bool checkWay = true)
    {
        foreach (var part in Scenes.All<LevelPart>())
            if (part.Object.AllBelow<KeyItemSpawner>().Count != 1 || part.Object.Child("Misc/PreviousDeadPlayerTransform") == null)
                return $"{part.Object.Name} lacks a place for a key item or for a body";
            else if (part.Object.AllBelow<LootableBody>().Exists(body => body.Empty))
                return $"{part.Object.Name} has a body to search with nothing on it";
        if (FindMisfit(GameData.CurrentCombination) is { } misfit)
            return misfit;
        var lies = Scenes.All<AbstractLootable>(inactive: true).SelectMany(lootable => lootable._items).Select(item => item.id).ToHashSet();
        if (Scenes.All<SwitchWithKeyItem>().Find(locked => !lies.Contains(locked._keyItemId)) is { } locked)
            return $"{locked.Object.Root.Name} asks for {locked._keyItemId}, which lies nowhere";
        if ((Scenes.Find("Exit") ?? Scenes.First<Level7EndPart>()?.Object.Child("Misc/PreviousDeadPlayerTransform") ?? Scenes.First<SSLWFinalSwitch>()?.Object) is not { } exit)      // the train stops by itself, and the last level ends by its switch
            return "there is no exit";
        if (!checkWay)
            return null;
        const float BEFORE_EXIT = 4;
        foreach (var wall in Scenes.All<InvisibleWall>().Where(wall => wall._destroyAfterObjective != ""))
            wall.Object.Active = false;     // it gives way in play
        foreach (var gate in Scenes.All<RemoteOpenDoor>())
            gate.Open();
        foreach (var barricade in Scenes.All<IronBarricade>())
            barricade._block.Active = barricade._drillingMachineCollider.Active = false;
        Navigation.Build();
        var (from, to) = (builder.PlayerSpawnPosition, exit.Transform.ToWorld(new(0, 0, BEFORE_EXIT)));
        return Navigation.Way(from, to, []) ? FindIslands(from) ?? FindWayRoundBoss(from, to) : "there is no way to the exit";
    }

    /// <summary>With a wall in place of its trigger nobody may get out.</summary>
    private static string? FindWayRoundBoss(Vector3 start, Vector3 exit)
    {
        if (Scenes.First<BossTrigger>() is not { } trigger)
            return null;
        trigger.Object.Layer = Layers.Number("Environment");
        trigger.Get<BoxCollider>()!.IsTrigger = false;
        Navigation.Build();
        return Navigation.Way(start, exit, []) ? $"a way to the exit leads round the boss of {trigger.Object.Root.Name}" : null;
    }

    /// <summary>Where a key item may lie that nobody gets to, or enemies wait who can't come out.</summary>
    private static string? FindIslands(Vector3 start)
    {
        const float BESIDE = 3;
        foreach (var door in Scenes.All<Door>())
            door._obstacle.Enabled = false;     // there is a switch for it
        var islands = Scenes.All<Component>().Where(place => place is KeyItemSpawner or EnemiesSpawner && place.Object.Root.Get<SecretLevelPart>() == null && !IsReached(place.Transform.Position)).ToList();
        return islands.Count == 0 ? null : "there is no way to " + string.Join(", ", islands.Select(place => $"{place.Object.Name} of {place.Object.Root.Name}"));

        bool IsReached(Vector3 place) => Enumerable.Range(0, 8).Any(turn => Navigation.Nearest(place + Angle.Direction(turn * 45) * BESIDE, 1, out var beside) && Navigation.Way(start, beside, []));
    }
}
