using Drossen.Content;
using Engine;

Contents.Register();
Display.Mode = (WindowMode)Preferences.GetInt("windowMode");
Scenes.Load("SplashScreen");
Loop.Run("Drossen");
