namespace Drossen;

/// <summary>What the engine must know of this game before the first scene.</summary>
public static class GameSetup
{
    public static void Run()
    {
        // the other editions look for each other's folders by this one word
        DataFolder.Name = Edition.IsPrologue ? "Drossen" : "DrossenFull";
        DefineLayers();
        Bindings.Define(DefaultKeys.ALL);
    }

    /// <summary>The game's own layers take the numbers from 8 up: the engine keeps those below for itself.</summary>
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
