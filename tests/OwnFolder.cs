using System.Runtime.CompilerServices;

namespace Drossen.Tests;

/// No test reads or writes what belongs to a player of this machine.
internal static class OwnFolder
{
    private static readonly string _path = Directory.CreateTempSubdirectory("game-tests-").FullName;

    [ModuleInitializer]
    internal static void Start()
    {
        UseNew();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(_path, recursive: true);
    }

    /// As at the first start on a new machine.
    internal static void UseNew()
    {
        DataFolder.Use(Path.Combine(_path, Guid.NewGuid().ToString()));
        DataFolder.Patience = 100;
    }
}
