/*
 * Attaches a virtual joystick through SDL and follows its buttons, axes and rumble to Input and
 * back. Gamepads has to be started before Attach, and a change to the device shows in Input after
 * Frame has taken the events and run one step. Rumble returns by a native callback that leaves the
 * strengths in _motors.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Drossen.Tests.Engine;

/// <summary>A gamepad that the system itself pretends to have, so no window or graphics driver is needed.</summary>
[Collection("one game at a time")]
public sealed unsafe class GamepadTests : IDisposable
{
    private static (ushort Strong, ushort Light) _motors;

    public GamepadTests()
    {
        Loop.Reset();
        Bindings.Define(DefaultKeys.ALL);
        Gamepads.Start();
    }

    public void Dispose()
    {
        Gamepads.Stop();
        Loop.Reset();
    }

    /// <summary>
    /// SDL calls this through a plain function pointer, so it must be static and has no test
    /// instance to write to; hence the static _motors.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Rumble(nint device, ushort strong, ushort light)
    {
        _motors = (strong, light);
        return true;
    }

    private static SDL_JoystickID Attach()
    {
        // Besides clearing the description this enters its size as the version, without which SDL
        // refuses it.
        SDL_INIT_INTERFACE(out SDL_VirtualJoystickDesc description);
        description.type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD;
        description.naxes = (ushort)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_COUNT;
        description.nbuttons = (ushort)SDL_GamepadButton.SDL_GAMEPAD_BUTTON_COUNT;
        description.Rumble = &Rumble;
        return SDL_AttachVirtualJoystick(&description);
    }

    private static void Frame(float seconds = 0.016f)
    {
        Window.TakeEvents();      // a change of the pretended device is an event of the next call
        Window.TakeEvents();
        Gamepads.Frame();
        Loop.Frame(seconds);
    }

    [Fact]
    public void It_can_come_play_shake_and_go_at_any_time()
    {
        var seen = new List<string>();
        Input.Connected.Add(kind => seen.Add($"{kind} came"));
        Input.Disconnected.Add(kind => seen.Add($"{kind} went"));
        var id = Attach();
        Frame();
        Assert.True(Input.HasGamepad);

        var device = SDL_GetJoystickFromID(id);
        SDL_SetJoystickVirtualButton(device, (int)SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH, true);
        SDL_SetJoystickVirtualAxis(device, (int)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY, short.MinValue);
        SDL_SetJoystickVirtualAxis(device, (int)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHT_TRIGGER, short.MaxValue);
        Frame();
        // SDL counts the stick's Y downwards, so the lowest value means fully up, which the game
        // reads as 1.
        Assert.Equal((true, true, 1f), (Input.Pressed("Confirm"), Input.Pressed("Shoot"), Input.Axis("MoveVertical")));
        Assert.Equal(Controller.Gamepad, Input.LastController);

        Input.Vibrate(0, 1, 0.25f);
        Input.Vibrate(1, 0.5f, 0.05f);
        Assert.Equal((ushort.MaxValue, ushort.MaxValue / 2), _motors);
        Frame(0.1f);
        Frame(0.1f);
        // After 0.2 s the light motor's 0.05 s are over and the strong one's 0.25 s are not; the
        // next frames end that too.
        Assert.Equal((ushort.MaxValue, 0), _motors);
        Frame(0.1f);
        Frame();
        Assert.Equal((0, 0), _motors);

        SDL_DetachVirtualJoystick(id);
        Frame();
        // The trigger was still pulled when the device went, and must not stay held.
        Assert.Equal((false, false, 0f), (Input.HasGamepad, Input.Held("Shoot"), Input.Axis("MoveVertical")));
        Assert.Equal(["Gamepad came", "Gamepad went"], seen);
    }
}
