/*
 * Follows shots and blows from the trigger to whatever they strike: dummies, enemies, walls and
 * covers. A test enters with a weapon, sets targets by their distance from the volunteer, presses
 * keys, lets frames pass and reads the dummy's hits or where things have come to lie. Distances
 * matter, since the barrel reaches well ahead of the volunteer and targets may stand nearer than
 * its end.
 */
using Drossen.Workbench;

namespace Drossen.Tests.Combat;

public class ShotTests : RangeTest
{
    private static int CountFlying(string name) => Scenes.All<FlyingProjectile>().Count(shot => shot.Object.Name == name);

    [Fact]
    public void A_shot_leaves_in_the_frame_of_the_press_and_hits_once()
    {
        Enter("OldRevolver");
        var dummy = AddDummy(0, 14);
        int inClip = Player.PrimaryWeapon!.AmmoInClip;
        Press(Key.MouseRight);
        Input.Set(Key.MouseLeft, 1);
        // A single frame, not a Press: the bullet has to be in the air at once, and a second frame
        // would hide a delay.
        Loop.Frame(FRAME);
        Assert.Equal(1, CountFlying("Bullet"));
        Input.Set(Key.MouseLeft, 0);
        Play(0.3f);
        Assert.Equal((1, DamageOf("OldRevolver")), (dummy.Hits, dummy.Taken));
        Assert.Equal(0, CountFlying("Bullet"));
        Assert.Equal(inClip - 1, Player.PrimaryWeapon.AmmoInClip);
    }

    [Fact]
    public void Hits_that_follow_closely_are_counted_in_one_number()
    {
        Enter("Crowbar");
        GameData.NumbersIndicator.Try(1);
        var enemy = FiringRange.AddEnemy("ZombieBigDrossen", At(0, 14)).Get<AbstractEnemy>()!;
        for (int hit = 0; hit < 3; hit++)
        {
            enemy.Take(new(10, default, IsForced: true));
            // Each hit follows the last by 0.3 s, soon enough to be added: 10, 20, 30. After 0.6 s
            // without a hit the number is gone, and the next hit starts again from 10 on the same
            // object.
            Play(0.3f);
        }
        var number = Scenes.All<DamageNumber>().Single(number => number.IsActive);
        Assert.Equal("30", number._label.Text);
        Play(0.3f);
        Assert.False(number.IsActive);
        enemy.Take(new(10, default, IsForced: true));
        Assert.Equal("10", number._label.Text);
    }

    [Fact]
    public void All_whom_one_stroke_of_the_old_axe_fells_are_a_row()
    {
        var shop = PretendedStorefront.Open(0);
        Enter("OldAxe");
        // Whole-number division sets them in pairs: at -1 and 1 across and 3 ahead, the same at 4,
        // and the fifth at -1 and 5. Each loses 30 first, so that one stroke can finish them.
        for (int i = 0; i < 5; i++)
            FiringRange.AddEnemy("ZombieDrossen", At(i % 2 * 2 - 1, 3 + i / 2)).Get<AbstractEnemy>()!.Take(new(30, default, IsForced: true));
        Press(Key.MouseLeft);
        Play(1);
        Assert.Contains(SteamAchievementsManager.Ach_AxeKillsInARow, shop.Earned);
    }

    /// <summary>By mouse and by stick, however the camera leans and turns.</summary>
    [Theory]
    [InlineData(15, 6, false)]
    [InlineData(-9, 14, false)]
    [InlineData(-3, -6, false)]
    [InlineData(13, -5, false)]
    [InlineData(15, 6, true)]
    [InlineData(-9, 14, true)]
    public void Shots_land_where_the_line_points(float right, float ahead, bool isStick)
    {
        Enter("SniperRifle");
        var dummy = AddDummy(right, ahead);
        // Narrow, so that a shot slightly off to the side misses, and tall, so that height does
        // not decide the outcome.
        dummy.Get<BoxCollider>()!.Size = new(0.5f, 6, 0.5f);
        if (isStick)
        {
            GameData.GlobalCameraRotationY = 15;
            // The stick is read relative to the camera. With the camera turned by 15 degrees, the
            // direction has to be turned back by 15 for the shot to go toward the dummy.
            var way = Vector3.Transform(Vector3.Normalize(new(right, 0, ahead)), Angle.About(Vector3.UnitY, -15));
            Input.SetGamepad(true);
            Input.Set(Key.RightStickX, way.X);
            Input.Set(Key.RightStickY, way.Z);
        }
        else
            Press(Key.MouseRight);
        var key = isStick ? Key.RightTrigger : Key.MouseLeft;
        // Half a second for the view to settle. The view moves with the pointer, so the mouse has
        // to be set on the dummy again in every frame, or the line would drift off him.
        for (int i = 0; i < 30; i++)
        {
            if (!isStick)
                RangeCommand.PointAt(dummy.Transform.Position with { Y = GameData.PROJECTILES_HEIGHT_FROM_GROUND });
            Loop.Frame(FRAME);
        }
        Assert.True(Player.Aiming);
        Hold(key, 0.1f);
        Play(0.3f);
        Assert.Equal(1, dummy.Hits);
    }

