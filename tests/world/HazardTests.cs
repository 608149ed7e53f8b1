/*
 * Places one hazard at a time in the arena and checks when it strikes, whom it hurts and how much.
 * Put builds the hazard from a template and sets its fields, Hold keeps an enemy in its reach, and
 * Run or RunUntil lets time pass. Most harm is checked as a range, since it builds up over many
 * frames; exact numbers stand where a single blow or none is expected. Times within a test add up,
 * so changing one wait shifts the phase of the rhythm that later lines meet.
 */
using Drossen.Workbench;

namespace Drossen.Tests;

/// <summary>Machines that hurt: both sides, in their rhythm, once for each blow.</summary>
[Collection("one game at a time")]
public class HazardTests : ArenaFixture
{
    private PlayerMain Player => _arena.Player;

    private T Put<T>(string template, Vector3 place, Action<T>? set = null) where T : Component
    {
        // The place and the fields are set while the template is being built, before Create
        // returns. A name without a slash is looked up under Misc: "HydraulicPress" becomes
        // "Objects/Misc/HydraulicPress", while "Level/RandomEarthquake" keeps its own folder.
        Templates.Register("Part", o =>
        {
            var hazard = Templates.Create<T>("Objects/" + (template.Contains('/') ? template : "Misc/" + template), o)!;
            hazard.Transform.Position = place;
            set?.Invoke(hazard);
        });
        return Templates.Create("Part")!.GetBelow<T>()!;
    }

    private void WearArmor(GameData.DifficultyLevel difficulty)
    {
        GameData.Difficulty = difficulty;
        GameData.SaveGameData.armor = 100;
        // Reset comes last, so that the player starts anew with the armor and difficulty just set.
        Player.Reset(Player.Transform.Position);
    }

    private static void Hold(AbstractEnemy enemy, Vector3 place, float seconds)
    {
        // The enemy is put back before each frame; otherwise it would walk out of the hazard and
        // the harm would depend on its way.
        for (; seconds > 0; seconds -= 1 / 60f)
        {
            enemy.Transform.Position = place;
            Run(1 / 60f);
        }
    }

    [Fact]
    public void A_press_lets_pass_who_is_quick_warns_and_strikes_the_others_once()
    {
        var place = Player.Transform.Position + new Vector3(0, 0, 12);
        var press = Put<HydraulicPress>("HydraulicPress", place);
        Assert.True(press.Threatens(place));
        Run(1.6f);
        // After 1.6 seconds the press neither threatens nor warns, and half a second spent under
        // it costs nothing.
        Assert.Equal((false, false), (press.Threatens(place), press._warning.Active));
        Player.Transform.Position = place;
        Run(0.5f);
        Player.Transform.Position = place + new Vector3(0, 0, -5);
        Run(0.4f);
        // 2.5 seconds have passed in all: the warning is on, and the player has stepped out
        // unhurt.
        Assert.Equal((true, 100), (press._warning.Active, Player.Life));
        var enemy = Add("ZombieBigDrossen");
        int life = enemy.Life;
        Hold(enemy, place, 1.5f);
        // The enemy stays for 1.5 seconds and loses exactly 200, so the blow counts once and not
        // in each frame.
        Assert.Equal(life - 200, enemy.Life);
    }

    [Fact]
    public void A_saw_waits_to_be_seen_and_cuts_who_stands_on_its_rail()
    {
        var place = Player.Transform.Position + new Vector3(0, 0, 300);
        // The way is a list of points, three coordinates each: from the saw's place to 24 units
        // along X, in 2 seconds.
        var saw = Put<CircularSawFollowingSpline>("CircularSaw", place, saw => (saw._way, saw._pathDuration) = ([0, 0, 0, 24, 0, 0], 2));
        Run(1);
        // With the player 300 units away the saw has not moved at all.
        Assert.Equal(0, saw._splinePerc);
        // He stands halfway along. At an even speed the saw is there after 1 second, so he is
        // unhurt at 0.6 and dead at 1.3.
        Player.Transform.Position = place + new Vector3(12, 0, 0);
        Run(0.6f);
        Assert.Equal((100, true), (Player.Life, saw.Threatens(Player.Transform.Position)));
        Run(0.7f);
        Assert.Equal(0, Player.Life);
    }

    [Fact]
    public void On_medium_one_cut_of_a_saw_leaves_most_of_the_armor()
    {
        WearArmor(GameData.DifficultyLevel.MEDIUM);
        int before = Player.Life + Player.Armor;
        // A way of a tenth of a unit keeps the saw where the player stands.
        Put<CircularSawFollowingSpline>("CircularSaw", Player.Transform.Position, saw => saw._way = [0, 0, 0, 0, 0, 0.1f]);
        // It stops at the first loss of armor, so that only one cut is measured; life and armor
        // are added because a cut may take from both.
        RunUntil(() => Player.Armor < 100);
        Assert.InRange(before - Player.Life - Player.Armor, 10, 50);
    }

