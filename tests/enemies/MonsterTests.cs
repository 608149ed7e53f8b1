/*
 * Puts enemies in front of the player in an arena and checks how their attacks warn, whom they hit
 * and how they can be dodged. Typically Add places a kind at a distance, RunUntil waits for
 * Attacking, and Run steps through the warning before the player's life is compared with its
 * initial 100. ArenaFixture supplies these helpers along with _arena and _killed. Some tests wait
 * 15.1 s after a death and expect Add to hand back the same object, so what death changed must be
 * undone on reuse.
 */
namespace Drossen.Tests;

/// <summary>What the later enemies ask of the player, and how he can answer.</summary>
[Collection("one game at a time")]
public class MonsterTests : ArenaFixture
{
    [Fact]
    public void A_parcel_takes_the_others_along_when_it_is_shot_among_them()
    {
        GameData.DamageReceivedMultiplier = 1;
        var parcel = Add("KamikazeDrossen", 14);
        var second = Add("KamikazeDrossen", 15);
        var worker = Add("ZombieDrossen", 13);
        int life = worker.Life;
        // Halved so that the first parcel's explosion is enough to finish it.
        second.Take(new(second.Life / 2, default));
        parcel.Take(new(1000, default));
        // No frame has run since the shot, so the chain plays out inside Take, first parcel before
        // second. The worker is filtered out because it may die or merely be hurt.
        Assert.Equal([parcel.Object, second.Object], _killed.Where(o => o != worker.Object));
        Assert.True(worker.Life < life);
        Assert.Equal(100, _arena.Player.Life);
        Run(0.1f);
        Assert.False(parcel.Object.IsActive);
    }

    [Fact]
    public void A_parcel_gives_a_second_and_a_half_to_leave()
    {
        GameData.DamageReceivedMultiplier = 1;
        var parcel = Add("KamikazeDrossen", 10);
        RunUntil(() => parcel.Attacking);
        Run(1.4f);
        Assert.Equal(100, _arena.Player.Life);
        Run(0.2f);
        Assert.True(parcel.Dead && _arena.Player.Life < 100);
    }

    [Fact]
    public void A_spore_slows_and_never_hurts()
    {
        int touches = 0;
        EventManager.OnSporeGasContact.Add(() => touches++);
        var spore = Add("Spore", 8);
        RunUntil(() => spore.Dead);
        Run(2);
        // Contact is reported repeatedly, but far from every frame, which would be about 120 times
        // in the two seconds.
        Assert.InRange(touches, 2, 8);
        Assert.Equal(100, _arena.Player.Life);
    }

    /// <summary>It must be seen to shut before it comes.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_eye_rushes_when_it_has_shut_and_is_harmless_while_it_is_shot_at(bool isShot)
    {
        GameData.DamageReceivedMultiplier = 1;
        var eye = Add("EyeEnemy", 12);
        RunUntil(() => eye.Attacking);
        var place = eye.Transform.Position;
        Run(0.4f);
        Assert.InRange(Vector3.Distance(place, eye.Transform.Position), 0, 0.5f);
        for (int i = 0; i < 15; i++)
        {
            if (isShot)
                eye.Take(new(1, default));
            Run(0.1f);
        }
        Assert.False(eye.Attacking);
        // Both cases in one: shot at, the eye leaves the player all of his 100; left alone, it
        // must have hurt him.
        Assert.Equal(isShot, _arena.Player.Life == 100);
    }

    /// <summary>0.5 s after the first sign of it: whoever has left by then is safe.</summary>
    [Theory]
    [InlineData("WormEnemy", false)]
    [InlineData("WormEnemy", true)]
    [InlineData("MaggotEnemy", false)]
    [InlineData("MaggotEnemy", true)]
    public void The_long_ones_warn_before_they_strike(string kind, bool leaves)
    {
        GameData.Difficulty = GameData.DifficultyLevel.MEDIUM;
        GameData.DamageReceivedMultiplier = 1;
        var enemy = Add(kind);
        RunUntil(() => enemy.Attacking);
        Run(0.4f);
        Assert.Equal(100, _arena.Player.Life);
        if (!leaves)
        {
            RunUntil(() => _arena.Player.Life < 100);
            return;
        }
        // He leaves 0.4 s into the attack, still within the warning; the check at 1.0 s must find
        // that the strike missed.
        _arena.Player.Transform.Position += new Vector3(2, 0, 9);
        Run(0.6f);
        Assert.Equal(100, _arena.Player.Life);
    }

