using Drossen;
using Drossen.Content;
using Engine;

try
{
    Log.Least = LogLevel.Warning;           // the rest tells what lies where
    ErrorBox.Watch();
    foreach (string word in Edition.Read(args))
        Log.Warn($"Nothing is called {word}.");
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
