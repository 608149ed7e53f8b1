/*
 * Lets a stray cat live beside the player and checks how it follows, is stroked, hisses and digs.
 * The constructor runs anew for every test: it opens the yard, places the player, creates the cat
 * and starts the level, then gives it a second to settle. Whether it can be used is read from its
 * layer, "Interactables" or "Default".
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class CatTests : GameFixture
{
    private readonly PlayerMain _player;
    private readonly StrayCat _cat;

    public CatTests()
    {
        Contents.Register();
        _player = ThingsYard.Open();
        _player.Transform.Position = new(0, 0, -12);
        _cat = Templates.Create<StrayCat>("Objects/Misc/StrayCat")!;
        EventManager.OnLevelStart.Dispatch();
        Run(1);
    }

    private static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    private float Distance => Vector3.Distance(_cat.Transform.Position, _player.Transform.Position);

    [Fact]
    public void It_comes_along_also_when_it_was_left_behind()
    {
        Assert.InRange(Distance, 0, 6);
        _player.Transform.Position += new Vector3(30, 0, 0);
        Run(1);
        // It must have set out by now, but neither be there already nor have been put there.
        Assert.InRange(Distance, 6, 28);
        Run(4);
        Assert.InRange(Distance, 0, 7);
    }

    [Fact]
    public void It_is_stroked_once_in_a_while_and_gives_thanks()
    {
        List<int> thanks = [];
        EventManager.OnArmorUse.Add(thanks.Add);
        // At full health the thanks come as one point of armor.
        GameData.SaveGameData.health = 100;
        Input.Set(Key.E, 1);
        Run(0.1f);
        Input.Set(Key.E, 0);
        Run(2);
        Assert.Equal([1], thanks);
        Assert.Equal("Default", Layers.Name(_cat.Object.Layer));
        Run(15);
        Assert.Equal("Interactables", Layers.Name(_cat.Object.Layer));
    }

    [Fact]
    public void What_else_can_be_used_comes_first()
    {
        // Within reach of a crate the cat must give up its own layer, or both would answer the
        // same key.
        _player.Transform.Position = Scenes.First<Crate>()!.Transform.Position + new Vector3(0, 0, -4);
        Run(6);
        Assert.Equal("Default", Layers.Name(_cat.Object.Layer));
    }

    [Fact]
    public void It_hisses_at_whoever_is_awake_and_wants_no_hand_then()
    {
        var enemy = EnemiesPool.Instance.GetFromPool<AbstractEnemy>("ZombieDrossen")!;
        enemy.Transform.Position = _player.Transform.Position + new Vector3(0, 0, -15);
        Run(0.6f);
        Assert.Equal(("Default", false), (Layers.Name(_cat.Object.Layer), _cat._animator.GetFlag("hissing")));
        enemy.Activate();
        // Awake but kept in its place, so that the direction the cat has to face stays the same.
        enemy._agent.Stopped = true;
        Run(1);
        Assert.True(_cat._animator.GetFlag("hissing"));
        // 0.9 allows about 25 degrees off; the bit above 1 is for rounding.
        Assert.InRange(Vector3.Dot(_cat.Transform.Forward, Vector3.Normalize(enemy.Transform.Position - _cat.Transform.Position)), 0.9f, 1.01f);
    }

    [Fact]
    public void It_digs_up_something_to_search()
    {
        // Ten minutes and more in coarse steps of 0.1 seconds: about 6200 frames where 60 a second
        // would take 37200.
        for (float seconds = 620; seconds > 0; seconds -= 0.1f)
            Loop.Frame(0.1f);
        // Boxes that belong to another object are left out. This check would also pass without any
        // box, so the next one demands one near the cat.
        Assert.All(Scenes.All<StrayCatItemBox>().Where(box => box.Object.Root == box.Object), box => Assert.Single(box.GetItems()));
        Assert.Contains(Scenes.All<StrayCatItemBox>(), box => box.Object.Root == box.Object && Vector3.Distance(box.Transform.Position, _cat.Transform.Position) < 8);
    }
}
