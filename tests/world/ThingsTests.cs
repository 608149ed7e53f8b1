/*
 * Uses doors, crates, switches, cover and other things in the yard, by direct calls or by held
 * keys, and checks what they do in answer. Go and GoTo move the player at once and then run a few
 * frames, so that things notice who has come or gone. Tests step to _nowhere to leave whatever
 * they were using. Where an input is the point of a test, the key is set and held over Run;
 * elsewhere StartInteracting skips the player's choice of what to use.
 */
using Drossen.Content;
using Drossen.Workbench;
using static Drossen.InventoryLootItemVO;

namespace Drossen.Tests;

/// <summary>In the room that shows everything: each thing is used there as a player would.</summary>
[Collection("one game at a time")]
public class ThingsTests : GameFixture
{
    /// <summary>
    /// Far enough from the things of the yard for doors to shut and crates to close when the player
    /// goes there.
    /// </summary>
    private static readonly Vector3 _nowhere = new(0, 0, -12);

    private readonly PlayerMain _player;

    public ThingsTests()
    {
        Contents.Register();
        _player = ThingsYard.Open();
        Go(_nowhere);
    }

    private static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    private void Go(Vector3 place)
    {
        _player.Transform.Position = place;
        Run(0.1f);
    }

    /// <summary>
    /// The distance is along Z and may be negative, which puts the player on the other side.
    /// </summary>
    private void GoTo(Component thing, float distance = 3) => Go(thing.Transform.Position + new Vector3(0, 0, distance));

    /// <summary>
    /// Looks a thing up by the name of its object. A wrong name gives null in spite of the mark,
    /// and the test fails where the result is first used.
    /// </summary>
    private static T The<T>(string template) where T : Component => Scenes.All<T>().Find(thing => thing.Object.Name == template)!;

    private static AbstractEnemy AddEnemy(Vector3 place)
    {
        var enemy = EnemiesPool.Instance.GetFromPool<AbstractEnemy>("ZombieDrossen")!;
        enemy.Transform.Position = place;
        return enemy;
    }

    [Fact]
    public void A_crate_is_offered_before_the_cover_beside_it_and_what_one_looks_at_before_what_lies_behind()
    {
        var (crate, locker, cover) = (The<Crate>("LootCrate"), The<Crate>("CrewLocker"), The<Cover>("Cover"));
        (crate._items, locker._items) = ([new(ItemType.AMMO, "nails", 5)], [new(ItemType.AMMO, "nails", 5)]);
        // The player stands 2.5 from the cover, with the crate 3.4 to one side and the locker 3 to
        // the other. Yaw 90 turns him to the crate, so it wins although it is the farthest of the
        // three.
        var place = cover.Transform.Position + new Vector3(0, 0, 2.5f);
        crate.Transform.Position = place + new Vector3(3.4f, 0, 0);
        locker.Transform.Position = place - new Vector3(3, 0, 0);
        _player.Transform.Yaw = 90;
        Go(place);
        Run(0.3f);
        var interactions = _player.Get<PlayerInteractions>()!;
        Assert.Same(crate, interactions.Offered);
        // Empty crates are no longer offered, which leaves the cover.
        crate._items.Clear();
        locker._items.Clear();
        Run(0.3f);
        Assert.Same(cover, interactions.Offered);
    }

    private sealed class WayOut : AbstractInteractable
    {
        internal override bool LeavesLevel => true;
    }

