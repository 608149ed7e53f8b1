/*
 * Drives the player through keys and direct hits on the firing range and checks how he moves,
 * fights, searches and takes damage. Enter sets him up with a weapon and perhaps an ability; At,
 * AddWall and AddDummy place things relative to where he starts. Press, Hold and Input.Set work
 * the keys, and Play lets frames pass. A key given with Input.Set stays down until it is set to 0,
 * so later steps of a test often build on keys still held.
 */
using Drossen.Tests.Combat;
using Drossen.Workbench;

namespace Drossen.Tests.Player;

public class PlayerTests : RangeTest
{
    [Theory]
    [InlineData(100, 10)]
    [InlineData(100, 7)]
    [InlineData(100, 1)]
    [InlineData(3, 10)]
    [InlineData(0, 30)]
    public void Armor_takes_most_of_a_hit(int armor, int damage)
    {
        Enter("Crowbar");
        // Damage has to arrive unscaled for the sums below to come out.
        GameData.DamageReceivedMultiplier = 1;
        EventManager.OnArmorUse.Dispatch(armor);
        Player.Take(new(damage, default));
        // No point may be lost or invented by rounding: 7 damage on 100 armor and 100 life leaves
        // 193 together.
        Assert.Equal(armor + 100 - damage, Player.Armor + Player.Life);
        // Unless it is used up, armor loses more than life does. With 1 damage it must therefore
        // take the whole point.
        Assert.True(Player.Armor == 0 || armor - Player.Armor > 100 - Player.Life);
    }

    [Fact]
    public void One_dies_once_and_lies_still()
    {
        Enter("OldRevolver");
        int deaths = 0;
        EventManager.OnGameOver.Add(() => deaths++);
        Press(Key.MouseRight);
        Input.Set(Key.W, 1);
        Play(0.3f);
        Player.Take(new(5000, default, 10000));
        Player.Take(new(5000, default, 10000));
        // Taken right after two hits with a strong push and with W still held: neither may move
        // the dead, nor may healing bring life back.
        var place = Player.Transform.Position;
        Play(0.5f);
        EventManager.OnPlayerHealthRestore.Dispatch(50, false);
        Assert.Equal((1, 0, false), (deaths, Player.Life, Player.Aiming));
        Assert.Equal(place, Player.Transform.Position);
    }

    [Fact]
    public void Whoever_loads_walks_backwards_and_keeps_his_eyes_on_what_comes()
    {
        Enter("AmericanAutomaticRifle");
        Input.Set(Key.MouseRight, 1);
        Play(0.3f);
        float ahead = Player.Transform.Yaw;
        Hold(Key.MouseLeft, 0.2f);
        Press(Key.R);
        // W is left out because it leads where he looks anyway. The reload has to outlast all
        // three legs of 0.2 seconds.
        foreach (var key in new[] { Key.A, Key.S, Key.D })
        {
            Input.Set(key, 1);
            Play(0.2f);
            Assert.True(Player.PrimaryWeapon!.Reloading);
            Assert.InRange(Math.Abs(Angle.Delta(ahead, Player.Transform.Yaw)), 0, 30);
            Input.Set(key, 0);
        }
    }

    [Theory]
    [InlineData("Environment", 10, true)]
    [InlineData("Turrets", 10, true)]       // a cover
    [InlineData("Environment", 1.3f, false)]
    public void The_aiming_line_passes_nothing_that_stops_a_shot_nor_starts_beyond_it(string layer, float wallAhead, bool isShown)
    {
        Enter("AmericanAutomaticRifle");
        AddWall(wallAhead, 0.2f).Layer = Layers.Number(layer);
        Press(Key.MouseRight);
        Play(0.3f);
        var line = Player.Object.GetBelow<Line>()!;
        Assert.Equal(isShown, line.IsActive);
        // The line has to end at the wall; the tolerance has room for half its thickness.
        if (isShown)
            Assert.Equal(At(0, wallAhead).Z, line.Points[1].Z, 0.3f);
    }

    [Fact]
    public void Each_gait_has_its_pace()
    {
        Enter("OldRevolver");
        Input.Set(Key.D, 1);
        float walking = Speed();
        Input.Set(Key.LeftShift, 1);
        Assert.InRange(Speed() / walking, 1.2f, 2);
        // Shift is still held here, so aiming has to win over running.
        Press(Key.MouseRight);
        Assert.InRange(Speed() / walking, 0.3f, 0.8f);

        float Speed()
        {
            // Half a second to reach the pace, then back to the start, so that speeding up is not
            // part of the measured 0.4 seconds.
            Play(0.5f);
            Player.Transform.Position = FiringRange.Stand;
            Play(0.4f);
            return (Player.Transform.Position.X - FiringRange.Stand.X) / 0.4f;
        }
    }

