namespace Drossen;

/// <summary>Barriers and rings of the abilities.</summary>
public sealed class AbilitiesExtraPool : LevelPool
{
    private static AbilitiesExtraPool? _instance;

    public static AbilitiesExtraPool Instance => Single.Of(ref _instance);

    protected override string Folder => "Objects/Abilities/Extra/";
}