    /// <summary>He had taken one step towards the letter, and the level was over.</summary>
    [Theory]
    [InlineData(90, 2)]
    [InlineData(-90, 1)]
    public void Who_leaves_a_letter_that_he_looks_at_presses_twice(float yaw, int presses)
    {
        // The layer and the collider are what lets the player find the way out; he stands in the
        // middle of it.
        var way = new SceneObject("WayOut") { Layer = Layers.Number("Interactables") };
        way.Transform.Position = _nowhere;
        way.Add<SphereCollider>().Radius = 2;
        int left = 0;
        way.Add<WayOut>().OnUsed.Add(() => left++);
        // The letter lies 9 units along X: yaw 90 looks at it and asks for two presses, yaw -90
        // looks away and one is enough.
        Templates.Create("Objects/Items/PickableItem")!.Transform.Position = _nowhere + new Vector3(9, 0, 0);
        _player.Transform.Yaw = yaw;
        Run(0.3f);
        for (int i = 0; i < presses; i++)
        {
            // Checked before each press, so the first of two must not end the level.
            Assert.Equal(0, left);
            Input.Set(Key.E, 1);
            Run(0.1f);
            Input.Set(Key.E, 0);
            Run(0.6f);
        }
        Assert.Equal(1, left);
    }

    [Fact]
    public void Whoever_sits_down_gets_up_before_his_seat_as_soon_as_he_walks()
    {
        var seat = Templates.Create<Seat>("Objects/Misc/Seat")!;
        (seat.Transform.Position, seat.Transform.Yaw) = (_nowhere, 180);
        // The chair's body reaches 1.5 units from the middle; whoever gets up must not end inside
        // it.
        seat.Object.AddChild("Chair").Add<BoxCollider>().Size = new(3, 6, 3);
        GoTo(seat);
        seat.StartInteracting(default);
        Run(1);
        Assert.Equal((true, _nowhere), (_player.PlayerMovements.IsSeated, _player.Transform.Position));
        Input.Set(Key.S, 1);
        Run(0.2f);
        Input.Set(Key.S, 0);
        Assert.False(_player.PlayerMovements.IsSeated);
        // The seat is at Z -12, so he must stand between -21 and -15.5: clear of the chair and on
        // the side the seat faces.
        Assert.InRange(_player.Transform.Position.Z, _nowhere.Z - 9, _nowhere.Z - 3.5f);
    }

    [Fact]
    public void A_door_opens_for_the_first_and_shuts_behind_the_last_be_he_dead()
    {
        var door = The<Door>("DoorIndustrial");
        var leaf = door._doorRight.Transform;
        var enemy = AddEnemy(door.Transform.Position);
        Run(1);
        Assert.Equal((Door.State.OPEN, 6), (door.Status, leaf.LocalPosition.X));
        GoTo(door);
        // The enemy dies in the doorway. The door stays open for the player, and once he has gone
        // the dead must not count as somebody who is still there.
        enemy.Take(new(9999, default, IsForced: true));
        Run(1);
        Assert.Equal(Door.State.OPEN, door.Status);
        Go(_nowhere);
        Run(1);
        Assert.Equal((Door.State.CLOSED, 0), (door.Status, leaf.LocalPosition.X));
    }

    [Fact]
    public void One_switch_unlocks_a_door_and_settles_the_others()
    {
        var door = The<Door>("DoorBars");
        BaseSwitch first = door._switchesListened[0], second = door._switchesListened[1];
        int used = 0;
        foreach (var listened in door._switchesListened)
            listened.OnSwitchStateChange.Add(() => used++);
        GoTo(door);
        // The player already stands before the door, so only the lock keeps it shut.
        Assert.Equal((Door.State.CLOSED, false), (door.Status, IsPassable()));
        first.StartInteracting(default);
        // The same switch is used twice and then the other one, yet a single event is heard: the
        // first use settles both.
        first.StartInteracting(default);
        second.StartInteracting(default);
        Assert.Equal((1, Door.State.OPEN, true), (used, door.Status, IsPassable()));
        Assert.Same(SharedMaterials.EnvironmentMaterialEmissiveBlue, second._lightRenderer.Material);
        // Once unlocked, the door goes by who is near: it shuts behind the player and opens when
        // he returns.
        Go(_nowhere);
        Assert.Equal(Door.State.CLOSED, door.Status);
        GoTo(door);
        Assert.Equal(Door.State.OPEN, door.Status);

        // Asks for a way from 5 units before the door to 5 behind it, in the door's own space, so
        // its direction in the yard does not matter.
        bool IsPassable() => Navigation.CanWalk(door.Transform.ToWorld(new(0, 0, -5)), door.Transform.ToWorld(new(0, 0, 5)));
    }