    [Theory]
    [InlineData(1.7f)]
    [InlineData(2.2f)]
    public void Whoever_was_pushed_into_a_narrow_gap_gets_out_again(float width)
    {
        Enter("OldRevolver");
        foreach (int side in (int[])[-1, 1])
        {
            var post = new SceneObject("Post") { Layer = Layers.Number("Environment") };
            // The posts are 2 wide, so their inner faces stand width / 2 from the middle: 0.85 on
            // either side for a gap of 1.7.
            post.Transform.Position = FiringRange.Stand + new Vector3(side * (width / 2 + 1), 3, 0);
            post.Add<BoxCollider>().Size = new(2, 6, 6);
        }
        Player.Transform.Position = FiringRange.Stand;
        Input.Set(Key.W, 1);
        Play(1);
        // The posts reach 3 ahead, so 5 is clear of them, while more than 20 would mean he was
        // flung out.
        Assert.InRange(Player.Transform.Position.Z - FiringRange.Stand.Z, 5, 20);
    }

    /// <summary>The first number is how far to the right it stands.</summary>
    [Theory]
    [InlineData(0, 2, true)]
    [InlineData(1.2f, 2, true)]
    [InlineData(0, 6.8f, true)]
    [InlineData(-7, 12, true)]
    [InlineData(0, 12, false)]
    public void What_one_only_brushes_holds_nobody(float right, float width, bool passes)
    {
        Enter("OldRevolver");
        var post = AddWall(6, 1);
        post.Transform.Position += new Vector3(right, 0, 0);
        // With its shift the post covers 0.2 to 2.2 in the second case and -13 to -1 in the
        // fourth, which leaves a near edge to slip round. In the last it reaches 6 to both sides.
        post.Get<BoxCollider>()!.Size = new(width, 8, 1);
        Hold(Key.W, 1.5f);
        var place = Player.Transform.Position - At(0, 0);
        Assert.Equal(passes, place.Z > 7);
        // Whoever is held must also stay where he is and not slide along the wall.
        Assert.True(passes || MathF.Abs(place.X) < 0.5f, $"{place}");
    }

    [Fact]
    public void Whoever_steers_back_to_his_way_still_gets_round_what_stands_in_it()
    {
        Enter("OldRevolver");
        var post = AddWall(6, 1);
        post.Transform.Position += new Vector3(0.9f, 0, 0);
        post.Get<BoxCollider>()!.Size = new(2, 8, 1);
        Input.Set(Key.W, 1);
        for (int i = 0; i < 180; i++)
        {
            // The post covers -0.1 to 1.9, so the short way round is on the left. D is pressed
            // whenever he is left of the middle and works against that very detour.
            Input.Set(Key.D, Player.Transform.Position.X < At(0, 0).X ? 1 : 0);
            Play(FRAME);
        }
        Assert.True(Player.Transform.Position.Z - At(0, 0).Z > 9);
    }

    [Fact]
    public void Past_what_stands_at_a_wall_one_comes_on_its_free_side()
    {
        Enter("OldRevolver");
        var shelf = AddWall(6, 4);
        shelf.Transform.Position += new Vector3(0.5f, 0, 0);
        shelf.Get<BoxCollider>()!.Size = new(2, 8, 4);
        var wall = AddWall(10, 20);
        wall.Transform.Position -= new Vector3(1.8f, 0, 0);
        // The shelf covers -0.5 to 1.5 and the wall ends at -1.3. The shorter way round, on the
        // left, is a gap of just 0.8, so he has to take the longer one on the right.
        wall.Get<BoxCollider>()!.Size = new(1, 8, 30);
        Hold(Key.W, 2);
        Assert.True(Player.Transform.Position.Z - At(0, 0).Z > 9);
    }

