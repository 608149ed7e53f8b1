using Drossen;
using Drossen.Content;
using Engine;

try
{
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