    [Fact]
    public void A_door_sends_to_its_switch_until_that_is_used()
    {
        var door = The<Door>("DoorBars");
        int sent = 0;
        EventManager.OnCustomDurationFloatingNotificationRequest.Add((text, _, _) => sent += text == GameData.Locale.remoteDoorMessage ? 1 : 0);
        foreach (var listened in door._switchesListened)
            listened.Transform.Position += new Vector3(50, 0, 0);
        GoTo(door);
        door._switchesListened[0].StartInteracting(default);
        Go(_nowhere);
        // The door is locked again, but its switch has been used, so coming back must not send a
        // second message.
        door.Lock();
        Run(7);
        GoTo(door);
        Assert.Equal(1, sent);
    }

    [Fact]
    public void A_wave_locks_its_door()
    {
        var door = The<Door>("DoorWood");
        door.SetWaveListened("Siege", ninetyPercent: false);
        GoTo(door);
        // A wave of another name leaves the door alone.
        EventManager.OnWaveTriggered.Dispatch("Another");
        Assert.Equal(Door.State.OPEN, door.Status);
        EventManager.OnWaveTriggered.Dispatch("Siege");
        Go(_nowhere);
        GoTo(door);
        Assert.Equal(Door.State.CLOSED, door.Status);
        EventManager.OnWaveEnd.Dispatch("Siege");
        // The player has not moved: the end of the wave itself opens the door to him.
        Assert.Equal(Door.State.OPEN, door.Status);
    }

    [Fact]
    public void A_door_unlocked_before_somebody_does_not_shut_in_his_face_behind_another()
    {
        var door = The<Door>("DoorIndustrial");
        door.Lock();
        // Player and enemy both arrive while the door is locked. Unlocking must take account of
        // both, or the door would shut when the enemy goes although the player is still there.
        GoTo(door);
        var enemy = AddEnemy(door.Transform.Position + new Vector3(0, 0, 4));
        Run(0.1f);
        door.Unlock();
        enemy.Transform.Position = _nowhere;
        Run(1);
        Assert.Equal(Door.State.OPEN, door.Status);
        Go(_nowhere);
        Run(1);
        Assert.Equal(Door.State.CLOSED, door.Status);
    }

    [Fact]
    public void A_key_switch_waits_for_its_key_and_keeps_it()
    {
        var lockedBy = The<SwitchWithKeyItem>("KeySwitch");
        lockedBy._destroyKeyItemAfterUse = true;
        var crate = The<Crate>("CrewLocker");
        InventoryLootItemVO key = new(ItemType.KEY_ITEM, lockedBy._keyItemId, 1);
        crate._items.Add(key);
        // The key lies in the locker from the start, but the map shows it only after the switch
        // has been tried without it.
        Assert.False(IsKeyOnMap());
        lockedBy.StartInteracting(default);
        Assert.False(lockedBy.Disabled);
        Assert.True(IsKeyOnMap());
        // The sign follows the key itself and goes when the crate no longer holds it.
        crate._items.Remove(key);
        Assert.False(IsKeyOnMap());
        Inventory.Instance.AddItem(null, new(ItemType.KEY_ITEM, lockedBy._keyItemId, 1));
        lockedBy.StartInteracting(default);
        Assert.True(lockedBy.Disabled);
        // The key is used up because _destroyKeyItemAfterUse is set above.
        Assert.False(Inventory.Instance.ContainsItem(lockedBy._keyItemId));

        static bool IsKeyOnMap()
        {
            // Showing the map brings its signs up to date, so this has to come before the search.
            EventManager.OnMapShowHide.Dispatch(true);
            return Scenes.All<MapSign>().Exists(sign => sign._kind == MapSign.Kind.KEY);
        }
    }

