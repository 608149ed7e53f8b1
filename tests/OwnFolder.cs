using System.Runtime.CompilerServices;

namespace Drossen.Tests;

/// <summary>No test reads or writes what belongs to a player of this machine.</summary>
internal static class OwnFolder
{
    private static readonly string _path = Directory.CreateTempSubdirectory("game-tests-").FullName;

    [ModuleInitializer]
    internal static void Start()
    {
        UseNew();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(_path, recursive: true);
    }

    /// <summary>As at the first start on a new machine.</summary>
    internal static void UseNew()
    {
        DataFolder.Use(Path.Combine(_path, Guid.NewGuid().ToString()));
        DataFolder.Patience = 100;
    }
}
