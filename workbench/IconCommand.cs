namespace Drossen.Workbench;

/// <summary>The program's icon, in the sizes that desktops ask for. Every dot of the picture becomes a whole number of them.</summary>
internal static class IconCommand
{
    private static readonly int[] _sizes = [16, 32, 64, 128, 256];

    [Command("icon", "FILE.ico [picture=UI/Icon]")]
    internal static int Run(Arguments arguments)
    {
        string name = arguments.Text("picture") ?? "UI/Icon";
        var picture = Resources.Picture(name) ?? throw new ArgumentException($"There is no picture {name}.");
        byte[][] images = [.. _sizes.Select(size => Png.Encode(size, size, Scale(picture, size)))];
        using var file = new BinaryWriter(File.Create(arguments[0]));
        file.Write([0, 0, 1, 0, (byte)_sizes.Length, 0]);
        int start = 6 + 16 * _sizes.Length;
        for (int i = 0; i < _sizes.Length; i++)
        {
            file.Write([(byte)_sizes[i], (byte)_sizes[i], 0, 0, 1, 0, 32, 0]);      // 256 is written as 0
            file.Write(images[i].Length);
            file.Write(start);
            start += images[i].Length;
        }
        foreach (byte[] image in images)
            file.Write(image);
        Console.WriteLine($"{arguments[0]}: {start} bytes");
        return 0;
    }

    /// <summary>Rows from the top. A smaller one mixes the dots that share a place.</summary>
    private static byte[] Scale(Picture picture, int size)
    {
        var pixels = new byte[size * size * 4];
        int dots = Math.Max(1, picture.Width / size);
        for (int i = 0; i < pixels.Length; i++)
        {
            int x = i / 4 % size, y = size - 1 - i / 4 / size, sum = 0;
            for (int k = 0; k < dots * dots; k++)
                sum += picture.Pixels![(x * picture.Width / size + k % dots + (y * picture.Height / size + k / dots) * picture.Width) * 4 + i % 4];
            pixels[i] = (byte)(sum / (dots * dots));
        }
        return pixels;
    }
}
