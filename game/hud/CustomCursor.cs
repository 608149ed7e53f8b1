namespace Drossen;

public sealed partial class CustomCursor : Component
{
    private static CustomCursor? _instance;

    public static CustomCursor Instance => Single.Of(ref _instance);
}
