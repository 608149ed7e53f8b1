using Drossen.Workbench;

namespace Drossen.Tests.Combat;

public class ExplosionTests : RangeTest
{
    /// <summary>Goes off like a barrel, and notes when.</summary>
    private sealed class Keg : Component, IKillable, IExplosive
    {
        /// <summary>
        /// Stays 0 if the keg never goes off, which gives a negative delay in the test and fails
        /// it.
        /// </summary>
        internal double WentOff;

        public int Life { get; private set; } = 1;
        public float ExplodeDelay { get; set; }

        /// <summary>
        /// Ordinary blows do nothing; only a blast lights a keg.
        /// </summary>
        public void Take(in Blow blow) { }

        public void TakeBlast(in Blow blast, float radius)
        {
            // Compares the life before it is lowered: the first blast finds 1 and lights the keg,
            // later ones find 0 or less. So a keg goes off once, however many blasts reach it
            // while it waits.
            if (Life-- == 1)
                Run(GoOff());
        }

        private IEnumerator<Wait> GoOff()
        {
            // The delay is read when the routine starts, so whoever sets it has to do so before
            // the blast is taken.
            yield return Wait.Seconds(ExplodeDelay);
            WentOff = Time.Now;
            Blast(Transform.Position, 100, 10);
        }
    }

    private static void Blast(Vector3 place, int damage, float radius) =>
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")!.Init(place, new SceneObject("Bomb"), damage, radius, contributeToAccuracy: false);

    private static Keg AddKeg(float right, float ahead)
    {
        var keg = new SceneObject("Keg") { Layer = Layers.Number("Destructible") };
        keg.Transform.Position = At(right, ahead);
        keg.Add<SphereCollider>();
        return keg.Add<Keg>();
    }

    [Fact]
    public void A_blast_fades_with_distance_and_spares_nobody()
    {
        Enter("Crowbar");
        Dummy near = AddDummy(0, 12), half = AddDummy(5, 12), away = AddDummy(-12, 12);
        Blast(At(0, 12), 100, 10);
        // One unit of a radius of 10 leaves nine tenths, and dummies take double: 100 * 0.9 * 2 =
        // 180. Five units aside the distance is about 5.1, which gives some 98. The third, at 12,
        // is out of reach.
        Assert.Equal(180, near.Taken);      // it sits one unit above the floor
        Assert.InRange(half.Taken, 90, 100);
        Assert.Equal(0, away.Hits);
        Blast(Player.Transform.Position, 40, 10);
        // The player isn't hit double: 40 * 0.9 = 36, then multiplied by the difficulty's factor
        // and rounded up.
        Assert.Equal(100 - (int)MathF.Ceiling(36 * GameData.DamageReceivedMultiplier), Player.Life);
    }

    /// <summary>Floors consist of pieces: whoever was pressed against the edge of one flew up, and farther up with each further blast.</summary>
    [Fact]
    public void A_blast_throws_the_volunteer_along_the_ground()
    {
        Enter("Crowbar");
        var floor = new SceneObject("Floor") { Layer = Layers.Number("FloorRoof") };
        for (int i = -10; i <= 10; i++)
        {
            // The pieces are 4 wide and 4 apart, so their edges touch without a gap. Centres 2
            // below and a height of 4 put their tops level with the ground.
            var piece = floor.Add<BoxCollider>();
            (piece.Center, piece.Size) = (At(4 * i, 0) - new Vector3(0, 2, 0), new(4, 4, 12));
        }
        var place = Player.Transform.Position;
        // The player is 14 units away from a blast that reaches 15, so he is thrown from just
        // inside its edge.
        Blast(place - new Vector3(14, 0, 0), 475, 15);
        float highest = 0;
        for (int i = 0; i < 30; i++)
        {
            Play(FRAME);
            // Checked on each frame, because he could fly up and be down again by the end.
            highest = Math.Max(highest, Player.Transform.Position.Y);
        }
        Assert.InRange(highest, 0, 0.1f);
        Assert.InRange(Vector3.Distance(place, Player.Transform.Position), 10, 30);
    }

