/*
 * Lends out enemies by template name, from templates below `Folder`.
 */
namespace Drossen;

public sealed class EnemiesPool : LevelPool
{
    private static EnemiesPool? _instance;

    public static EnemiesPool Instance => Single.Of(ref _instance);

    protected override string Folder => "Objects/Enemies/";
}