    [Fact]
    public void A_valve_tells_of_each_quarter_turn_once()
    {
        var valve = The<ValvesPuzzleValve>("ValveYellow");
        List<int> turns = [];
        valve.OnTurnComplete.Add(turns.Add);
        for (int i = 0; i < 4; i++)
        {
            valve.StartInteracting(default);
            // The second use falls into the turn already under way and must not add another; 0.6
            // seconds let the turn finish.
            valve.StartInteracting(default);
            Run(0.6f);
        }
        Assert.Equal([1, 1, 1, 1], turns);
        // Four quarter turns lead back to the start, with a small allowance for rounding.
        Assert.InRange(Vector3.Distance(valve._valveContainer.Transform.Right, Vector3.UnitX), 0, 0.001f);
    }

    [Fact]
    public void A_crate_shows_what_is_in_it_until_the_player_leaves()
    {
        var crate = The<Crate>("CrewLocker");
        GoTo(crate);
        crate.StartInteracting(default);
        Run(0.5f);
        // Opening takes time: nothing is shown after half a second, and the contents are there
        // after one.
        Assert.False(LootViewer.IsShown);
        Run(0.5f);
        Assert.Same(crate, LootViewer.Instance.Owner);
        Inventory.Instance.AddItem(crate, crate.GetItems()[0]);
        Assert.True(crate.Empty);
        Go(_nowhere);
        Run(1);
        Assert.False(LootViewer.IsShown);
        // An empty crate stops blinking.
        Assert.DoesNotContain(crate._blinkingParts, part => part.Active);

        GoTo(crate);
        crate.StopInteracting();
        crate.StartInteracting(default);
        Go(_nowhere);
        Run(1);
        Assert.False(LootViewer.IsShown);
    }

    [Fact]
    public void A_box_goes_once_it_is_empty()
    {
        var box = Scenes.First<DroppedBox>()!;
        GoTo(box);
        box.StartInteracting(default);
        Run(0.2f);
        Run(5);
        box.WithdrawItem(box.GetItems()[0]);
        Run(2);
        // The empty box stays for at least two seconds and is gone after 3.5.
        Assert.True(IsAlive(box));
        Run(1.5f);
        Assert.False(IsAlive(box));
    }

    [Fact]
    public void Cash_flies_to_the_player_who_comes_near_and_else_goes()
    {
        int collected = 0;
        EventManager.OnCashCollected.Add(amount => collected += amount);
        // The value of each note is its distance, so the sum of 10 proves that only the near one
        // was collected.
        Cash far = Drop(60), near = Drop(10);
        Run(1.5f);
        // IsActive is asked because cash comes from a pool.
        Assert.Equal((10, true, false), (collected, far.IsActive, near.IsActive));
        Run(29);
        // After about 30 seconds the far cash goes too, and nothing is added for it.
        Assert.Equal((10, false), (collected, far.IsActive));

        Cash Drop(float distance)
        {
            var cash = MiscPool.Instance.GetFromPool<Cash>("Cash")!;
            cash.Transform.Position = _player.Transform.Position + new Vector3(0, 0, distance);
            cash.SetValue((int)distance);
            cash.Init(Vector3.UnitX);
            return cash;
        }
    }

    [Fact]
    public void Barrels_in_sight_set_each_other_off_one_by_one()
    {
        var barrels = Scenes.All<ExplosiveBarrel>();
        // Out of sight, even 999 of damage does not set a barrel off.
        foreach (var barrel in barrels)
            barrel._visibleInvisibleTrigger.OnCustomBecameInvisible.Dispatch();
        barrels[0].Take(new(999, default));
        Assert.False(barrels[0].Exploding);
        foreach (var barrel in barrels)
            barrel._visibleInvisibleTrigger.OnCustomBecameVisible.Dispatch();
        barrels[0].Take(new(999, default));
        // The waits add up to 0.07, 0.3 and 0.5 seconds, with one barrel fewer at each, so the
        // blasts follow one another.
        foreach (var (seconds, left) in new[] { (0.07f, 2), (0.23f, 1), (0.2f, 0) })
        {
            Run(seconds);
            Assert.Equal(left, barrels.Count(IsAlive));
        }
    }