    [Fact]
    public void Kegs_go_off_one_after_the_other()
    {
        Enter("Crowbar");
        // The first three stand 0, 3 and 5 units from the blast, within its 9. The last is 13
        // away, but only 8 from the third keg, whose own blast reaches 10.
        Keg[] kegs = [AddKeg(0, 15), AddKeg(3, 15), AddKeg(-5, 15), AddKeg(-13, 15)];       // the last one is out of the first blast's reach
        Blast(At(0, 15), 100, 9);
        double start = Time.Now;
        Play(1);
        // Rounded to tenths, as a keg can only go off on a frame.
        var delays = kegs.Select(keg => MathF.Round((float)(keg.WentOff - start), 1)).ToArray();
        Assert.Equal([0.1f, 0.2f, 0.3f], delays[..3]);
        // The third goes off at 0.3 and lights the last, whose own delay is added to that.
        Assert.InRange(delays[3], 0.4f, 0.8f);
    }

    [Fact]
    public void A_mine_arms_itself_and_knows_its_side()
    {
        Enter("Crowbar", gadget: "AntiTankMineGadget");
        Press(Key.F);
        Assert.Equal(8, Player.Gadget!.Amount);
        // Walks away from the mine and back while it arms itself: whoever laid it must stay
        // unhurt. Then he walks off again, and a dummy in the place he left sets it off within a
        // tenth of a second.
        Hold(Key.W, 1.2f);
        Hold(Key.S, 1.2f);
        Assert.Equal(100, Player.Life);
        Hold(Key.W, 1.5f);
        var dummy = AddDummy(0, 0);
        Play(0.1f);
        Assert.True(dummy.Taken > 500);
    }

    [Fact]
    public void A_hand_grenade_takes_a_second_and_its_countdown_goes_with_it()
    {
        Enter("Crowbar", gadget: "HandGrenadeGadget");
        var dummy = AddDummy(0, 16);
        Press(Key.F);
        Play(0.9f);
        Assert.Equal(0, dummy.Hits);
        Play(0.2f);
        Assert.Equal(1, dummy.Hits);
        Press(Key.F);
        // Only the second grenade's countdown may exist, so this also proves that the first one's
        // went with its blast. Completing the level must remove this one before it runs out.
        Assert.Single(Scenes.All<TimerNotification>());
        EventManager.OnLevelComplete.Dispatch();
        Loop.Frame(FRAME);
        Assert.Empty(Scenes.All<TimerNotification>());
    }

    /// <summary>
    /// Just enough of a shooter to launch a rocket: it fires from where it stands, back along Z.
    /// </summary>
    private sealed class RocketMan : Component, IShooter
    {
        public Transform ShootStartPoint => Transform;
        public float Heading => 180;
        public Vector3 AimingDirection => -Vector3.UnitZ;
        public AudioSource AudioSource => Object.Get<AudioSource>()!;
    }

    [Fact]
    public void An_enemys_rocket_on_a_wall_nearby_is_no_worse_than_one_that_hits()
    {
        Enter("Crowbar");
        var wall = new SceneObject("Wall") { Layer = Layers.Number("Environment") };
        // The wall stands 9 to the side, straight in the rocket's path from 12 ahead. The rocket
        // bursts on it, and the player may only be hurt by the blast: he must lose at least 20
        // points and keep at least 20.
        wall.Transform.Position = At(9, 0);
        wall.Add<BoxCollider>().Size = new(2, 20, 2);
        var man = new SceneObject("RocketMan") { Layer = Layers.Number("Enemies") };
        man.Transform.Position = At(9, 12);
        ProjectilesPool.Instance.GetFromPool<Rocket>("Rocket")!.Init(man.Add<RocketMan>());
        Play(2);
        Assert.InRange(Player.Life, 20, 80);
    }
}
