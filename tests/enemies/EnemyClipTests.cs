/*
 * Plays the clips of the enemies and the volunteer without their classes and notes the events that
 * come out. Each case puts a bare Animator on a new object, names its controller, fires a trigger
 * or sets flags, and steps the loop at 60 frames a second while OnEvent listens. Attacks must
 * raise exactly the listed events, in order, even if hits interrupt them; walks must raise steps
 * at a believable rate. Loop is static, hence the reset before and after each test and the shared
 * collection.
 */
namespace Drossen.Tests.Enemies;

/// <summary>An enemy whose attack never ends stands still for ever: every blow must raise what its class waits for.</summary>
[Collection("one game at a time")]
public class EnemyClipTests : IDisposable
{
    public EnemyClipTests() => Loop.Reset();

    public void Dispose() => Loop.Reset();

    [Theory]
    [InlineData("ZombieDrossen", "attack0", "AttackClimax AttackEnd")]
    [InlineData("ZombieDrossen", "attack1", "AttackClimax AttackEnd")]
    [InlineData("CloseRangeEnemy", "attack", "AttackClimax AttackEnd")]
    [InlineData("BladedDrossen", "attack0", "AttackClimax AttackEnd")]
    [InlineData("BladedDrossen", "attack1", "AttackClimax AttackEnd")]
    [InlineData("BladedDrossen", "attack2", "AttackClimax AttackEnd")]
    [InlineData("ZombieBigDrossen", "meleeAttack", "MeleeAttackClimax MeleeAttackEnd")]
    [InlineData("ZombieBigDrossen", "chargingStop", "ChargingStopComplete")]
    [InlineData("HandEnemy", "attack0", "AttackClimax AttackEnd")]
    [InlineData("MiniSpiderEnemy", "meleeAttack", "MeleeAttackClimax MeleeAttackEnd")]
    [InlineData("ScissorsEnemy", "attack0", "AttackClimax BackBladeScraping AttackEnd")]
    [InlineData("ScissorsEnemy", "attack1", "AttackClimax AttackEnd")]
    [InlineData("SixArmedZombie", "meleeAttack", "MeleeAttackClimax MeleeAttackEnd")]
    [InlineData("SixArmedZombie", "meleeAttackMirrored", "MeleeAttackClimax MeleeAttackEnd")]
    [InlineData("SpiderEnemy", "meleeAttack", "MeleeAttackClimax MeleeAttackEnd")]
    [InlineData("SpiderEnemy", "spit", "Spit")]
    [InlineData("ChargingEnemy", "butt", "AttackClimax")]
    [InlineData("BloatedZombieEnemy", "meleeAttack", "MeleeAttackClimax MeleeAttackEnd")]
    [InlineData("BloatedZombieEnemy", "spit", "Spit")]
    [InlineData("BloatedZombieEnemy", "vomit", "Vomit VomitAttackEnd")]
    [InlineData("PlantEnemy", "meleeAttack", "MeleeAttackClimax MeleeAttackEnd")]
    [InlineData("PlantEnemy", "areaAttack", "AreaAttackClimax AreaAttackEnd")]
    [InlineData("BipedMonster", "tongueAttack", "TongueAttackClimax TongueAttackEnd")]
    [InlineData("BipedMonster", "biteAttack", "BiteAttackClimax BiteAttackEnd")]
    [InlineData("HeadEnemy", "attack", "FireStart Scorch Scorch Scorch PreAttackComplete PostAttackComplete")]
    [InlineData("MaggotEnemy", "attack", "AttackClimax SpikesOut AttackEnd")]
    [InlineData("Zuze", "intro", "Summon BossIntroComplete")]
    [InlineData("Zuze", "meleeAttack0", "AttackClimax AttackEnd")]
    [InlineData("Zuze", "specialAttack", "SpecialAttackComplete")]
    [InlineData("Zuze", "kneel", "Kneel Rise")]
    [InlineData("Heart", "intro", "IntroHeartbeat IntroHeartbeat IntroHeartbeat BossIntroComplete")]
    [InlineData("Heart", "melee", "AttackClimax AttackEnd")]
    [InlineData("Heart", "blast", "BlastClimax BlastComplete")]
    [InlineData("Heart", "minesShot", "MinesShotEnd")]
    [InlineData("Brain", "sawMelee", "SawMeleeStart SawMeleeStop")]
    [InlineData("Brain", "legsMelee", "LegsMeleeAttackClimax LegsMeleeAttackEnd")]
    [InlineData("Brain", "blast", "BlastClimax BlastEnd")]
    [InlineData("StrayCat", "dig", "DigEnd")]
    [InlineData("volunteer", "dash", "DashComplete")]
    [InlineData("volunteer", "melee0", "MeleeClimax MeleeComplete")]
    [InlineData("volunteer", "melee1", "MeleeClimax MeleeComplete")]
    public void A_trigger_brings_its_events(string controller, string trigger, string events)
    {
        // No enemy class is attached, so whatever is heard comes from the controller and its clips
        // alone.
        var animator = new SceneObject(controller).Add<Animator>();
        animator.Controller = controller;
        List<string> heard = [];
        // Set before the trigger, so that an event in the very first frame is not missed.
        animator.OnEvent = name =>
        {
            heard.Add(name);
            // The attack of HeadEnemy goes on until it is told to stop, and no class is here to do
            // so. Without this answer PostAttackComplete would not follow.
            if (name == "PreAttackComplete")
                animator.Trigger("stopAttack");
        };
        animator.Trigger(trigger);
        // Five seconds, in which each listed event has to come. A missing one makes the list
        // shorter, a repeated one longer.
        for (int i = 0; i < 300; i++)
        {
            // A hit in frames 0, 20, 40 and so on, three a second. Flinching must not cut a blow
            // off before its end event, or the enemy would wait for it for ever.
            if (i % 20 == 0)
                animator.Trigger("hit");
            Loop.Frame(1 / 60f);
        }
        // Joined into one string, so that order and number count as well: HeadEnemy has to scorch
        // three times, no more and no less.
        Assert.Equal(events, string.Join(" ", heard));
    }

    [Theory]
    [InlineData("ZombieDrossen", "runner")]
    [InlineData("ShootingEnemyWithWeapon", "alternateWalking")]
    [InlineData("ScissorsEnemy", "limped")]
    [InlineData("BladedDrossen", "")]
    public void Whoever_walks_makes_steps(string controller, string flag)
    {
        var animator = new SceneObject(controller).Add<Animator>();
        animator.Controller = controller;
        animator.Set("activated", true);
        animator.Set("speed", 1f);
        animator.Set("speedRandomness", 1f);
        // Chooses the gait this row is about.
        animator.Set(flag, true);
        int steps = 0;
        animator.OnEvent = name => steps += name == "Step" ? 1 : 0;
        for (int i = 0; i < 180; i++)
        {
            // Really moves the object, by 0.15 a frame or 9 units a second, so that its motion
            // agrees with the speed it was told.
            animator.Transform.Position += new Vector3(0, 0, 0.15f);
            Loop.Frame(1 / 60f);
        }
        // Wide limits for three seconds: at least one step a second, and fewer than seven.
        Assert.InRange(steps, 3, 20);
    }
}