    /// <summary>The barrel reaches 2.7 ahead of the volunteer's middle.</summary>
    [Theory]
    [InlineData("OldRevolver", 2f, 0.05f, false)]
    [InlineData("OldRevolver", 9f, 0.05f, false)]
    [InlineData("PumpActionShotgunCal12", 9f, 0.05f, false)]
    [InlineData("RailHuntingRifle", 9f, 2f, true)]
    [InlineData("Flamethrower", 2f, 0.5f, false)]
    public void Walls_stop_shots_however_thin_and_near_they_are(string weapon, float wall, float thickness, bool passes)
    {
        Enter(weapon);
        AddWall(wall, thickness);
        var dummy = AddDummy(0, 14);
        Press(Key.MouseRight);
        Hold(Key.MouseLeft, 0.1f);
        Play(0.5f);
        Assert.Equal(passes, dummy.Hits > 0);
    }

    /// <summary>The second one is the first, which has bounced off the wall and tumbled.</summary>
    [Fact]
    public void A_grenade_stays_before_a_wall_and_the_next_flies_level()
    {
        Enter("GrenadeLauncher");
        GameData.Iddqd = true;
        var wall = AddWall(2.5f, 3);
        Press(Key.MouseRight);
        Press(Key.MouseLeft);
        Play(0.5f);
        // The wall spans 1 to 4 ahead, so anything beyond 1 would have entered it.
        Assert.InRange(Ahead(), -20, 1);
        wall.Destroy();
        Play(1);
        Press(Key.MouseLeft);
        Play(0.5f);
        Assert.InRange(Ahead(), 10, 30);
        Assert.InRange(Scenes.First<Grenade>()!.Transform.Position.Y, 0, 2);
        GameData.Iddqd = false;

        static float Ahead() => Scenes.First<Grenade>()!.Transform.Position.Z - FiringRange.Stand.Z;
    }

    /// <summary>
    /// The cover stands one farther than the number given: at 2 the shot clears it, at 9 it is
    /// stopped.
    /// </summary>
    [Theory]
    [InlineData(1f, 1)]
    [InlineData(8f, 0)]
    public void Whoever_stands_at_a_cover_fires_over_it(float away, int hits)
    {
        Enter("OldRevolver");
        Templates.Create("Objects/Misc/Cover")!.Transform.Position = At(0, 1 + away);
        var dummy = AddDummy(0, 14);
        Press(Key.MouseRight);
        Press(Key.MouseLeft);
        Play(0.3f);
        Assert.Equal(hits, dummy.Hits);
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(1.5f)]
    [InlineData(3f)]
    public void Whoever_stands_close_is_hit(float ahead)
    {
        Enter("OldRevolver");
        var dummy = AddDummy(0, ahead);
        Press(Key.MouseRight);
        Press(Key.MouseLeft);
        Play(0.2f);
        Assert.Equal(1, dummy.Hits);
    }

    /// <summary>A frame at a time the bullet would leap over it.</summary>
    [Fact]
    public void Who_runs_toward_a_shot_is_hit()
    {
        Enter("OldRevolver");
        for (int i = 0; i < 6; i++)
        {
            // He comes 0.5 nearer per frame. Six starting places from 16 to 18.5 vary where he and
            // the bullet meet, so that one lucky meeting does not pass the test.
            var dummy = AddDummy(0, 16 + i * 0.5f);
            Press(Key.MouseRight);
            Input.Set(Key.MouseLeft, 1);
            for (float t = 0; t < 0.3f; t += FRAME)
            {
                dummy.Transform.Position -= new Vector3(0, 0, 30 * FRAME);
                Loop.Frame(FRAME);
                Input.Set(Key.MouseLeft, 0);
            }
            Assert.Equal(1, dummy.Hits);
            dummy.Object.Destroy();
            // Lowers the gun, because the next round begins with the press that raises it.
            Press(Key.MouseRight);
            Play(1);
        }
    }

    [Fact]
    public void A_shotgun_pushes_a_crowd_back()
    {
        Enter("PumpActionShotgunCal12");
        Dummy[] crowd = [AddDummy(-1.4f, 9), AddDummy(1.4f, 9), AddDummy(0, 11)];
        Press(Key.MouseRight);
        Press(Key.MouseLeft);
        Play(1);
        // The bound requires the two who start at 9 to be driven back by more than 0.1.
        foreach (var dummy in crowd)
            Assert.True(dummy.Transform.Position.Z - FiringRange.Stand.Z > 9.1f, $"stands {dummy.Transform.Position.Z - FiringRange.Stand.Z} ahead");
    }

    /// <summary>Whatever a volunteer can carry: its record, its model, its shots and its sounds all have to be there.</summary>
    [Fact]
    public void Every_weapon_hurts_what_it_is_pointed_at()
    {
        List<string> idle = [];
        GameData.Iddqd = true;
        foreach (string id in Registry<AbstractMeleeWeapon>.Names.Concat(Registry<IWeapon>.Names).Where(id => Templates.Exists("Objects/WeaponsCarried/" + id)))
        {
            Enter(id);
            // Blades need him within reach, guns get some distance. Enter opens the range anew for
            // each weapon, so every one has a dummy of its own.
            var dummy = AddDummy(0, Player.MeleeWeapon != null ? 3.5f : 10);
            if (Player.MeleeWeapon == null)
                Press(Key.MouseRight);
            Hold(Key.MouseLeft, 1.1f);      // some have to charge
            Play(1.2f);
            // Collected instead of asserted at once, so that a failure names all the weapons that
            // did nothing.
            if (dummy.Hits == 0)
                idle.Add(id);
        }
        // The flag is static, so it is put back before the assertion can end the test.
        GameData.Iddqd = false;
        Assert.Empty(idle);
    }
}
