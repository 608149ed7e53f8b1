/*
 * Hands out the shared view through Single.Of and a static field.
 */
namespace Drossen;

public sealed partial class ItemPickUpView : Component
{
    private static ItemPickUpView? _instance;

    public static ItemPickUpView Instance => Single.Of(ref _instance);

    public void Show(string itemId) { }
}