    [Fact]
    public void A_worm_is_hit_in_its_tail_and_follows_its_head_round_corners()
    {
        _arena.Add("WormEnemy", 1, isNear: false, isAwake: true);
        var worm = _arena.Enemies[0];
        float most = 0;
        RunUntil(() =>
        {
            // Compares where the worm faces with the line from s6 to s3. A straight worm gives
            // about 0; at least 45 at some moment shows the body still lagging in a bend.
            most = Math.Max(most, Math.Abs(Angle.Delta(worm.Transform.Yaw, Angle.Of(worm._animator.Bone("s3").Position - worm._animator.Bone("s6").Position))));
            return worm.Attacking;
        }, 30);
        Assert.InRange(most, 45, 180);
        int life = worm.Life;
        var tail = worm._animator.Bone("s6").Position;
        // Starts 8 units beside the tail bone and 1 above, and runs 10 back along Z, so it ends 2
        // units past the bone. Something on the Enemies layer must be there to hit.
        Assert.True(Physics.Ray(tail + new Vector3(0, 1, 8), -Vector3.UnitZ, 10, Layers.Mask("Enemies"), out var hit));
        hit.Collider.Object.GetAbove<IKillable>()!.Take(new(10, default, IsForced: true));
        Assert.True(worm.Life < life);
    }

    [Fact]
    public void A_spider_spits_a_fan_with_the_player_in_its_middle()
    {
        var spider = Add("SpiderEnemy", 20);
        RunUntil(() => Scenes.All<EnemySpit>().Count > 0);
        // Sorted by angle from the spider's heading, so of seven shots index 3 is the middle one,
        // while 0 and 6 are the edges, about 18 degrees to either side.
        float[] turns = [.. Scenes.All<EnemySpit>().Select(spit => Angle.Delta(spider.Heading, spit.Transform.Yaw)).Order()];
        Assert.Equal(7, turns.Length);
        Assert.InRange(turns[0], -22, -14);
        Assert.InRange(turns[3], -9, 9);
        Assert.InRange(turns[6], 14, 22);
    }

    [Fact]
    public void A_bloated_one_swells_and_bursts_over_friend_and_foe()
    {
        GameData.DamageReceivedMultiplier = 1;
        var bloated = Add("BloatedZombieEnemy", 4);
        var worker = Add("ZombieDrossen", 7);
        int life = worker.Life;
        float size = bloated._animator.Bone("belly").Size;
        // Four fifths of its life, say 80 of 100, leaves it alive but swollen. The belly must grow
        // within Take, as no frame runs before the check.
        bloated.Take(new(bloated.Life * 4 / 5, default));
        Assert.True(bloated._animator.Bone("belly").Size > size + 0.2f);
        bloated.Take(new(1000, default));
        Assert.True(worker.Life < life && _arena.Player.Life < 100);
        Assert.False(bloated._meshRenderer.Enabled);
        Run(15.1f);
        // Bursting hid the mesh, so the reused object would stay invisible unless it is shown
        // again.
        Assert.Same(bloated, Add("BloatedZombieEnemy", 20));
        Assert.True(bloated._meshRenderer.Enabled);
    }

    /// <summary>Straight on, until a wall stops it or the floor ends.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_charger_misses_who_steps_aside(bool overHole)
    {
        GameData.DamageReceivedMultiplier = 1;
        var charger = (ChargingEnemy)Add("ChargingEnemy", 16);
        RunUntil(() => charger.Attacking);
        _arena.Player.Transform.Position += new Vector3(0, 0, 9);
        // Moved in mid charge to a place with no floor, where Navigation.Nearest finds nothing; it
        // must be dead within 0.1 s.
        if (overHole)
            charger.Transform.Position = new(0, 0, 500);
        Run(0.1f);
        Assert.Equal(overHole, charger.Dead);
        RunUntil(() => !charger.Attacking, 3);
        Assert.Equal(100, _arena.Player.Life);
        Assert.Equal(overHole, !Navigation.Nearest(charger.Transform.Position, 5, out _));
        if (!overHole)
            return;
        Run(15.1f);
        Assert.Same(charger, Add("ChargingEnemy", 16));
        Assert.True(charger._meshRenderer.Enabled);
    }

