namespace Drossen.Workbench;

/// <summary>What the robot wants: loot on its way, then what the objectives ask for, then the exit. One thing after the other; what it can't get at it gives up.</summary>
internal sealed class Goals(Newcomer? newcomer, Route route)
{
    private const float LOOT_WAY = 45, PATIENCE = 60, SIDE = 4.2f, LOOK_TIME = 2;
    private const int MOST_TRIES = 6, SHOPPING_CASH = 50;

    private readonly Dictionary<SceneObject, int> _tries = [];
    private readonly List<Vector3> _way = [];
    private AbstractInteractable? _goal;
    private float _patience, _nextLook;
    private int _triesBefore;

    /// <summary>Where to stand for what it wants now.</summary>
    internal Vector3 Stand { get; private set; }

    /// <summary>Of the things that it has dealt with.</summary>
    internal int Count => _tries.Count;

    internal AbstractInteractable? Next(Vector3 place, float seconds)
    {
        _patience -= seconds;
        if (_patience < 0 && IsAlive(_goal))
            CountTry(_goal);        // it may have been too far away
        if (_patience < 0 || !IsAlive(_goal) || _goal.Disabled || Tries(_goal) > _triesBefore)
            Choose(Find(place));
        else if ((_nextLook -= seconds) < 0)
            LookRound(place);
        return _goal;
    }

    /// <summary>What lies on the way comes first: crates are filled a moment after a level has begun.</summary>
    private void LookRound(Vector3 place)
    {
        _nextLook = LOOK_TIME;
        var stand = Stand;
        if (Find(place) is { } found and (AbstractLootable or PickableItem) && Vector3.Distance(place, found.Transform.Position) * 2 < Vector3.Distance(place, _goal!.Transform.Position))
            Choose(found);
        else
            Stand = stand;
    }

    private void Choose(AbstractInteractable? goal) => (_goal, _patience, _triesBefore) = (goal, PATIENCE, goal == null ? 0 : Tries(goal));

    internal int Tries(Component thing) => _tries.GetValueOrDefault(thing.Object);

    internal void CountTry(Component thing)
    {
        foreach (var known in _tries.Keys)
            if (known.IsDestroyed)
                _tries.Remove(known);       // or it would hold on to every level it has seen
        _tries[thing.Object] = Tries(thing) + 1;
    }

    /// <summary>What it would like to have and finds no way to.</summary>
    internal IEnumerable<string> OutOfReach(Vector3 place) => Scenes.All<AbstractInteractable>()
        .Where(thing => IsWanted(thing, Vector3.Distance(place, thing.Transform.Position)) && !Navigation.Way(place, thing.Transform.Position, _way))
        .Select(thing => $"{thing.Object.Name} of {thing.Object.Root.Name}");

    /// <summary>One of a wave who does not come by himself.</summary>
    internal AbstractEnemy? Straggler(Vector3 place) => Scenes.All<AbstractEnemy>()
        .Find(enemy => enemy is { Dead: false, WaveId: not (null or "") } && Navigation.Way(place, enemy.Transform.Position, _way));

    private AbstractInteractable? Find(Vector3 place)
    {
        AbstractInteractable? nearest = null;
        float best = float.MaxValue;
        foreach (var thing in Scenes.All<AbstractInteractable>())
        {
            float distance = Vector3.Distance(place, thing.Transform.Position);
            if (distance < best && IsWanted(thing, distance) && FindStand(place, thing) is { } stand)
                (nearest, best, Stand) = (thing, distance, stand);
        }
        if (nearest == null)
            ForgetKeys();
        return nearest ?? FindExit();
    }

    /// <summary>One that it could not take, with a full bag or amid a fight, is worth another visit when nothing else is left.</summary>
    private void ForgetKeys()
    {
        foreach (var lootable in Scenes.All<AbstractLootable>().Where(HoldsKey))
            _tries.Remove(lootable.Object);
    }

    private AbstractInteractable? FindExit()
    {
        var exit = Scenes.All<AbstractInteractable>().Find(thing => (route.LeavesBy(thing) || thing is SSLWFinalSwitch) && IsKnown(thing));
        Stand = exit?.Transform.Position ?? default;
        return exit;
    }

    /// <summary>Mostly the thing's own place. Behind a crate there may be a nook into which no way leads: then one beside it.</summary>
    private Vector3? FindStand(Vector3 place, AbstractInteractable thing)
    {
        var at = thing.Transform.Position;
        if (Navigation.Way(place, at, _way))
            return at;
        if (thing is AbstractLootable lootable && HoldsKey(lootable))
            for (int turn = 0; turn < 360; turn += 45)
                if (Navigation.Nearest(at + Angle.Direction(turn) * SIDE, 0.8f, out var side) && Navigation.Way(place, side, _way))
                    return side;
        return null;
    }

    private bool IsWanted(AbstractInteractable thing, float distance) => !thing.Disabled && IsKnown(thing) && thing switch
    {
        DailyChallengeRoomTimeoutSwitch => false,       // it would walk through the beam
        SwitchWithKeyItem locked when !Inventory.Instance.ContainsItem(locked._keyItemId) => false,
        SewersCustomObjectiveSwitch when !Level2.WasteDepotFlushed => false,
        WallNumericPad pad => GameData.NumericPadCodes.Contains(pad.FinalCode) && Tries(thing) < MOST_TRIES,
        SSLWGenerator generator => !Level9.InspectedGeneratorsPortNumbers.Contains(generator.PortNumber),
        SSLWCenterAngledConsole => Level9.InspectedGeneratorsPortNumbers.Count * Level9.PORT_POWER >= route.Power && Level9.SslwPower < route.Power,
        TransportCenterConsole => !GameData.ObjectivesIds.Contains("ResetTrainGPS") && Tries(thing) < MOST_TRIES,
        BotanicalLabConsole => Tries(thing) == 0,
        ValvesPuzzleValve valve => valve._value == Scenes.First<Level5SpecialValvesRoom>()?.NextValue,
        AbstractConsole => Tries(thing) < MOST_TRIES * 4,
        SSLWFinalSwitch => Level9.SslwPower >= Level9.ENOUGH_POWER,
        Level8BLaserShieldSwitch => Tries(thing) == 0,       // then it walks behind the shield
        BaseSwitch or PickableItem => Tries(thing) < MOST_TRIES,
        UpgradeStation => GameData.SaveGameData.cash >= SHOPPING_CASH && distance < LOOT_WAY && Tries(thing) == 0,
        DroppedBox => false,
        AbstractLootable lootable when HoldsKey(lootable) => Tries(thing) < MOST_TRIES * 4,
        AbstractLootable lootable => !lootable.Empty && distance < LOOT_WAY && Tries(thing) == 0,
        _ => false,
    };

    internal static bool HoldsKey(AbstractLootable lootable) => lootable._items.Exists(item => item.itemType == InventoryLootItemVO.ItemType.KEY_ITEM);

    private bool IsKnown(AbstractInteractable thing) => newcomer == null || newcomer.Knows(thing);
}
