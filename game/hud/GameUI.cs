/*
 * Hands out the shared instance through Single.Of and a static field.
 */
namespace Drossen;

public sealed partial class GameUI : Component
{
    private static GameUI? _instance;

    public static GameUI Instance => Single.Of(ref _instance);
}