    [Fact]
    public void Running_ends_and_comes_back_after_a_rest()
    {
        Enter("Crowbar");
        Input.Set(Key.LeftShift, 1);
        Input.Set(Key.D, 1);
        // One frame for running to begin; without it the first count would end at zero.
        Play(FRAME);
        Assert.InRange(Last(running: true), 2, 10);
        Assert.InRange(Last(running: false), 1, 5);

        float Last(bool running)
        {
            float seconds = 0;
            // Counts until running changes, with both keys held throughout. The limit of 20
            // seconds ends the loop if it never does.
            for (; Player.Running == running && seconds < 20; seconds += FRAME)
            {
                // Put back before every frame, so that he can run for seconds without leaving his
                // place.
                Player.Transform.Position = FiringRange.Stand;
                Loop.Frame(FRAME);
            }
            return seconds;
        }
    }

    [Fact]
    public void A_dash_carries_one_out_of_harms_way()
    {
        Enter("OldRevolver");
        var place = Player.Transform.Position;
        Input.Set(Key.W, 1);
        Play(2 * FRAME);
        Press(Key.Space);
        Assert.True(Player.Dashing);
        // Even a forced hit, which goes through a shield, must do nothing during a dash.
        Player.Take(new(50, default, IsForced: true));
        Press(Key.MouseRight);      // waits for the end of it
        Assert.False(Player.Aiming);
        Input.Set(Key.W, 0);
        Play(0.5f);
        Assert.Equal((false, 100, true), (Player.Dashing, Player.Life, Player.Aiming));
        Assert.InRange(Vector3.Distance(place, Player.Transform.Position), 4, 15);
        // A dash takes its share from a full store of 1; the upper bound leaves room for what has
        // come back since.
        Assert.InRange(Player.SprintLeft, 0.99f - PlayerMovements.DASH_SPRINT_CONSUMPTION, 1.05f - PlayerMovements.DASH_SPRINT_CONSUMPTION);
    }

    /// <summary>What needs both hands lowers it for as long as that takes. Single rounds can be fired before all are in, and those of a clip that is half full.</summary>
    [Theory]
    [InlineData("AmericanAutomaticRifle", 2, false)]
    [InlineData("AmericanAutomaticRifle", 0.1f, true)]
    [InlineData("OldRevolver", 0.1f, true)]
    public void The_gun_is_up_while_the_key_is_held_and_from_one_tap_to_the_next(string weapon, float burst, bool firesBetween)
    {
        // A burst of 2 seconds empties the rifle, so nothing can be fired until it is loaded.
        // After 0.1 seconds rounds are left, and a shot may break off the loading.
        Enter(weapon);
        Input.Set(Key.MouseRight, 1);
        Play(0.5f);
        ComesUpAgain(holds: true);
        Input.Set(Key.MouseRight, 0);
        Play(0.1f);
        Assert.False(Player.Aiming);
        Press(Key.MouseRight);
        ComesUpAgain(holds: false);
        Press(Key.MouseRight);
        Assert.False(Player.Aiming);

        void ComesUpAgain(bool holds)
        {
            Assert.True(Player.Aiming);
            Hold(Key.MouseLeft, burst);
            Press(Key.R);
            // Let go and pressed again while loading: the gun must still come up as if the key had
            // been held all along.
            if (holds)
                Input.Set(Key.MouseRight, 0);
            Play(0.05f);
            if (holds)
                Input.Set(Key.MouseRight, 1);
            Press(Key.MouseLeft);
            // A click while loading either fires, which keeps the gun up and ends the loading, or
            // does nothing. It must not turn into a blow.
            Assert.Equal((firesBetween, false, !firesBetween), (Player.Aiming, Player.Swinging, Player.PrimaryWeapon!.Reloading));
            Play(Player.PrimaryWeapon!.ReloadTime);
            Assert.True(Player.Aiming);
            Input.Set(Key.W, 1);
            // A dash is the second thing that lowers the gun, and it too must give it back without
            // another key press.
            Press(Key.Space);
            Assert.False(Player.Aiming);
            Input.Set(Key.W, 0);
            Play(0.6f);
            Assert.True(Player.Aiming);
        }
    }

