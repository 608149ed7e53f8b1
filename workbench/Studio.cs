namespace Drossen.Workbench;

/// <summary>Draws into a picture, with no display.</summary>
internal static class Studio
{
    /// <summary>`size` is written as 1280x720.</summary>
    internal static void Open(string? size)
    {
        if (!Window.OpenUnseen())
            throw new InvalidOperationException("There is no OpenGL here.");
        int[] sides = [.. (size ?? "1280x720").Split('x').Select(int.Parse)];
        Drawing.Output = new(sides[0], sides[1], Pixel.Color);
        (Display.Width, Display.Height) = (sides[0], sides[1]);
    }

    /// <summary>Called after each frame that is played.</summary>
    internal static Action? OnFrame { get; set; }

    internal static void Play(float seconds)
    {
        for (int i = Math.Max(2, (int)(seconds * 60)); i > 0; i--)
            Frame();
    }

    /// <summary>Nothing is drawn meanwhile: without a graphics card that is slow.</summary>
    internal static void Frame()
    {
        Drawing.IsPaused = true;
        Loop.Frame(1 / 60f);
        Drawing.IsPaused = false;
        OnFrame?.Invoke();
    }

    /// <summary>The scene as it is now, with all that is still being made in the background: rows from the top, three bytes a pixel.</summary>
    internal static byte[] Picture()
    {
        foreach (var renderer in Renderer.All)
            _ = renderer.Shape?.Mesh;
        Models.Finish();
        LightPlan.Update(wait: true);
        Drawing.Frame();
        var output = Drawing.Output;
        var pixels = output.Read();
        var rows = new byte[output.Width * output.Height * 3];
        for (int i = 0; i < rows.Length; i++)
        {
            int pixel = i / 3, x = pixel % output.Width, y = output.Height - 1 - pixel / output.Width;
            rows[i] = pixels[(y * output.Width + x) * 4 + i % 3];
        }
        return rows;
    }

    internal static void Save(string file)
    {
        var output = Drawing.Output;
        Png.Save(file, output.Width, output.Height, Picture());
        Console.WriteLine($"{file}: {output.Width} x {output.Height}, {Gpu.DrawCalls} draw calls, {Gpu.Triangles} triangles");
    }
}
