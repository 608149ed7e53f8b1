namespace Drossen;

/// <summary>Small things that come and go often: explosions, debris, blood, cash.</summary>
public sealed class MiscPool : LevelPool
{
    private static MiscPool? _instance;

    public static MiscPool Instance => Single.Of(ref _instance);

    protected override string Folder => "Objects/Misc/";
}