    [Fact]
    public void Nobody_walks_through_a_curtain_of_steam_alive()
    {
        // The easiest difficulty and full armor are the best case for the player, and he still
        // dies within 0.2 seconds.
        WearArmor(GameData.DifficultyLevel.EASY);
        Put<SteamInstaKillArea>("SteamInstaKillArea", Player.Transform.Position);
        Run(0.2f);
        Assert.Equal(0, Player.Life);
    }

    [Fact]
    public void Steam_comes_in_bursts_burns_both_sides_and_ends_with_its_objective()
    {
        var steam = Put<PipesSteam>("PipesSteam", Player.Transform.Position - new Vector3(0, 0, 5), steam => (steam._rests, steam._disableWithObjectiveCompleteId) = (3, "ShutSteam"));
        Run(6);
        Assert.InRange(Player.Life, 20, 90);
        var enemy = Add("ZombieBigDrossen");
        int life = enemy.Life;
        Hold(enemy, steam.Transform.Position + new Vector3(0, 0, 9), 5.7f);
        Assert.InRange(enemy.Life, life - 220, life - 120);
        EventManager.OnObjectiveCompleted.Dispatch("ShutSteam");
        // Life is read again here, so that burns from before the objective do not count. Six
        // seconds are longer than the wait that has just cost the enemy at least 120.
        life = enemy.Life;
        Hold(enemy, steam.Transform.Position + new Vector3(0, 0, 9), 6);
        Assert.Equal(life, enemy.Life);
    }

    [Fact]
    public void A_belt_feeds_whatever_is_on_it_to_the_fire_until_somebody_stops_it()
    {
        var stop = new SceneObject("Switch").Add<BaseSwitch>();
        var cargo = new SceneObject("Cargo");
        // Player and cargo start from the same point on the ground, so their ways can be compared
        // with the same start.
        var start = cargo.Transform.Position = Player.Transform.Position with { Y = 0 };
        Put<FeedBelt>("FeedBelt", start + new Vector3(0, 0, 11.5f), belt => (belt._cargo, belt._switchesListened) = ([cargo], [stop]));
        Run(2);
        Assert.Equal(100, Player.Life);
        Assert.InRange(Player.Transform.Position.Z - start.Z, 3, 8);
        Assert.InRange(cargo.Transform.Position.Z - start.Z, 4, 8);
        var enemy = Add("ZombieBigDrossen");
        int life = enemy.Life;
        // Near its far end the belt burns: an enemy held there for one second loses 60 to 150.
        Hold(enemy, start + new Vector3(0, 0, 21), 1);
        Assert.InRange(enemy.Life, life - 150, life - 60);
        Run(7);
        // About ten seconds after the start the cargo has reached the fire and is gone.
        Assert.False(IsAlive(cargo));

        stop.OnSwitchStateChange.Dispatch();
        Player.Reset(start);
        Run(2);
        // The belt stands still now, so the player stays within half a unit of where he was put.
        Assert.Equal(start.Z, Player.Transform.Position.Z, 0.5f);

        Player.Reset(start + new Vector3(0, 0, 10));
        // Reversing also sets the stopped belt going again: from 10 the player is carried back to
        // between 2 and 7.
        Scenes.All<FeedBelt>()[0].Reverse();
        Run(2);
        Assert.InRange(Player.Transform.Position.Z - start.Z, 2, 7);
    }

    [Fact]
    public void Gas_harms_the_player_and_his_enemies()
    {
        Put<PoloniumGas>("PoloniumGas", Player.Transform.Position);
        Run(8);
        Assert.InRange(Player.Get<PlayerHealth>()!.RadiationLevel, 2, 8);
        var enemy = Add("ZombieBigDrossen");
        int life = enemy.Life;
        Hold(enemy, Player.Transform.Position + new Vector3(0, 0, 5), 4);
        // Over four seconds this is a loss of 30 to 45 a second.
        Assert.InRange(enemy.Life, life - 180, life - 120);
    }

