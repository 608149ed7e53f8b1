/*
 * Type queues a line's keys and IsTyping, called with each frame's seconds, sends one at most per
 * call, with PACE between them.
 */
namespace Drossen.Workbench;

/// <summary>Types a line, key after key, and ends it.</summary>
internal sealed class Typist(Hands hands)
{
    private const float PACE = 0.08f;

    private readonly Queue<Key> _keys = new();
    private float _rest;

    internal void Type(string text)
    {
        foreach (char letter in text)
            _keys.Enqueue(letter switch { ' ' => Key.Space, '\n' => Key.Enter, _ => Enum.GetValues<Key>().First(key => ConsoleViewUtils.AcceptedKeyCode(key) && key.Character() == letter) });
        _keys.Enqueue(Key.Enter);
    }

    /// <summary>True until the line is written.</summary>
    internal bool IsTyping(float seconds)
    {
        _rest -= seconds;
        // Still true after the last key until its rest is over, so a caller waits 0.08 s more.
        if (_keys.Count == 0 || _rest > 0)
            return _keys.Count > 0 || _rest > 0;
        _rest = PACE;
        var key = _keys.Dequeue();
        hands.Tap(key, 0);
        Input.Type(new(key));
        return true;
    }
}
