/*
 * Relays DigEnd as an event, on which StrayCat delivers its box.
 */
namespace Drossen;

public sealed class StrayCatAnimatorHelper : Component
{
    public readonly GameEvent OnDigEnd = new();

    private void DigEnd() => OnDigEnd.Dispatch();
}
