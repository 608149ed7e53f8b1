/*
 * Puts the life cycle of components under random stress. Meddle makes or changes objects, which
 * sets off the hooks of Being; each hook checks its place in the order and may call Meddle again
 * through Stir. Breaches are gathered in _wrong instead of being thrown inside a hook, and the
 * test looks at them after each seed. Objects, chance and depth are static because all Beings
 * share them.
 */
namespace Drossen.Tests.Engine;

/// <summary>Hooks that make, move, hide, show and destroy whatever they please: the order of each component's life must hold all the same.</summary>
[Collection("one game at a time")]
public class LifeTests : IDisposable
{
    private const int DEEPEST = 4;
    private static readonly List<SceneObject> _objects = [];
    private static readonly List<string> _wrong = [];
    private static Random _chance = new();
    private static int _depth;

    public void Dispose() => Loop.Reset();

    private sealed class Being : Component
    {
        private string _state = "new";
        private bool _hasStarted;
        private long _since;

        /// <summary>
        /// Allowed steps are new to off, off to on, on to off, and off to gone. The state is set
        /// before Stir, since the hooks that Stir sets off may come back to this same component.
        /// </summary>
        private void Become(string state, params string[] from)
        {
            if (!from.Contains(_state))
                _wrong.Add($"{_state} became {state}");
            _state = state;
            Stir();
        }

        /// <summary>
        /// OnStart must find _hasStarted false and the other hooks true. The flag is never taken
        /// back, so a second start after switching off and on counts as wrong.
        /// </summary>
        private void Live(bool started = true)
        {
            if (_state != "on" || _hasStarted != started || !IsActive)
                _wrong.Add($"a hook of the living while {_state}, started: {_hasStarted}");
            _hasStarted = true;
            Stir();
        }

        protected override void OnCreate() => Become("off", "new");
        protected override void OnDisable() => Become("off", "on");
        protected override void OnDestroy() => Become("gone", "off");
        protected override void OnStart() => Live(started: false);
        protected override void OnPhysics() => Live();
        protected override void OnLateFrame() => Live();

        protected override void OnEnable()
        {
            // Noted before Become, whose Stir can already lead to further hooks.
            _since = Time.Frame;
            Become("on", "off");
        }

        protected override void OnFrame()
        {
            if (_since == Time.Frame)
                _wrong.Add("a frame hook in the frame of its activation");
            Live();
        }
    }

    private static void Stir()
    {
        // One hook in four meddles, and only down to four levels, which keeps hooks that set off
        // hooks from running on without end.
        if (_depth >= DEEPEST || _chance.Next(4) > 0)
            return;
        _depth++;
        Meddle();
        _depth--;
    }

    private static void Meddle()
    {
        _objects.RemoveAll(o => o.IsDestroyed);
        // Below 5 objects one is always made, so Any has something to pick from; from 100 on none
        // is.
        if (_objects.Count < 5 || _objects.Count < 100 && _chance.Next(4) == 0)
        {
            var made = _objects.Count > 0 && _chance.Next(2) == 0 ? Any().AddChild("child") : new SceneObject("root");
            // Listed before its components are added, so that their hooks can already pick it.
            _objects.Add(made);
            for (int i = _chance.Next(3); i >= 0; i--)
                made.Add<Being>();
            return;
        }
        var (one, other) = (Any(), Any());
        // Switching on has two chances in seven against one for switching off, so enough stays
        // awake. A case whose condition fails does nothing.
        switch (_chance.Next(7))
        {
            case 0: one.Active = false; break;
            case 1 or 2: one.Active = true; break;
            case 3 when one.Get<Being>() is { } being: being.Enabled = !being.Enabled; break;
            case 4 when _chance.Next(3) == 0: one.Destroy(); break;
            case 5 when _chance.Next(3) == 0: one.Get<Being>()?.Destroy(); break;
            // Within one tree the object is cut loose to become a root; otherwise it goes under
            // the other. An object is thus never put under its own descendant.
            case 6 when one != other.Root: one.SetParent(one.Root == other.Root ? null : other); break;
        }

        static SceneObject Any() => _objects[_chance.Next(_objects.Count)];
    }

    [Fact]
    public void A_life_keeps_its_order_whatever_the_hooks_do()
    {
        for (int seed = 0; seed < 300; seed++)
        {
            Loop.Reset();
            _objects.Clear();
            // The same seed gives the same run, so a failure can be repeated. Seeding comes after
            // Reset, so no draw made during it can shift the sequence.
            _chance = new(seed);
            for (int frame = 0; frame < 100; frame++)
            {
                Meddle();
                Loop.Frame(0.016f);
            }
            Assert.Empty(_wrong);
            foreach (var being in _objects.Where(o => !o.IsDestroyed).SelectMany(o => o.Components))
                Assert.Equal(being.Enabled && being.Object.IsActive, being.IsActive);
        }
    }
}