    /// <summary>Seen from where he dies, right and ahead.</summary>
    [Theory]
    [InlineData("blast", 3, 0)]
    [InlineData("blast", -3, 0)]
    [InlineData("blast", 0, 3)]
    [InlineData("saw", 0, -2)]
    [InlineData("press", 1, 0)]
    [InlineData("steam", 0, -5)]
    [InlineData("curtain", 0, -0.9f)]
    [InlineData("belt", 0, 1.5f)]
    public void Who_is_killed_falls_away_from_what_has_killed_him(string what, float right, float ahead)
    {
        // With one point of life the first harm kills, so he has no time to be carried or turned
        // by anything else.
        GameData.SaveGameData.health = 1;
        Player.Reset(Player.Transform.Position);
        Vector3 killer = new(right, 0, ahead), place = Player.Transform.Position + killer;
        // Each hazard stands where it is to kill from, except the belt: its centre lies 12 units
        // further back, because the fire is towards its far end.
        Component _ = what switch
        {
            "saw" => Put<CircularSawFollowingSpline>("CircularSaw", place, saw => saw._way = [0, 0, 0, 0, 0, 0.1f]),
            "press" => Put<HydraulicPress>("HydraulicPress", place),
            "steam" => Put<PipesSteam>("PipesSteam", place),
            "curtain" => Put<SteamInstaKillArea>("SteamInstaKillArea", place),
            "belt" => Put<FeedBelt>("FeedBelt", place - new Vector3(0, 0, 12)),
            _ => Put<Explosion>("Explosion", place, blast => blast.Init(place, blast.Object, 100, 10, contributeToAccuracy: false)),
        };
        RunUntil(() => Player.Life == 0);
        // He must face his killer to fall away from it. A dot product of 0.95 allows about 18
        // degrees to either side, and 1.01 leaves room for rounding.
        Assert.InRange(Vector3.Dot(Player.Transform.Forward, Vector3.Normalize(killer)), 0.95f, 1.01f);
    }

    /// <summary>It takes more than half of a life without armour: whoever tries needs a quiet room.</summary>
    [Fact]
    public void Much_radiation_can_be_survived_and_is_remembered()
    {
        // The storefront is opened before the radiation rises, so that it can note the
        // achievement.
        var shop = PretendedStorefront.Open(0);
        var health = Player.Get<PlayerHealth>()!;
        for (int i = 0; i < 40; i++)
            health.IncreaseRadiationLevel(1);
        Run(81);
        Assert.Equal(0, health.RadiationLevel);
        // The upper bound of 99 matters as well: the radiation must have hurt him.
        Assert.InRange(Player.Life, 1, 99);
        Assert.Contains(SteamAchievementsManager.Ach_Radioactive, shop.Earned);
    }

    /// <summary>On for 1 second, off for 1, on for 2, off for 1…</summary>
    [Fact]
    public void A_laser_keeps_its_hours_until_a_switch_ends_it()
    {
        var power = new SceneObject("Switch").Add<BaseSwitch>();
        var laser = Put<IndustrialLaserCannonRotating>("LaserCannonRotating", Player.Transform.Position + new Vector3(0, 0, 30), laser => (laser._pauseRanges, laser._switchesListened) = ([1, 3], [power]));
        // The tenth of a second moves the samples away from the moments at which the laser
        // switches.
        Run(0.1f);
        string hours = "";
        // A sample is taken every half second, so two signs are one second: on at 0.1 and 0.6, off
        // at 1.1 and 1.6, on from 2.1 to 3.6, and so on.
        for (int i = 0; i < 14; i++, Run(0.5f))
            hours += laser.LaserOn ? '+' : '-';
        Assert.Equal("++--++++--++++", hours);
        power.OnSwitchStateChange.Dispatch();
        Run(4);
        // The yaw is read four seconds after the switch, and two more seconds must not change it:
        // the laser has stopped turning as well as shining.
        float yaw = laser._rotatingObject.Transform.Yaw;
        Run(2);
        Assert.Equal((false, yaw), (laser.LaserOn, laser._rotatingObject.Transform.Yaw));
    }

    [Fact]
    public void The_ground_shakes_within_two_minutes_and_never_at_once()
    {
        Put<RandomEarthquake>("Level/RandomEarthquake", default);
        List<double> shakes = [];
        double start = Time.Now;
        EventManager.OnShakeRequest.Add((_, _) => shakes.Add(Time.Now - start));
        Run(122);
        // Only the first shake is judged; if none came, the index would throw and the test would
        // fail too.
        Assert.InRange(shakes[0], 40, 121);
    }

    [Fact]
    public void A_roof_is_seen_through_and_keeps_off_the_rain_while_the_player_is_below_it()
    {
        List<string> rain = [];
        EventManager.OnNoRainZoneEnter.Add(() => rain.Add("stops"));
        EventManager.OnNoRainZoneExit.Add(() => rain.Add("goes on"));
        var outside = Player.Transform.Position;
        var hut = Put<IndoorExplorable>("HutRoof", outside + new Vector3(0, 0, 30));
        // The material is kept to prove that the very same one is put back afterwards.
        var shingles = hut._roofMeshRenderer.Material;
        // An enemy below the roof must not stop the rain; only the player does.
        Add("ZombieBigDrossen").Transform.Position = hut.Transform.Position;
        Run(0.2f);
        Assert.Empty(rain);
        Player.Transform.Position = hut.Transform.Position;
        Run(0.2f);
        Assert.Same(SharedMaterials.TransparentRoofMaterial, hut._roofMeshRenderer.Material);
        Player.Transform.Position = outside;
        Run(0.2f);
        Assert.Same(shingles, hut._roofMeshRenderer.Material);
        // Each event comes once, though the player spends several frames below the roof.
        Assert.Equal(["stops", "goes on"], rain);
    }
}