    [Theory]
    [InlineData("OldRevolver", true)]
    [InlineData("IronPipe", false)]
    public void Nobody_who_searches_is_without_arms(string weapon, bool shoots)
    {
        Enter(weapon);
        var crate = Templates.Create<Crate>("Objects/Misc/LootCrate")!;
        crate.Transform.Position = At(3, 0);
        foreach (string id in (string[])["medikit25", "bandages"])
            crate.Fill(new(InventoryLootItemVO.ItemType.CONSUMABLE, id, 1), fromJson: false);
        Search();
        if (shoots)
            Input.Set(Key.MouseRight, 1);
        Press(Key.MouseLeft);
        // Using the weapon closes the search. The revolver has 5 rounds left after its shot; the
        // pipe is no shooting weapon, so there the count falls back to 0.
        Assert.Equal((false, !shoots, shoots ? 5 : 0), (LootViewer.IsShown, Player.Swinging, Player.PrimaryWeapon?.AmmoInClip ?? 0));
        Input.Set(Key.MouseRight, 0);
        Play(1.5f);
        Search();
        Press(Key.E);
        // Each press of E takes one thing, so the first of the two is gone and the second still
        // there.
        Assert.Single(crate.GetItems());
        Press(Key.E);
        Press(Key.E);       // one too many
        Play(1);
        Assert.Equal((true, false), (crate.Empty, LootViewer.IsShown));

        void Search()
        {
            Play(0.5f);
            Press(Key.E);
            Play(1);
            Assert.True(LootViewer.IsShown);
        }
    }

    [Theory]
    [InlineData(-15, 0)]
    [InlineData(-15, 1)]
    [InlineData(10, 1)]
    public void A_dash_goes_where_one_walks_however_the_view_is_turned(int turn, int right)
    {
        Enter("Crowbar");
        GameData.GlobalCameraRotationY = turn;
        Input.Set(Key.W, 1);
        Input.Set(Key.D, right);
        Play(0.2f);
        Press(Key.Space);
        Play(0.2f);
        // W alone follows the view and W with D lies 45 degrees to its right: a view at -15 gives
        // -15 or 30, one at 10 gives 55.
        Assert.Equal(turn + 45 * right, Angle.Of(Player.Transform.Position - FiringRange.Stand), 1f);
    }

    [Fact]
    public void A_blow_hits_all_that_stand_before_one_and_each_once()
    {
        Enter("IronPipe");
        Dummy[] hit = [AddDummy(-1, 4), AddDummy(1.5f, 4)];
        var behind = AddDummy(0, -4);
        Press(Key.MouseLeft);
        Assert.True(Player.Swinging);
        // Nothing is hit at the moment of the key press; the blow lands in the course of the
        // swing.
        Assert.All(hit, dummy => Assert.Equal(0, dummy.Hits));
        Play(1.5f);
        Assert.All(hit, dummy => Assert.Equal((1, DamageOf("IronPipe")), (dummy.Hits, dummy.Taken)));
        Assert.Equal((0, false), (behind.Hits, Player.Swinging));
    }

    [Fact]
    public void Whoever_has_a_weapon_already_is_told_so()
    {
        string hint = "";
        Enter("OldRevolver");
        EventManager.OnHintRequest.Add(text => hint = text);
        // Cancelling clears the text, so the check at the end sees the hint that still stands and
        // not one that was shown once.
        EventManager.OnHintCancel.Add(() => hint = "");
        var crate = Templates.Create<Crate>("Objects/Misc/LootCrate")!;
        crate._persistent = true;
        crate.Transform.Position = At(3, 0);
        crate.Fill(new(InventoryLootItemVO.ItemType.SHOOTING_WEAPON, "OldRevolver", 1), fromJson: false);
        Play(0.5f);
        for (int i = 0; i < 3; i++)
        {
            Press(Key.E);
            Play(1);
        }
        Assert.Contains(GameData.GetWeaponData("OldRevolver")!.Name, hint);
    }

    /// <summary>Between two walls that meet only at their corners, where who is thrown fast enough finds a way.</summary>
    [Fact]
    public void Not_even_a_rocket_throws_one_through_a_wall()
    {
        Enter("Crowbar");
        foreach (int side in (int[])[-1, 1])
        {
            var wall = AddWall(10 - 5 * side, 10);
            wall.Transform.Position += new Vector3(5 * side, 0, 0);
            wall.Get<BoxCollider>()!.Size = new(10, 8, 10);
        }
        // One wall fills the far left, the other the near right, and they touch at this corner.
        // The direction leads diagonally from the free near left to the free far right.
        Vector3 corner = At(0, 10), beyond = Vector3.Normalize(new(1, 0, 1));
        for (int i = 0; i < 40; i++)
        {
            // Starts 2 to about 7 before the corner; the added offset runs across the direction
            // and changes nothing about that distance.
            Player.Transform.Position = corner - beyond * (2 + i * 0.13f) + new Vector3(-2, 0, 2);
            // One to three frames, so that the throws fall at different moments between two
            // physics steps.
            Play(FRAME * (1 + i % 3));
            // No damage, so he survives forty throws. The source lies behind him and swings from
            // -8 to 8 degrees in steps of 2.
            Player.Take(new(0, Player.Transform.Position - Vector3.Transform(beyond, Angle.About(Vector3.UnitY, i % 9 * 2 - 8)), 50000));
            Play(0.3f);
            // Below zero means still on the near side of the corner.
            Assert.True(Vector3.Dot(Player.Transform.Position - corner, beyond) < 0, $"throw {i} ends at {Player.Transform.Position - corner}");
        }
    }