    [Fact]
    public void A_wall_breaks_once_however_many_pellets_meet_it()
    {
        var wall = Scenes.First<DestructibleWall>()!;
        // The blast is 12 units away and reaches 10, so the wall keeps its full life.
        wall.TakeBlast(new(100, wall.Transform.Position + new Vector3(12, 0, 0)), 10);
        Assert.Equal(100, wall.Life);
        // Four hits of 30 already exceed 100. The other four land before a frame has passed and
        // must not break the wall again, hence a single cloud of debris.
        for (int i = 0; i < 8; i++)
            wall.Take(new(30, default));
        Run(0.05f);
        Assert.False(IsAlive(wall));
        Assert.Single(Scenes.All<DestructibleWallDebrisPS>());
    }

    [Fact]
    public void Time_slows_while_the_player_holds_on_to_cover()
    {
        var cover = Scenes.First<Cover>()!;
        cover.StartInteracting(default);
        Assert.Equal(0.5f, Time.Scale);
        // The same event that closes a view also ends the cover and gives time its normal speed.
        EventManager.OnInGameOverviewHidden.Dispatch();
        Assert.Equal((1, false), (Time.Scale, cover.Interacting));
    }

    [Fact]
    public void Who_walks_off_with_the_key_held_leaves_the_cover()
    {
        GoTo(Scenes.First<Cover>()!);
        Run(0.5f);
        Input.Set(Key.E, 1);
        Run(0.1f);
        _player.Take(new(20, default));
        Assert.Equal(0.5f, Time.Scale);
        // Of 20 damage only 5 to 10 arrive behind cover.
        Assert.InRange(_player.Life, 90, 95);
        // The key is still held here: it is the distance that ends the cover.
        Go(_nowhere);
        Run(0.5f);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void An_invisible_wall_goes_with_its_objective()
    {
        var walls = new[] { "", "OpenGate" }.Select(objective =>
        {
            // The object is inactive until its fields are set, so the component wakes with its
            // objective already known.
            var wall = new SceneObject("Wall") { Active = false };
            (wall.Add<InvisibleWall>()._destroyAfterObjective, wall.Get<InvisibleWall>()!._messageLocaleID) = (objective, "woodsWrongWay");
            wall.Active = true;
            return wall;
        }).ToArray();
        EventManager.OnObjectiveCompleted.Dispatch("OpenGate");
        Run(0.05f);
        Assert.Equal([true, false], walls.Select(IsAlive));
    }

    [Fact]
    public void What_is_used_up_hides_nothing_behind_it()
    {
        var locker = The<Crate>("CrewLocker");
        var used = The<BaseSwitch>("Switch");
        // The player will stand between the two, 4 units from the locker and only 1.5 from the
        // used switch, which must not get in the way.
        used.Transform.Position = locker.Transform.Position + new Vector3(0, 0, -5.5f);
        used.SetAsUsed();
        string hint = "";
        EventManager.OnHintRequest.Add(text => hint = text);
        // A key is touched so that the hint names the keyboard's [E].
        Input.Set(Key.W, 1);
        Input.Set(Key.W, 0);
        GoTo(locker, -4);
        Run(0.5f);
        Assert.Equal("[E] Open", hint);
        Input.Set(Key.E, 1);
        Run(1);
        Assert.Same(locker, LootViewer.Instance.Owner);
        // Single also shows that holding the key through the opening has not taken the item.
        locker.WithdrawItem(Assert.Single(locker.GetItems()));
        Run(0.5f);
        // With the locker empty and the switch used, nothing is left to offer.
        Assert.Null(_player.Get<PlayerInteractions>()!.Offered);
    }

    [Fact]
    public void Who_has_gone_on_to_the_next_crate_opens_that_one()
    {
        var locker = The<Crate>("CrewLocker");
        var next = The<Crate>("LootCrate");
        // Only 5 units lie between the crates, and the first is still being shown when the player
        // moves on. His press must go to the one before him.
        next.Transform.Position = locker.Transform.Position + new Vector3(5, 0, 0);
        GoTo(locker);
        locker.StartInteracting(default);
        Run(1);
        Assert.Same(locker, LootViewer.Instance.Owner);
        GoTo(next);
        Run(0.5f);
        Input.Set(Key.E, 1);
        Run(1);
        Assert.Same(next, LootViewer.Instance.Owner);
    }

    [Fact]
    public void Who_turns_from_an_open_crate_to_a_switch_uses_that_and_takes_nothing()
    {
        var locker = The<Crate>("CrewLocker");
        var next = The<BaseSwitch>("Switch");
        next.Transform.Position = locker.Transform.Position + new Vector3(4, 0, 0);
        bool isUsed = false;
        next.OnUsed.Add(() => isUsed = true);
        GoTo(locker);
        locker.StartInteracting(default);
        Run(1);
        // Counted with the crate open, since the key could take an item from it; the press must
        // reach the switch and leave the items alone.
        int items = locker.GetItems().Count;
        GoTo(next);
        Run(0.5f);
        Input.Set(Key.E, 1);
        Run(0.5f);
        Assert.Equal((true, items), (isUsed, locker.GetItems().Count));
    }

    [Fact]
    public void Who_presses_a_moment_before_he_arrives_has_pressed()
    {
        var locker = The<Crate>("CrewLocker");
        Go(_nowhere);
        // The key is pressed and let go where there is nothing to use. The locker opens all the
        // same, because a press is remembered for a short while.
        Input.Set(Key.E, 1);
        Run(0.1f);
        Input.Set(Key.E, 0);
        Run(0.1f);
        GoTo(locker);
        Run(1);
        Assert.Same(locker, LootViewer.Instance.Owner);
    }

    [Fact]
    public void Nothing_is_offered_through_a_wall_or_from_where_it_would_shut_at_once()
    {
        var body = Scenes.All<LootableBody>()[0];
        var hands = _player.Get<PlayerInteractions>()!;
        // The limit lies between 5.5 and 6.5. The third try shows that the body is offered again
        // after the player has been too far away.
        Assert.Equal([true, false, true], new[] { 5.5f, 6.5f, 5.5f }.Select(IsOffered));
        // The wall stands 3 units from the body, between it and the player at 5.5, a distance that
        // has just been near enough.
        Closings.AddBox(new SceneObject("Wall") { Layer = Layers.Number("Environment"), Transform = { Position = body.Transform.Position + new Vector3(0, 0, -3) } }, 12, 1);
        Assert.False(IsOffered(5.5f));

        bool IsOffered(float distance)
        {
            GoTo(body, -distance);
            Run(0.3f);
            return hands.Offered == body;
        }
    }

    [Fact]
    public void Hints_and_floors_name_the_keys_of_what_the_player_uses()
    {
        string hint = "";
        EventManager.OnHintRequest.Add(text => hint = text);
        var words = Scenes.First<TutorialText>()!._label;
        foreach (var (key, use, run) in new[] { (Key.W, "[E]", "Shift"), (Key.East, "[A]", "B") })
        {
            // Neither key is released, so the last one set decides: West of the keyboard gives way
            // to the gamepad's East in the second round, and both the hint and the text on the
            // floor must follow.
            Input.Set(key, 1);
            Run(0.6f);
            Scenes.First<Cover>()!.ShowHint();
            Assert.Equal(($"Hold {use} for cover: half the damage, slower time", $"Run with {run}"), (hint, words.Text));
        }
    }
}
