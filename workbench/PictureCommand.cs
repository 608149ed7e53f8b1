/*
 * Checks that the scene exists, then lets PlayCommand.Play do the whole setup and hands it the
 * wait and the save as the steps to run.
 */
namespace Drossen.Workbench;

internal static class PictureCommand
{
    [Command("picture", "SCENE FILE.png [seconds=2] [seed=1] [size=1280x720] [language=EN]")]
    internal static int Run(Arguments arguments)
    {
        string scene = arguments[0], file = arguments[1];
        if (!Scenes.Exists(scene))
            throw new ArgumentException($"There is no scene {scene}. There are {string.Join(", ", Scenes.Names)}.");
        PlayCommand.Play(arguments, () =>
        {
            Studio.Play(arguments.Number("seconds", 2));
            Studio.Save(file);
        });
        return 0;
    }
}
