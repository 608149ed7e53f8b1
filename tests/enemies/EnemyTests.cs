/*
 * Tests the enemies in a running arena: damage, death and pooling, leaps and holds, waking,
 * finding a way, bosses, body parts and what the dead leave behind. ArenaFixture puts up the room
 * with its volunteer, seeds the random numbers and gathers the dead in _killed; Add places an
 * enemy beside him, awake. A test then sets positions, multipliers or input directly and steps the
 * loop with Run, or with RunUntil, which fails once its time is up. Some tests register small
 * templates of their own, to fix the life, parts or cash they count with.
 */
using System.Reflection;
using Drossen.Content;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class EnemyTests : ArenaFixture
{
    /// <summary>
    /// Adds nothing to its base, so the test of the boss sees what AbstractBoss does by itself.
    /// </summary>
    private sealed class Heart : AbstractBoss;

    /// <summary>All in the content; tests of others leave templates of their own.</summary>
    private static IEnumerable<string> Kinds => typeof(Contents).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.NonPublic))
        .SelectMany(method => method.GetCustomAttributes<TemplateAttribute>())
        .Where(template => template.Path.StartsWith("Objects/Enemies/"))
        .Select(template => template.Path["Objects/Enemies/".Length..]);

    /// <summary>
    /// 10 times 1.05 is 10.5 and costs 11, 34 times 0.95 is 32.3 and costs 33, and nothing stays
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(10, 1.2f, 12)]
    [InlineData(10, 1.05f, 11)]
    [InlineData(34, 0.95f, 33)]
    [InlineData(0, 1.4f, 0)]
    public void Damage_is_scaled_and_rounded_up(int damage, float multiplier, int lost)
    {
        var enemy = Add("ZombieDrossen");
        // Waits for a moment without a critical hit, which would change the expected numbers.
        RunUntil(() => !PlayerStats.Critical);
        GameData.DamageDealtMultiplier = multiplier;
        int life = enemy.Life;
        enemy.Take(new(damage, default));
        Assert.Equal(life - lost, enemy.Life);
    }

    [Fact]
    public void Who_dies_white_from_a_hit_comes_back_in_his_own_colour()
    {
        var worker = Add("ZombieDrossen");
        var skin = worker._meshRenderer.Material;
        worker.Take(new(1, default));
        Run(0.05f);
        // Comes 0.05 s after the first hit, while the white of that one still shows. The white
        // must not be taken for his own colour and kept.
        worker.Take(new(999, default));
        Run(1);
        // Switching him off and on stands for the way through the pool.
        worker.Object.Active = false;
        worker.Object.Active = true;
        Assert.Equal(skin, worker._meshRenderer.Material);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_hit_pushes_anybody_through_a_wall(bool isAwake)
    {
        _arena.Add("ZombieDrossen", 1, isNear: false, isAwake);
        var enemy = _arena.Enemies[0];
        for (int i = 0; i < 20; i++)
        {
            // No damage, so that he lives through twenty pushes, each from one unit behind him and
            // with the same great force.
            enemy.Take(new(0, enemy.Transform.Position - Vector3.UnitZ, 3000, IsForced: true));
            Run(0.1f);
        }
        // Whoever ended up in or behind a wall would have no walkable place within one unit.
        Assert.True(Navigation.Nearest(enemy.Transform.Position, 1, out _));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_worker_leaps_at_whoever_was_spared_and_lands_where_he_stood(bool stepsAside)
    {
        // From 13 units the claws do not reach, so the attack that begins is the leap; the
        // distance checked below confirms it.
        var worker = Add("ZombieDrossen", 13);
        int life = _arena.Player.Life;
        RunUntil(() => worker.Attacking);
        Assert.True(Vector3.Distance(worker.Transform.Position, _arena.Player.Transform.Position) > 7);
        RunUntil(() => !worker.StandsStill);
        // Read at the moment he takes off, because the leap goes to where the volunteer stood then
        // and does not follow him.
        var place = _arena.Player.Transform.Position;
        if (stepsAside)
            _arena.Player.Transform.Position += new Vector3(0, 0, 6);
        Run(0.45f);
        Assert.True(Vector3.Distance(worker.Transform.Position, place) < 4);
        // Six units aside are enough to stay unhurt; whoever stays is struck.
        Assert.Equal(stepsAside, _arena.Player.Life == life);
    }

    [Fact]
    public void Whoever_is_let_go_has_a_moment_before_the_next_one_holds_him()
    {
        // The bites cost nothing, so he lives through both holds.
        GameData.DamageReceivedMultiplier = 0;
        // One on either side, so that the second is ready to seize him as soon as the first lets
        // go.
        Add("ZombieDrossen", 4);
        Add("ZombieDrossen", -4);
        var volunteer = _arena.Player.PlayerMovements;
        RunUntil(() => !volunteer.IsFree);
        var first = volunteer.Holder;
        RunUntil(() => volunteer.IsFree);
        // Asks first and runs afterwards: he has to be free at once and at every tenth of a second
        // for about 1.4 s.
        for (float free = 0; free < 1.4f; free += 0.1f, Run(0.1f))
            Assert.True(volunteer.IsFree);
        RunUntil(() => !volunteer.IsFree);
        Assert.NotEqual(first, volunteer.Holder);
    }

    [Fact]
    public void Who_is_not_seen_takes_only_forced_damage()
    {
        _arena.Add("ZombieDrossen", 1, isNear: false, isAwake: false);
        var enemy = _arena.Enemies[0];
        int life = enemy.Life;
        Run(0.1f);
        enemy.Take(new(10, default));
        // Out of sight even a forced blast does nothing. It takes a direct hit that is forced.
        enemy.TakeBlast(new(100, enemy.Transform.Position, IsForced: true), 5);
        Assert.Equal(life, enemy.Life);
        enemy.Take(new(10, default, IsForced: true));
        Assert.True(enemy.Life < life);
    }

    [Fact]
    public void One_dies_once_and_comes_back_from_the_pool_as_new()
    {
        var enemy = Add("ZombieDrossen");
        int life = enemy.Life;
        (enemy.SpawnedAtStart, enemy.WaveId) = (true, "siege");
        // The first of these kills. The two after it and the blast must not report him dead again.
        for (int i = 0; i < 3; i++)
            enemy.Take(new(1000, default, 500, IsForced: true));
        enemy.TakeBlast(new(1000, default, 500), 50);
        Assert.Equal([enemy.Object], _killed);

        Assert.Equal(ClassMark.Prop, enemy._meshRenderer.Mark);     // nobody's outline stays on a body
        // The body lies for up to 15 s before it returns to the pool, and the next one asked for
        // has to be the same object.
        Run(15.1f);
        Assert.False(enemy.Object.IsActive);
        var again = Add("ZombieDrossen");
        Assert.Same(enemy, again);
        // Everything the first life changed must be undone: the life, the two marks of the wave
        // set above, the collider and the outline.
        Assert.Equal((life, false, "", true, ClassMark.Enemy), (again.Life, again.SpawnedAtStart, again.WaveId, again._boxCollider is { Enabled: true, IsTrigger: true }, again._meshRenderer.Mark));
        var place = again.Transform.Position;
        Run(1);
        // He walks, so nothing of the limp body holds him any longer.
        Assert.NotEqual(place, again.Transform.Position);
        again.Take(new(1000, default));
        Assert.Equal(2, _killed.Count);
    }

    [Fact]
    public void Who_dies_falls_limp_and_comes_to_rest()
    {
        var enemy = Add("ZombieDrossen");
        var place = enemy.Transform.Position;
        enemy.Take(new(1000, _arena.Player.Transform.Position, 500));
        Run(3.5f);
        // After 3.5 s the limbs are switched off as bodies, and none has sunk through the floor or
        // flown farther than 16 units.
        foreach (var limb in enemy._ragdoll!._limbs)
        {
            Assert.False(limb.Body.Object.IsActive);
            Assert.InRange(limb.Body.Transform.Position.Y, -0.5f, 3);
            Assert.InRange(Vector3.Distance(limb.Body.Transform.Position, place), 0, 16);
        }
    }

    /// <summary>The claws come down 0.56 s after the arm goes up.</summary>
    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void A_blow_lands_at_its_climax_unless_its_victim_strikes_first_or_steps_aside(bool strikes, bool stepsAside, bool lands)
    {
        GameData.DamageReceivedMultiplier = 1;
        var enemy = Add("ZombieDrossen", 4);
        RunUntil(() => enemy.Attacking);
        // Still before the climax at 0.56 s, so he is unhurt. Another 0.25 s make 0.6 s, just past
        // it.
        Run(0.35f);
        Assert.Equal(100, _arena.Player.Life);
        // A single point is enough: being struck breaks the blow, not the loss of life.
        if (strikes)
            enemy.Take(new(1, default));
        if (stepsAside)
            _arena.Player.Transform.Position += new Vector3(10, 0, 0);
        Run(0.25f);
        Assert.Equal(lands, _arena.Player.Life < 100);
    }

    /// <summary>Whoever lets it bite is worse off each time, and gets away at once when he wants to, also from a standstill and out of breath.</summary>
    [Theory]
    [InlineData("waits")]
    [InlineData("dashes")]
    [InlineData("strikes")]
    [InlineData("kills")]
    [InlineData("shields")]
    public void Whom_a_worker_has_struck_it_holds_until_he_tears_free(string answer)
    {
        // Weak enough that he outlives a whole hold.
        GameData.DamageReceivedMultiplier = 0.3f;
        List<float> bites = [];
        var enemy = Add("ZombieDrossen", 4);
        var player = _arena.Player.PlayerMovements;
        RunUntil(() => !player.IsFree);
        // Added only once he is held, so that the blow that began it is not counted among the
        // bites.
        EventManager.OnPlayerDamaged.Add(bites.Add);
        // Each answer takes its own way: a key for the dash, the id of the running ability for the
        // shield, damage for the strike and the kill. Who waits does nothing.
        if (answer == "dashes")
            Input.Set(Key.Space, 1);
        else if (answer == "shields")
            GameData.AbilityInProgressId = "Shield";
        else if (answer != "waits")
            enemy.Take(new(answer == "kills" ? 1000 : 1, default));
        Run(0.3f);
        Input.Set(Key.Space, 0);
        GameData.AbilityInProgressId = "";
        Assert.Equal(answer != "waits", player.IsFree);
        if (answer == "dashes")
            Assert.True(Vector3.Distance(enemy.Transform.Position, _arena.Player.Transform.Position) > 8);
        if (answer != "waits")
            return;
        // Even without an answer the hold ends by itself, after at least three bites, the last
        // more than twice as bad as the first.
        RunUntil(() => player.IsFree);
        Assert.True(bites.Count > 2 && bites[^1] > 2 * bites[0]);
    }

    /// <summary>Whoever never reaches his victim, or stops after his first attack, is no enemy. Those who go off have no second one.</summary>
    [Fact]
    public void Every_kind_hurts_who_stands_still_again_and_again()
    {
        int hits = 0;
        // A tenth of the damage, with life restored in each frame below, lets him outlast all
        // kinds in one go.
        GameData.DamageReceivedMultiplier = 0.1f;
        EventManager.OnPlayerDamaged.Add(_ => hits++);
        List<string> harmless = [];
        // Kinds come from the template attributes in the content, so a new enemy is tested here
        // without being listed.
        foreach (string kind in Kinds)
        {
            hits = 0;
            var enemy = Add(kind, 18);
            if (enemy is AbstractSelfDestroyingEnemy)
                hits = 3;
            // Three hits within 1500 frames, which are 25 s.
            for (int i = 0; i < 1500 && hits < 3; i++)
            {
                EventManager.OnPlayerHealthRestore.Dispatch(100, false);
                Run(1 / 60f);
            }
            if (hits < 3)
                harmless.Add($"{enemy.Object.Name}: {hits}");
            // Killed and given a second to fall, so that it does not strike during the turn of the
            // next kind.
            enemy.Take(new(99999, default, IsForced: true));
            Run(1);
        }
        // The failures are gathered with their hits, so one run names every kind that falls short.
        Assert.Empty(harmless);
    }

    [Fact]
    public void A_shield_throws_the_attacker_back()
    {
        GameData.AbilityInProgressId = "Shield";
        var enemy = Add("BladedDrossen", 4);
        float farthest = 0;
        for (int i = 0; i < 120; i++)
        {
            Run(1 / 60f);
            // Keeps the greatest distance, since the attacker comes back after the throw. He began
            // at 4 units, so more than 6 means he was thrown.
            farthest = Math.Max(farthest, Vector3.Distance(enemy.Transform.Position, _arena.Player.Transform.Position));
        }
        GameData.AbilityInProgressId = null;
        Assert.Equal(100, _arena.Player.Life);
        Assert.True(farthest > 6);
    }

    /// <summary>Who is put into something solid, or behind it, never gets out.</summary>
    [Fact]
    public void They_wait_where_one_can_walk_to()
    {
        var room = Scenes.Find("Arena")!;
        Templates.Create("Objects/Misc/LootCrate", room.Child("Misc"))!.Transform.Position = new(-12, 0, 4);
        var place = room.Child("Misc")!.AddAt("Place", new(-8, 0, 4)).Add<EnemiesSpawner>();
        // A radius of 20 takes in the crate 4 units away, so that bad places are among those to
        // choose from.
        place._radius = 20;
        // Built after the crate is in its place, or the navigation would know nothing of it.
        Navigation.Build();
        var enemy = Add("ZombieDrossen").Object;
        // The place is drawn anew each time, so one good one would prove little.
        for (int i = 0; i < 100; i++)
        {
            place.TransferEnemy(enemy);
            Assert.True(Navigation.Nearest(enemy.Transform.Position, 1.5f, out _), $"{enemy.Transform.Position}");
        }
    }

    [Fact]
    public void The_big_one_runs_at_nobody_to_whom_no_way_leads()
    {
        var fence = new SceneObject("Fence") { Layer = Layers.Number("Environment") };
        fence.Transform.Position = _arena.Player.Transform.Position;
        // Four rails, each turned by a quarter and 6 units out. With a length of 14 each reaches 7
        // units to both sides, so they overlap at the corners and leave no gap.
        for (int side = 0; side < 4; side++)
        {
            var rail = fence.AddAt("Rail", default);
            rail.Layer = fence.Layer;
            rail.Transform.LocalAngles = new(0, 90 * side, 0);
            (rail.Add<BoxCollider>().Size, rail.Get<BoxCollider>()!.Center) = (new(14, 2, 1), new(0, 1, 6));
        }
        Navigation.Build();
        var big = Add("ZombieBigDrossen", 18);
        float charged = 0;
        for (int i = 0; i < 400; i++)
        {
            Run(1 / 60f);
            // Adds up the time he spends charging; of nearly 7 s it may be less than half a
            // second.
            charged += big._animator.GetFlag("charging") ? 1 / 60f : 0;
        }
        Assert.True(charged < 0.5f, $"He runs on the spot for {charged} s.");
        fence.Destroy();
        // Lets the destroyed fence leave the scene before the navigation is built again.
        Run(0.1f);
        Navigation.Build();
        // The same enemy comes as soon as there is a way, so it was the fence that kept him and
        // nothing else.
        RunUntil(() => Vector3.Distance(big.Transform.Position, _arena.Player.Transform.Position) < 6);
    }

    /// <summary>Some of them see over it, the others come round it.</summary>
    [Theory]
    [InlineData("HandEnemy")]
    [InlineData("EyeEnemy")]
    [InlineData("ShootingDrossenAutomaticRifle")]
    public void Who_waits_behind_crates_wakes_and_attacks(string kind)
    {
        var place = _arena.Player.Transform.Position;
        // Three crates at -3, 0 and 3 form a row 5 units before the volunteer, and the enemy is
        // put 14 units away behind it.
        for (int i = -1; i < 2; i++)
            Templates.Create("Objects/Misc/LootCrate")!.Transform.Position = place + new Vector3(-5, 0, 3 * i);
        Navigation.Build();
        _arena.Add(kind, 1, isNear: true, isAwake: false);
        var enemy = _arena.Enemies[^1];
        // Otherwise chance could send him off without having noticed anybody.
        enemy._huntForPlayerProbability = 0;
        enemy.Transform.Position = place - new Vector3(14, 0, 0);
        RunUntil(() => enemy.Attacking, 12);
    }

    [Fact]
    public void They_wake_on_sight_and_come_through_the_door_and_round_the_corner()
    {
        _arena.Add("ZombieDrossen", 4, isNear: false, isAwake: false);
        // They must not set out by chance before they are woken below.
        foreach (var hidden in _arena.Enemies)
            hidden._huntForPlayerProbability = 0;
        _arena.Add("ZombieDrossenScientist", 1, isNear: true, isAwake: false);
        var desk = new SceneObject("Desk") { Layer = Layers.Number("Environment") };        // they look over it
        desk.Transform.Position = _arena.Player.Transform.Position + new Vector3(-4, 2, 0);
        // Four units high around a centre at 2, so it stands on the floor, and 40 units long, so
        // that it covers the whole line between them.
        desk.Add<BoxCollider>().Size = new(2, 4, 40);
        Run(5.1f);
        Assert.True(_arena.Enemies[^1].Activated);
        // Woken by hand, because from their place they see nobody. What follows is about the way
        // they take.
        foreach (var hidden in _arena.Enemies)
            hidden.Activate();
        RunUntil(() => _arena.Enemies.TrueForAll(enemy => Vector3.Distance(enemy.Transform.Position, _arena.Player.Transform.Position) < 12), 30);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1000)]
    public void Who_is_hit_is_awake_at_once_and_those_who_wait_with_him_soon_after(int damage)
    {
        _arena.Add("ZombieDrossen", 4, isNear: true, isAwake: false);
        Run(0.1f);
        var (hit, others) = (_arena.Enemies[0], _arena.Enemies[1..]);
        hit.Take(new(damage, _arena.Player.Transform.Position));
        // One point of damage wakes him, 1000 kill him, and the dead do not wake.
        Assert.Equal(damage == 1, hit.Activated);
        Assert.DoesNotContain(others, other => other.Activated);
        Run(1);
        // The others follow within a second, also when the one who was hit is dead and can not
        // come along.
        Assert.All(others, other => Assert.True(other.Activated));
        Assert.Equal(damage == 1, hit.Activated);
    }

    [Fact]
    public void A_shot_wakes_those_who_are_near()
    {
        _arena.Add("ZombieDrossen", 2, isNear: false, isAwake: false);
        var (near, far) = (_arena.Enemies[0], _arena.Enemies[1]);
        // One is put 12 units away, while the other stays where the arena placed him, out of
        // sight.
        near.Transform.Position = _arena.Player.Transform.Position - new Vector3(12, 0, 0);
        _arena.Player.PrimaryWeapon!.PullTrigger();
        Run(1);
        Assert.Equal((true, false), (near.Activated, far.Activated));
    }

    /// <summary>Behind a wall that both must go round. Whoever has nobody to wait for comes at once.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void Who_comes_first_waits_out_of_sight_for_the_others(int count)
    {
        GameData.SaveGameData.level = 1;
        var place = _arena.Player.Transform.Position;
        var wall = new SceneObject("Wall") { Layer = Layers.Number("Environment") };
        wall.Transform.Position = place - new Vector3(10, 0, 0);
        // Twelve units high and 20 long, it hides whoever stands 4 units behind it.
        wall.Add<BoxCollider>().Size = new(1, 12, 20);
        Navigation.Build();
        _arena.Add("ZombieDrossenSoldier", count, isNear: false, isAwake: true);
        var first = _arena.Enemies[0];
        // Only the first is put close to the wall. With three, the others still have a long way,
        // so he has somebody to wait for.
        first.Transform.Position = place - new Vector3(14, 0, 0);
        Run(1.5f);
        Assert.Equal(count > 1, first.Lurks);
        // The waiting has to end: within 15 s all of them are in sight.
        RunUntil(() => _arena.Enemies.TrueForAll(enemy => enemy.IsInSight), 15);
    }

    /// <summary>Else there are seconds between two leaps.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_loads_before_their_eyes_is_leapt_at(bool loads)
    {
        GameData.SaveGameData.level = 1;
        GameData.DamageReceivedMultiplier = 0;
        var worker = Add("ZombieDrossen", 13);
        // Holds off ordinary leaps for a minute, far longer than this test lasts, so that nothing
        // but the loading can bring one.
        _arena.Player._respite.Start(60);
        if (loads)
        {
            // A shot comes first, so that there is something to load.
            _arena.Player.PrimaryWeapon!.PullTrigger();
            _arena.Player.PrimaryWeapon.ReleaseTrigger();
            _arena.Player.PrimaryWeapon.Reload();
        }
        Run(0.4f);
        Assert.Equal(loads, worker.Attacking);
    }

    [Fact]
    public void A_boss_can_not_be_hurt_before_its_fight()
    {
        Templates.Register("Objects/Enemies/TestBoss", o => EnemyBody.Add<Heart>(o, "ZombieBig", 2, 5)._life = 100);
        var boss = Templates.Create<Heart>("Objects/Enemies/TestBoss")!;
        boss.Transform.Position = _arena.Player.Transform.Position - new Vector3(12, 0, 0);
        var other = Add("ZombieDrossen", 20);
        Run(0.2f);
        // The same 60 that cost nothing now count once the fight has begun.
        boss.Take(new(60, default));
        Assert.Equal(100, boss.Life);

        boss.Trigger();
        Run(0.1f);
        // The start of the fight clears the room of common enemies.
        Assert.False(IsAlive(other));
        boss._animator.Trigger("intro");
        RunUntil(() => boss.Activated);
        // Twice 60 are more than the 100 it has. It dies once and is listed under the name of its
        // object.
        boss.Take(new(60, default));
        boss.Take(new(60, default));
        Assert.Equal([boss.Object], _killed);
        Assert.Equal(["TestBoss"], GameData.DefeatedBossesData.bosses);
        // A dead boss can not be called to a second fight. After 20 s its body still lies there,
        // when a common enemy would be back in the pool.
        boss.Trigger();
        Run(20);
        Assert.True(boss.Object.IsActive && !boss.Activated);
    }

    /// <summary>
    /// New game plus adds half to the worth but not to the number of pieces: 40 still falls in 2,
    /// now of 30 each. Fractions are lost: 50 in 3 pieces of 16 makes 48, and 15 becomes 22. Too
    /// small a sum, such as 14, leaves nothing.
    /// </summary>
    [Theory]
    [InlineData(40, false, 2, 40)]
    [InlineData(50, false, 3, 48)]
    [InlineData(14, false, 0, 0)]
    [InlineData(40, true, 2, 60)]
    [InlineData(15, true, 1, 22)]
    public void Cash_falls_in_pieces(int cash, bool ngPlus, int pieces, int worth)
    {
        GameData.SaveGameData.ngPlus = ngPlus;
        Templates.Register("Objects/Enemies/TestRich", o =>
        {
            var rich = EnemyBody.AddChaser<CloseRangeEnemy>(o, "ZombieWorker", 1.6f, 5, 2);
            (rich._dropCashProbability, rich._totalCashValue) = (100, cash);
        });
        int collected = 0;
        EventManager.OnCashCollected.Add(value => collected += value);
        Add("TestRich", 6).Take(new(1000, default));
        Assert.Equal(pieces, Scenes.All<Cash>().Count);
        // Time for the pieces to come to the volunteer, 6 units away.
        Run(3);
        Assert.Equal(worth, collected);
    }

    /// <summary>A misspelt id would count for nothing, and nobody would notice.</summary>
    [Fact]
    public void The_dead_leave_rounds_for_whoever_has_none()
    {
        int rounds = Inventory.Instance.GetAmmo("OldRevolver");
        // He still has rounds, so this one leaves none and the number stays the same.
        Add("ZombieDrossen").Die();
        Run(2);
        Assert.Equal(rounds, Inventory.Instance.GetAmmo("OldRevolver"));

        // These are what the revolver fires. With the last of them gone its ammo is 0, and the
        // next of the dead has to help out.
        Inventory.Instance.DestroyItem("shortBullets");
        Add("ZombieDrossen").Die();
        RunUntil(() => Inventory.Instance.GetAmmo("OldRevolver") > 0);
    }

    [Fact]
    public void Every_death_counts()
    {
        foreach (string kind in Kinds.Except(["CloseRangeEnemy", "ChargingEnemy", "HeadEnemy", "CompositeEnemy"]))
        {
            // Fresh for each kind, so a count of 1 can come from nobody but the one just killed.
            GameData.CompendiumProgressData = new();
            var enemy = Templates.Create<AbstractEnemy>("Objects/Enemies/" + kind)!;
            enemy.Take(new(99999, default, IsForced: true));
            Assert.True(GameData.CompendiumProgressData.items.Exists(item => item.killed == 1), $"{kind} counts as {enemy._compendiumId}.");
        }
    }

    [Fact]
    public void A_leap_holds()
    {
        var hand = Add("HandEnemy", 14);
        // Unhurt, he lasts the 15 s in which the hand leaps again and again.
        GameData.Iddqd = true;
        Vector3 before = default;
        for (int i = 0; i < 900; i++)
        {
            before = hand.Transform.Position;
            Run(1 / 60f);
            // A leap is a movement: more than 2 units in one frame would mean that it was set down
            // elsewhere.
            Assert.InRange(Vector3.Distance(before, hand.Transform.Position), 0, 2);
        }
        GameData.Iddqd = false;
    }

    [Fact]
    public void A_gun_on_a_body_spares_the_body()
    {
        // A life of 1000 and no attack of its own in the way, so that any loss must come from the
        // gun it carries.
        Templates.Register("Objects/Enemies/TestGunner", o =>
        {
            var body = EnemyBody.Add<CloseRangeEnemy>(o, "ZombieBig", 3, 0);
            (body._life, body._attackCenter) = (1000, o);
        });
        var gunner = Add("TestGunner", 14);
        var gun = gunner.Object.AddChild("Gun").Add<TestGun>();
        gun.Object.Layer = gunner.Object.Layer;
        var weapon = Registry<IWeapon>.Attach(gun.Object, "MachineGun")!;
        weapon.Init(gun, ammo: -1, isPlayerPrimaryWeapon: false);
        weapon.PullTrigger();
        Run(1);
        weapon.ReleaseTrigger();
        Assert.Equal(1000, gunner.Life);
        // The volunteer was hit, so the shots did fly and passed through the body without a wound.
        Assert.True(_arena.Player.Life < 100);
    }

    /// <summary>On its back, so that each shot leaves through it.</summary>
    private sealed class TestGun : Component, IShooter
    {
        /// <summary>
        /// The shots leave from the gun itself along the X axis, which is where the volunteer
        /// stands, since Add places enemies on his negative side.
        /// </summary>
        public Transform ShootStartPoint => Transform;
        public float Heading => 90;
        public Vector3 AimingDirection => Vector3.UnitX;
        public AudioSource AudioSource => Object.GetAbove<AudioSource>()!;
    }

    /// <summary>
    /// Does nothing when it dies, so the tests see what the base class does with the piece and its
    /// body.
    /// </summary>
    private sealed class Blade : BodyPart
    {
        protected override void OnDeath(bool deathByMainEnemy) { }
    }

    [Fact]
    public void A_piece_is_shot_off_or_dies_with_its_body_and_grows_again()
    {
        // Two pieces of 50 on a body of 200. Only the right one passes damage on at a share of 2;
        // the left keeps the usual share.
        Templates.Register("Objects/Enemies/TestPieces", o =>
        {
            var body = EnemyBody.AddChaser<CloseRangeEnemy>(o, "ZombieBig", 2, 5, 2);
            (body._life, EnemyBody.AddPart<Blade>(body, "armR", "Tentacle", 50, new(1))._bodyShare) = (200, 2);
            EnemyBody.AddPart<Blade>(body, "armL", "Tentacle", 50, new(1));
        });
        var enemy = Add("TestPieces");
        RunUntil(() => !PlayerStats.Critical);
        var pieces = enemy.Object.AllBelow<Blade>();
        pieces[0].Take(new(30, default));
        // The piece loses 30 and has 20 left, while the body pays double: 200 less 60 is 140.
        Assert.Equal((20, 50, 140), (pieces[0].Life, pieces[1].Life, enemy.Life));
        pieces[0].Take(new(30, default));
        // The piece had only 20 left, yet the body pays for the whole blow again, 140 less 60. The
        // other piece is untouched.
        Assert.Equal((false, true, 80), (pieces[0]._boxCollider.Enabled, pieces[1]._boxCollider.Enabled, enemy.Life));
        // Exactly what is left, so the body dies, and the piece that was still whole goes with it.
        enemy.Take(new(80, default));
        Assert.False(pieces[1]._boxCollider.Enabled);
        Run(15.1f);
        Assert.Same(enemy, Add("TestPieces"));
        // The body comes back from the pool with the lost piece at full life and solid again.
        Assert.Equal((50, true), (pieces[0].Life, pieces[0]._boxCollider.Enabled));
    }

    [Fact]
    public void Who_is_killed_while_aiming_never_fires()
    {
        int shots = 0;
        var shooter = Add("ShootingDrossenAutomaticRifle", 16);
        shooter.Get<IWeapon>()!.OnShoot.Add(() => shots++);
        RunUntil(() => shooter.Attacking);
        // A moment into the aiming, before the first shot.
        Run(0.2f);
        shooter.Take(new(1000, default));
        // Long enough for a shot that was still due to give itself away.
        Run(2);
        Assert.Equal(0, shots);
    }
}
