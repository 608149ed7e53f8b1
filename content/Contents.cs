/*
 * Runs the registrations one after another; the program calls it before it loads the first scene,
 * so templates, materials and weapons are known by then.
 */
namespace Drossen.Content;

/// <summary>Everything there is to see, hear and play.</summary>
public static class Contents
{
    public static void Register()
    {
        GameSetup.Run();
        Templates.Register(typeof(Contents).Assembly);
        Materials.Register();
        SharedMaterials.PrepareMaterials();
        Weapons.Register();
        Levels.Register();
        Closings.Register();
        Doors.Register();
        Containers.Register();
        Rooms.Register();
        Tapes.Register();
        CarriedThings.Register();
    }
}
