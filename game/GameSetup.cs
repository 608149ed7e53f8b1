namespace Drossen;

/// What the engine must know of this game before the first scene.
public static class GameSetup
{
    public static void Run()
    {
        // the other editions look for each other's folders by this one word
        DataFolder.Name = Edition.IsPrologue ? "Drossen" : "DrossenFull";
        DefineLayers();
        Bindings.Define(DefaultKeys.ALL);
    }

    /// Some sight masks are made of these numbers themselves: they leave out the layers below 4 only while the game's own lie from 8 up.
    private static void DefineLayers()
    {
        string[] names =
        [
            "Player", "Enemies", "Destructible", "Interactables", "Turrets", "PlayerShield", "FloorRoof", "Environment",
            "CollidingWithFloor", "IgnoreCollisionsWithPlayer", "IgnoreCollisionsWithEnemies", "InGameOverviews",
        ];
        for (int i = 0; i < names.Length; i++)
            Layers.Define(8 + i, names[i]);
        Off("IgnoreCollisionsWithPlayer", "Player");
        Off("IgnoreCollisionsWithPlayer", "Turrets");       // he throws over his cover
        Off("IgnoreCollisionsWithEnemies", "Enemies");
        Off("Enemies", "Enemies");              // they keep apart by walking
        foreach (string other in names)
            if (other is not ("FloorRoof" or "Environment"))
                Off("CollidingWithFloor", other);
        Layers.SetCollide(Layers.Number("CollidingWithFloor"), Layers.IgnoreRaycast, false);

        Navigation.Floors = Layers.Mask("FloorRoof");

        static void Off(string a, string b) => Layers.SetCollide(Layers.Number(a), Layers.Number(b), false);
    }
}
