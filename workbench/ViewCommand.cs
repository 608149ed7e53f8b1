/*
 * Plays a scene, or a template if no scene has that name, for some seconds and saves the last
 * state as a picture. It returns 1 if the template can't be created.
 */
namespace Drossen.Workbench;

internal static class ViewCommand
{
    [Command("view", "TEMPLATE|SCENE FILE.png [size=1280x720] [language=EN] [seconds=1]")]
    internal static int Run(Arguments arguments)
    {
        string name = arguments[0], file = arguments[1];
        Studio.Open(arguments.Text("size"));
        Font.Language = arguments.Text("language") ?? "EN";
        GameData.Scanlines.Try(1);
        GameData.UiEffects.Try(1);
        // The workbench's own templates have to be registered before the name is looked up.
        Templates.Register(typeof(ViewCommand).Assembly);
        if (Scenes.Exists(name))
            Scenes.Load(name);
        else if (Templates.Create(name) == null)
            return 1;
        for (float seconds = arguments.Number("seconds", 1); seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
        Studio.Save(file);
        return 0;
    }
}
