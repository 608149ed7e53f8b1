using System.Text.RegularExpressions;

namespace Drossen;

/// <summary>What the game adds to the player's input: names of keys for hints, and vibration by the player's setting.</summary>
public static partial class Controls
{
    private const string NOT_SET = "key not set";

    /// <param name="motorIndex">0 is the strong one.</param>
    public static void Vibrate(int motorIndex, float motorLevel, float duration)
    {
        if (Input.LastController == Controller.Gamepad && GameData.ControllerVibrationMult != 0)
            Input.Vibrate(motorIndex, GameData.ControllerVibrationMult * motorLevel, duration);
    }

    /// <summary>Lets the mouse click of this frame count as the key of an action.</summary>
    public static void Click(string action)
    {
        foreach (var binding in Bindings.Of(Controller.Keyboard).Concat(Bindings.Of(Controller.Gamepad)))
            if (binding.Action == action && binding.Key != Key.None)
            {
                Input.Swap(Key.MouseLeft, binding.Key);
                return;
            }
    }

    /// <summary>Turns the tilt of a stick into a direction on the ground, as the level's camera shows it.</summary>
    public static Vector3 OnGround(Vector3 tilt) => Vector3.Transform(tilt, Angle.About(Vector3.UnitY, GameData.GlobalCameraRotationY));

    /// <summary>The reverse of `OnGround`.</summary>
    public static Vector3 OnStick(Vector3 way) => Vector3.Transform(way, Angle.About(Vector3.UnitY, -GameData.GlobalCameraRotationY));

    /// <summary>The point of the world under the pointer at this height; none without a camera, or if the pointer is above the horizon.</summary>
    public static Vector3? PointedPlace(float height)
    {
        if (Camera.Main is not { } camera)
            return null;
        var ray = camera.Ray(Input.Mouse);
        float distance = (height - ray.From.Y) / ray.Direction.Y;
        return distance > 0 && float.IsFinite(distance) ? ray.At(distance) : null;
    }

    /// <summary>How far the pointer is from the middle of the picture: -1 to 1, to the right and up.</summary>
    public static Vector3 PointerFromMiddle => new(Input.Mouse.X / (Display.Width / 2) - 1, 0, Input.Mouse.Y / (Display.Height / 2) - 1);

    /// <summary>The first key of an action on what the player uses now.</summary>
    public static string GetKeyLabel(string action)
    {
        foreach (var binding in InUse())
            if (binding.Action == action && binding.Key != Key.None)
                return Input.Label(binding.Key);
        return NOT_SET;
    }

    /// <summary>All keys of all these actions, with "/" between them. The sticks are left out where they only repeat the buttons of a menu.</summary>
    public static string GetKeyLabel(string[] actions)
    {
        List<string> labels = [];
        foreach (var binding in InUse())
            foreach (string action in actions)
                if (binding.Action == action && binding.Key != Key.None && !(binding.Key.IsAxis() && binding.Controller == Controller.Gamepad && action.StartsWith("Navigate")))
                    labels.Add(Input.Label(binding.Key));
        return labels.Count > 0 ? string.Join('/', labels.Distinct()) : NOT_SET;
    }

    public static string NameConfirm(string text) => text.Replace("[CONFIRM]", $"[{GetKeyLabel("Confirm")}]");

    /// <summary>"Open with [Use]" with the player's own key in the brackets, and "[NavigateUp/NavigateDown]" with both. "Move with [LS] and [LS]" names the stick once.</summary>
    public static string NameKeys(string text) => Repeated().Replace(Actions().Replace(text, actions => $"[{GetKeyLabel(actions.Groups[1].Value.Split('/'))}]"), "$1");

    [GeneratedRegex(@"\[(\w+(?:/\w+)*)\]")]
    private static partial Regex Actions();

    [GeneratedRegex(@"(\[[^]]+\]) ?\w+ ?\1")]
    private static partial Regex Repeated();

    /// <summary>Whether hints should name gamepad buttons. Before any input this is so if a gamepad is connected.</summary>
    public static bool IsByGamepad => GameData.IsSteamDeck || Input.LastController == Controller.Gamepad || Input.LastController == Controller.None && Input.HasGamepad;

    private static IEnumerable<Binding> InUse() =>
        IsByGamepad ? Bindings.Of(Controller.Gamepad) : Bindings.Of(Controller.Keyboard).Concat(Bindings.Of(Controller.Mouse));
}