    /// <summary>Its fire is narrow, and it turns slowly in it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_head_burns_who_stays_in_its_way(bool stepsAside)
    {
        GameData.DamageReceivedMultiplier = 1;
        var head = (HeadEnemy)Add("HeadEnemy", 10);
        RunUntil(() => head.Attacking);
        Run(0.7f);
        Assert.Equal(100, _arena.Player.Life);
        if (stepsAside)
            _arena.Player.Transform.Position += new Vector3(0, 0, 11);
        Run(1.6f);
        // Three burns fall in the 2.3 s since the attack began, so a damage of 10 would leave 70;
        // after stepping aside none may land.
        Assert.Equal(100 - (stepsAside ? 0 : 3 * head._attackDamage), _arena.Player.Life);
        RunUntil(() => !head.Attacking, 2);
        Run(2.9f);
        Assert.False(head.Attacking);
    }

    [Fact]
    public void Six_arms_throw_three_rings_each_in_the_gaps_of_the_one_before()
    {
        var six = Add("SixArmedZombie", 20);
        List<EnemySpit> seen = [];
        List<int> rings = [];
        for (int i = 0; i < 110; i++)
        {
            Run(1 / 60f);
            var fresh = Scenes.All<EnemySpit>().Where(spit => !seen.Contains(spit)).ToList();
            seen.AddRange(fresh);
            // A ring is known by its smallest angle. Adding 0.1 before wrapping keeps a yaw of
            // -0.05 near 0 instead of 359.95, and rounding removes the extra: 12.1 becomes 12.
            if (fresh.Count > 0)
                rings.Add((int)MathF.Round(fresh.Min(spit => Misc.PositiveAngle(spit.Transform.Yaw + 0.1f))));
        }
        Assert.Equal([0, 12, 0], rings);
    }

    /// <summary>From its feet it is seen 0.5 s before; then it reaches as far as it is long, and no farther aside.</summary>
    [Theory]
    [InlineData(14, 0)]
    [InlineData(14, 7)]
    [InlineData(5, 0)]
    [InlineData(5, 8)]
    public void The_tall_one_lashes_who_is_far_and_bites_who_is_near(float distance, float aside)
    {
        GameData.DamageReceivedMultiplier = 1;
        var biped = (BipedMonster)Add("BipedMonster", distance);
        RunUntil(() => biped.Attacking);
        Run(0.42f);
        Assert.Equal(100, _arena.Player.Life);
        _arena.Player.Transform.Position += new Vector3(0, 0, aside);
        RunUntil(() => !biped.Attacking, 2);
        // Of the distances used, 14 gets the tongue and 5 the bite. With a damage of 20, standing
        // still leaves 80 and stepping aside 100.
        int damage = distance > 10 ? biped._tongueAttackDamage : biped._biteAttackDamage;
        Assert.Equal(100 - (aside == 0 ? damage : 0), _arena.Player.Life);
    }

    [Fact]
    public void A_plant_drops_the_ceiling_where_the_player_stood_and_on_whoever_is_there()
    {
        GameData.DamageReceivedMultiplier = 1;
        var plant = Add("PlantEnemy", 20);
        var place = plant.Transform.Position;
        RunUntil(() => Scenes.All<PlantFallingObject>().Count > 0);
        // Added before the player moves, so it stands near the spot the ceiling was aimed at. The
        // 50 damage weakens it so that the falling piece kills it.
        var worker = Add("ZombieDrossen", 1);
        worker.Take(new(50, default));
        _arena.Player.Transform.Position += new Vector3(0, 0, 9);
        RunUntil(() => worker.Dead, 1.2f);
        Assert.Equal(100, _arena.Player.Life);
        Assert.Equal(place, plant.Transform.Position);
    }

    [Theory]
    [InlineData("BipedMonster")]
    [InlineData("PlantEnemy")]
    public void Nobody_behind_a_wall_reaches_the_player(string kind)
    {
        GameData.DamageReceivedMultiplier = 0.1f;
        var player = _arena.Player;
        var wall = new SceneObject("Wall") { Layer = Layers.Number("Environment") };
        wall.Transform.Position = player.Transform.Position - new Vector3(6, 0, 0);
        wall.Add<BoxCollider>().Size = new(1, 12, 12);
        _arena.Add(kind, 1, isNear: true, isAwake: false);
        // Set up before it wakes: rooted so it can't walk round the wall, and 12 units off with
        // the wall halfway at 6.
        var enemy = _arena.Enemies[^1];
        (enemy._isRooted, enemy.Transform.Position) = (true, player.Transform.Position - new Vector3(12, 0, 0));
        enemy.Activate();
        Run(5);
        Assert.Equal(100, player.Life);
        // The same enemy then has to hit, which shows that the wall was what stopped it and not a
        // lack of reach.
        wall.Destroy();
        RunUntil(() => player.Life < 100);
    }

