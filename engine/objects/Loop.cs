using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The main loop. It runs the same way in a window, offscreen and headless.</summary>
public static class Loop
{
    /// <summary>Frames a second where the screen sets the pace, in case it does not.</summary>
    private const int FASTEST = 300;
    /// <summary>Milliseconds between frames that nobody sees: enough for the music to go on.</summary>
    private const int HIDDEN_PAUSE = 95;
    private static readonly Stopwatch _clock = new();
    private static float _owed;

    internal static bool IsInStep { get; private set; }
    /// <summary>How far the drawn moment lies between the last two physics steps.</summary>
    internal static float StepPart => Math.Clamp(_owed / Time.RealStep, 0, 1);
    public static bool IsQuitting { get; private set; }

    public static void Quit() => IsQuitting = true;

    /// <summary>Until the game quits or the player closes the window. Throws a `GraphicsException` where nothing can be drawn.</summary>
    public static void Run(string title, Picture? icon = null)
    {
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitCleanly);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitCleanly);
        try
        {
            if (IsQuitting)
                return;
            Window.Open(title, icon);
            Audio.Open();
            _clock.Restart();
            while (!IsQuitting)
                RunFrame();
        }
        finally
        {
            Close();        // the screen gets its own resolution back whatever happens
        }
    }

    private static void RunFrame()
    {
        Window.Poll();
        float seconds = (float)_clock.Elapsed.TotalSeconds;
        _clock.Restart();
        Drawing.IsPaused = Window.IsHidden;
        Frame(seconds);
        if (Drawing.IsPaused)
        {
            Thread.Sleep(HIDDEN_PAUSE);
            return;
        }
        Window.Show();
        Pace.Wait(Display.IsSynchronous ? FASTEST : Display.FrameRate);
    }

    private static void Close()
    {
        Audio.Close();
        Window.Close();
    }

    private static void QuitCleanly(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Quit();
    }

    public static void Frame(float realSeconds)
    {
        Time.Advance(realSeconds);
        Input.Frame();
        HookLists.Merge();
        HookLists.Start.CallOnce();
        StepPhysics();
        HookLists.Frame.Call();
        Routines.Resume(Routine.Phase.Frame);
        Animator.MoveAll();
        HookLists.LateFrame.Call();
        Particles.Frame();
        Audio.Frame();
        Visibility.Update();
        Drawing.Frame();
        Routines.Resume(Routine.Phase.EndOfFrame);
        Destruction.Carry();
        Routines.Sweep();
        if (Scenes.Change())
        {
            MeshStore.BeginScene();
            _clock.Restart();       // loading must not count as game time
        }
        Preferences.Save();
    }

    /// <summary>50 steps a real second at any time scale above 0; none at 0.</summary>
    private static void StepPhysics()
    {
        if (Time.Scale <= 0)
            return;
        _owed += Time.RealDelta;
        while (_owed >= Time.RealStep - 1e-6f && Time.Scale > 0)
        {
            _owed = Math.Max(0, _owed - Time.RealStep);
            IsInStep = true;
            Transform.BeginStep();
            HookLists.Physics.Call();
            Crowd.Step();
            Simulation.Step();
            Touches.Deliver();
            Routines.Resume(Routine.Phase.Physics);
            IsInStep = false;
        }
    }

    /// <summary>A fresh engine: no objects, time 0. Templates, scenes and layers stay.</summary>
    public static void Reset()
    {
        Scenes.Reset();
        Routines.Reset();
        HookLists.Reset();
        Destruction.Reset();
        Navigation.Reset();
        Simulation.Reset();
        Time.Reset();
        Heartbeat.Reset();
        Log.Reset();
        Particles.Reset();
        Audio.Reset();
        Input.Reset();
        _owed = 0;
        IsQuitting = false;
    }
}
