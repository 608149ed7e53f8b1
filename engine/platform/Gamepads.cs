/*
 * Opens gamepads as SDL reports them, feeds their buttons and sticks into Input as keys, and runs
 * two rumble motors. Start comes first; then Take handles each event and keeps the table of open
 * pads, which Drive, Label and Stop walk. Vibrate notes a level and an end time per motor, Frame
 * silences those that have run out, and both send the result to every pad through Drive.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>All connected gamepads together are the player's one.</summary>
internal static unsafe class Gamepads
{
    private static readonly Dictionary<SDL_JoystickID, nint> _pads = [];
    /// <summary>
    /// Index 0 is SDL's low-frequency motor, 1 the high-frequency one; Drive passes them in that
    /// order.
    /// </summary>
    private static readonly float[] _levels = new float[2];
    private static readonly double[] _ends = new double[2];

    internal static void Start()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD))
            Log.Warn($"Gamepads can't be used here: {SDL_GetError()}");
    }

    internal static void Stop()
    {
        foreach (nint pad in _pads.Values)
            SDL_CloseGamepad((SDL_Gamepad*)pad);
        _pads.Clear();
    }

    internal static void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED:
                // SDL sends button and axis events only for a pad that has been opened.
                if (SDL_OpenGamepad(e.gdevice.which) is var pad && pad != null)
                    _pads[e.gdevice.which] = (nint)pad;
                Input.SetGamepad(_pads.Count > 0);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED:
                if (_pads.Remove(e.gdevice.which, out nint gone))
                    SDL_CloseGamepad((SDL_Gamepad*)gone);
                Input.SetGamepad(_pads.Count > 0);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP:
                // The key is found by its distance from Key.South, so Key must keep SDL's button
                // order. Buttons past the right of the cross are dropped, as they would land on
                // other keys.
                if (e.gbutton.Button is >= 0 and <= SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_RIGHT)
                    Input.Set(Key.South + (int)e.gbutton.Button, e.gbutton.down ? 1 : 0);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION:
                bool isVertical = e.gaxis.Axis is SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY or SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTY;
                // The raw range is -32768 to 32767, so the lowest value would come out just below
                // -1.
                float value = Math.Max(-1, e.gaxis.value / 32767f);
                // SDL counts downwards as positive; here up is positive.
                Input.Set(Key.LeftStickX + (int)e.gaxis.Axis, isVertical ? -value : value);
                break;
        }
    }

    /// <summary>
    /// A new call replaces what is left of this motor's earlier one, even if that was stronger or
    /// longer; the other motor keeps its own.
    /// </summary>
    internal static void Vibrate(int motor, float level, float seconds)
    {
        if (motor is < 0 or > 1)
            return;
        (_levels[motor], _ends[motor]) = (Math.Clamp(level, 0, 1), Time.RealNow + seconds);
        Drive();
    }

    /// <summary>The devices know one common end for both motors.</summary>
    internal static void Frame()
    {
        bool changed = false;
        for (int motor = 0; motor < 2; motor++)
            if (_levels[motor] > 0 && Time.RealNow >= _ends[motor])
            {
                _levels[motor] = 0;
                changed = true;
            }
        if (changed)
            Drive();
    }

    /// <summary>
    /// The time sent reaches to the later end, plus 100 ms so that Frame can act first. With ends
    /// 0.2 and 0.5 seconds away it is 600 ms, and Frame silences the first motor after 0.2 by
    /// sending again.
    /// </summary>
    private static void Drive()
    {
        // They stop by themselves, should the game be held up.
        uint left = (uint)(Math.Max(0, Math.Max(_ends[0], _ends[1]) - Time.RealNow) * 1000) + 100;
        foreach (nint pad in _pads.Values)
            SDL_RumbleGamepad((SDL_Gamepad*)pad, (ushort)(_levels[0] * ushort.MaxValue), (ushort)(_levels[1] * ushort.MaxValue), left);
    }

    /// <summary>What is printed on the four buttons under the right thumb.</summary>
    internal static string? Label(Key button)
    {
        // Only the first pad listed is asked. With no pad or an unknown label the result is null,
        // and KeyLabels uses its own letter.
        foreach (nint pad in _pads.Values)
            return SDL_GetGamepadButtonLabel((SDL_Gamepad*)pad, (SDL_GamepadButton)(button - Key.South)) switch
            {
                SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_A => "A",
                SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_B => "B",
                SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_X => "X",
                SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_Y => "Y",
                SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_CROSS => "Cross",
                SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_CIRCLE => "Circle",
                SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_SQUARE => "Square",
                SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_TRIANGLE => "Triangle",
                _ => null,
            };
        return null;
    }
}
