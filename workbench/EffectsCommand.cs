/*
 * Loads one scene, then takes its picture twice for each screen effect, first with the effect off
 * and then with it on, and saves the pairs as the rows of a single PNG. Both sides of a pair are
 * cut from the same quarter of the output, so they can be compared dot by dot.
 */
namespace Drossen.Workbench;

/// <summary>The test room without and with each screen effect, side by side: the top left quarter of the picture.</summary>
internal static class EffectsCommand
{
    [Command("effects", "[EFFECT …] OUT.png [size=1280x720] [strength=]")]
    internal static int Run(Arguments arguments)
    {
        Studio.Open(arguments.Text("size"));
        Scenes.Register("TestRoom", TestRoom.Build);
        Scenes.Load("TestRoom");
        Studio.Play(0.2f);
        var all = Camera.Main!.Get<ScreenEffects>()!;
        // The last argument is the file to write, so the names are those before it; with the file
        // alone, reflection finds the properties of type ScreenEffect.
        var names = arguments.Count > 1 ? Enumerable.Range(0, arguments.Count - 1).Select(i => arguments[i])
            : typeof(ScreenEffects).GetProperties().Where(p => p.PropertyType == typeof(ScreenEffect)).Select(p => p.Name);
        var effects = names.Select(name => (ScreenEffect)(typeof(ScreenEffects).GetProperty(name) ?? throw new ArgumentException($"There is no effect {name}.")).GetValue(all)!).ToList();
        var (width, height) = (Drawing.Output.Width, Drawing.Output.Height / 2);
        var sheet = new byte[effects.Count * height * width * 3];
        for (int row = 0; row < effects.Count; row++)
        {
            var effect = effects[row];
            // Kept and put back after the row, so that one effect's settings don't show in the
            // rows below.
            var (was, strength) = (effect.Enabled, effect.Strength);
            effect.Strength = arguments.Number("strength", strength);
            for (int side = 0; side < 2; side++)
            {
                effect.Enabled = side == 1;
                var picture = Studio.Picture();
                // At 1280x720 a row is 360 high, and its right side starts 640 dots in.
                for (int y = 0; y < height; y++)
                    picture.AsSpan(y * width * 3, width / 2 * 3).CopyTo(sheet.AsSpan(((row * height + y) * width + side * (width / 2)) * 3));
            }
            (effect.Enabled, effect.Strength) = (was, strength);
        }
        Png.Save(arguments[arguments.Count - 1], width, effects.Count * height, sheet);
        return 0;
    }
}
