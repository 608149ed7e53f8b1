/*
 * Gives the combat tests their volunteer, their clock and their hands. Enter must come first: it
 * opens the range, sets Player and seeds the random numbers, so that runs repeat. Time passes only
 * through Play, in frames of a sixtieth of a second, and places are given relative to where the
 * volunteer first stands.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests.Combat;

/// <summary>A volunteer in an empty hall, steered by keys and mouse as a player steers him.</summary>
[Collection("one game at a time")]
public abstract class RangeTest : GameFixture
{
    protected const float FRAME = 1 / 60f;

    protected PlayerMain Player = null!;

    protected RangeTest() => Contents.Register();

    protected void Enter(string weapon, string? ability = null, string? gadget = null)
    {
        Player = FiringRange.Open(weapon, ability, gadget);
        Play(0.1f);
        Rng.Seed(1);        // however much the level's data has drawn
        PointAt(0, 20);
    }

    protected static void Play(float seconds)
    {
        // Rounded to whole frames: 0.1 s gives 6 and 0.97 s gives 58.
        for (int i = (int)MathF.Round(seconds / FRAME); i > 0; i--)
            Loop.Frame(FRAME);
    }

    /// <summary>From where the volunteer stands first.</summary>
    protected static Vector3 At(float right, float ahead) => FiringRange.Stand + new Vector3(right, 0, ahead);

    private protected static Dummy AddDummy(float right, float ahead) => FiringRange.AddDummy(At(right, ahead));

    protected static void PointAt(float right, float ahead) => RangeCommand.PointAt(At(right, ahead));

    protected static void Hold(Key key, float seconds)
    {
        Input.Set(key, 1);
        Play(seconds);
        Input.Set(key, 0);
        // The release needs a frame of its own to be noticed. A Press therefore lasts two frames,
        // one down and one up.
        Play(FRAME);
    }

    protected static void Press(Key key) => Hold(key, FRAME);

    protected static int DamageOf(string weapon) => GameData.GetWeaponData(weapon)!.damageDealt;

    protected static SceneObject AddWall(float ahead, float thickness)
    {
        var wall = new SceneObject("Wall") { Layer = Layers.Number("Environment") };
        // The distance is to the wall's middle, so its faces lie half the thickness nearer and
        // farther. Raised by 4 and 8 high, it stands on the floor.
        wall.Transform.Position = At(0, ahead) + new Vector3(0, 4, 0);
        wall.Add<BoxCollider>().Size = new(30, 8, thickness);
        return wall;
    }
}