    [Fact]
    public void Whoever_is_jammed_between_things_gets_out_by_trying()
    {
        const float TIGHT = 1.15f;
        Enter("Crowbar");
        // Built while the ground is still open, before the walls are put up around him.
        Navigation.Build();
        Play(0.5f);
        AddWall(10 - TIGHT, 0.1f);
        AddWall(10 + TIGHT, 0.1f);
        // Closes the box at left and right with the same clearance as in front and behind.
        foreach (int side in (int[])[-1, 1])
            AddWall(10, 2 * TIGHT).Transform.Position += new Vector3((15 + TIGHT) * side, 0, 0);
        Player.Transform.Position = At(0, 10);
        foreach (var key in new[] { Key.W, Key.D, Key.S, Key.A })
            Hold(key, 0.9f);
        Assert.True(Vector3.Distance(At(0, 10), Player.Transform.Position) > 4);
    }

    [Fact]
    public void A_blow_stops_at_a_wall()
    {
        Enter("IronPipe");
        var dummy = AddDummy(0, 3.5f);
        // The dummy stands nearer than those the same weapon reaches in the open, so it is the
        // wall alone that saves it.
        AddWall(1.8f, 0.2f);
        Press(Key.MouseLeft);
        Play(1);
        Assert.Equal(0, dummy.Hits);
    }

    /// <summary>Physics moves one 50 times a second, the picture shows one 60 times: also while one turns.</summary>
    [Fact]
    public void One_is_seen_to_glide()
    {
        Enter("OldRevolver");
        Press(Key.MouseRight);
        Input.Set(Key.D, 1);
        Play(1);
        float last = Seen();
        for (int i = 0; i < 30; i++)
        {
            PointAt(20 + i, 20 - i);
            // At 50 steps for 60 pictures the bare position would stand still in every sixth
            // picture; the lower bound catches that, the upper one a jump.
            Assert.InRange(Seen() - last, 0.08f, 0.2f);
            last = Seen();
        }

        float Seen() => Player.Transform.DrawnPosition.X;
    }

    [Fact]
    public void A_shield_holds_off_what_is_not_forced_and_recharges()
    {
        Enter("Crowbar", ability: "Shield");
        GameData.DamageReceivedMultiplier = 1;
        Press(Key.Q);
        Player.Take(new(30, default));
        Player.Take(new(5, default, IsForced: true));
        // The 30 are held off and the forced 5 get through: 95.
        Assert.Equal((95, true), (Player.Life, GameData.IsShieldingAbilityInProgress()));
        Play(4.1f);
        // The shield is over but not yet recharged, so this press must do nothing and the next 5
        // count: 90.
        Press(Key.Q);
        Player.Take(new(5, default));
        Assert.Equal((90, false), (Player.Life, GameData.IsShieldingAbilityInProgress()));
        while (!Player.PrimaryAbility!.Ready)
            Play(1);
        Press(Key.Q);
        Assert.True(GameData.IsShieldingAbilityInProgress());
    }

    [Fact]
    public void Nobody_comes_through_a_shield()
    {
        Enter("Crowbar", ability: "Shield");
        // They start 3 to 3.6 away, inside the 4.5 that is asked for later, so the shield has to
        // push them out within half a second.
        var zombies = Enumerable.Range(0, 4).Select(i => FiringRange.AddEnemy("ZombieDrossen", At(i - 2, 3)).Transform).ToArray();
        Press(Key.Q);
        Play(0.5f);
        for (int i = 0; i < 60; i++)
        {
            Play(0.05f);
            Assert.All(zombies, zombie => Assert.True(Vector3.Distance(zombie.Position, Player.Transform.Position) > 4.5f));
        }
        Assert.Equal(100, Player.Life);
        Play(2);
        // Proves that they were after him all the time and that it was the shield that kept his
        // life at 100.
        Assert.True(Player.Life < 100);
    }
}