    /// <summary>Where plain blows count nothing, theirs still do.</summary>
    [Theory]
    [InlineData("ZombieDrossenSoldier", 4)]
    [InlineData("ShootingDrossenAutomaticRifle", 14)]
    [InlineData("SpiderEnemy", 18)]
    [InlineData("KamikazeDrossen", 8)]
    public void Who_shows_what_is_coming_strikes_hard_on_medium(string kind, float distance)
    {
        GameData.Difficulty = GameData.DifficultyLevel.MEDIUM;
        // At 0 damage that is merely multiplied would vanish, so a loss here proves that on MEDIUM
        // these attacks don't depend on the multiplier alone.
        GameData.DamageReceivedMultiplier = 0;
        Add(kind, distance);
        RunUntil(() => _arena.Player.Life < 100);
    }

    [Fact]
    public void A_plant_lashes_who_is_near_before_all_else()
    {
        GameData.DamageReceivedMultiplier = 1;
        var plant = (PlantEnemy)Add("PlantEnemy", 7);
        // Stops at the first frame with a loss, so just one blow is counted below.
        RunUntil(() => _arena.Player.Life < 100, 2);
        Assert.Equal(100 - plant._meleeAttackDamage, _arena.Player.Life);
        Assert.Empty(Scenes.All<PlantFallingObject>());
    }

    /// <summary>Arms first or body first: without its snakes it is harmless, and they lie where they fell until it lives again.</summary>
    [Fact]
    public void Snakes_bite_until_they_are_shot_off()
    {
        GameData.DamageReceivedMultiplier = 1;
        var composite = (CompositeEnemy)Add("CompositeEnemy", 7);
        RunUntil(() => _arena.Player.Life < 100, 4);
        Run(0.5f);
        var snake = composite._subEnemies[0];
        Assert.InRange(_arena.Player.Life, 100 - 4 * SnakeSubEnemy.DAMAGE_TO_PLAYER, 100 - SnakeSubEnemy.DAMAGE_TO_PLAYER);       // each of them once
        var (lives, bodyLife) = (snake.Life, composite.Life);
        // Each piece gets 80 more than the first snake has left; the excess must not spill over,
        // hence the later comparison of the body's life.
        foreach (var piece in composite._subEnemies)
            piece.Take(new(lives + 80, default));
        int life = _arena.Player.Life;
        var place = snake.Transform.Position;
        _arena.Player.Transform.Position += new Vector3(0, 0, 12);
        Run(4);
        Assert.Equal((life, bodyLife), (_arena.Player.Life, composite.Life));
        Assert.InRange(Vector3.Distance(place, snake.Transform.Position), 0, 4);
        // The body dies after its snakes here. Its next life must bring them back beside it, with
        // the life they had before.
        composite.Take(new(1000, default));
        Run(15.1f);
        Assert.Same(composite, Add("CompositeEnemy", 20));
        Assert.InRange(Vector3.Distance(composite.Transform.Position, snake.Transform.Position), 0, 4);
        Assert.Equal(lives, snake.Life);
    }

    /// <summary>Whatever its attack was about to do.</summary>
    [Theory]
    [InlineData("EyeEnemy")]
    [InlineData("WormEnemy")]
    [InlineData("ChargingEnemy")]
    [InlineData("SpiderEnemy")]
    [InlineData("HeadEnemy")]
    [InlineData("BipedMonster")]
    [InlineData("PlantEnemy")]
    public void Who_is_killed_in_an_attack_dies_like_all(string kind)
    {
        GameData.DamageReceivedMultiplier = 1;
        var enemy = Add(kind, 9);
        RunUntil(() => enemy.Attacking || enemy._animator.State == "butt");
        // Killed shortly after the attack has begun; the blow it had started must not land later,
        // hence the further 1.5 s before life is compared.
        Run(0.2f);
        int life = _arena.Player.Life;
        enemy.Take(new(9999, default));
        Run(1.5f);
        Assert.StartsWith("death", enemy._animator.State);
        Assert.Equal(life, _arena.Player.Life);
    }
}
