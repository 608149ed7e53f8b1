using Drossen;
using Drossen.Content;
using Engine;

try
{
    Log.Least = LogLevel.Warning;           // the rest tells what lies where
    Trouble.Watch();
    Contents.Register();
    Settings.LoadWindowMode();
    Scenes.Load("SplashScreen");
    Loop.Run("Drossen", Resources.Picture("UI/Icon"));
    return 0;
}
catch (Exception e)
{
    return Trouble.Tell(e);
}
