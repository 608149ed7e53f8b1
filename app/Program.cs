/*
 * Starts the game and turns its end into an exit code: arguments first, then content, window mode,
 * first scene and the loop, with exceptions ending in ErrorBox.Tell.
 */
using Drossen;
using Drossen.Content;
using Engine;

try
{
    Log.Least = LogLevel.Warning;           // the rest tells what lies where
    ErrorBox.Watch();
    string[] unknown = Edition.Read(args);
    foreach (string word in unknown)
        Log.Warn($"There is no {word}.");
    // An unknown level= word ends the run with 1; other unknown words only leave a warning.
    if (unknown.Any(word => word.StartsWith("level=")))
        return 1;
    Contents.Register();
    if (!ErrorBox.IsOnlyGame())
        return 0;
    Settings.LoadWindowMode();
    Scenes.Load("SplashScreen");
    Loop.Run("Drossen", Resources.Picture("UI/Icon"));
    return 0;
}
catch (Exception e)
{
    return ErrorBox.Tell(e);
}
