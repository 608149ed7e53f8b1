/*
 * Draws the navigation ground and the walkers on it into an RGB image and saves it as PNG. Save
 * paints the cells first and the discs over them, the prey last, so that it stays on top. World z
 * grows upwards in the picture while pixel rows grow downwards, so both steps turn it round.
 */
namespace Drossen.Workbench;

/// <summary>The ground from above: open and closed cells, walkers with their ways, the prey.</summary>
internal static class CrowdPicture
{
    private const int SCALE = 2;

    internal static void Save(string file, List<CrowdHunter> hunters, CrowdPrey prey)
    {
        var ground = Crowd.Ground!;
        int width = ground.Width * SCALE, height = ground.Depth * SCALE;
        var pixels = new byte[width * height * 3];

        void Set(int x, int y, byte r, byte g, byte b)
        {
            // As unsigned numbers, negative places become huge, so one comparison for each side
            // cuts off discs at the edges.
            if ((uint)x < width && (uint)y < height)
                (pixels[(y * width + x) * 3], pixels[(y * width + x) * 3 + 1], pixels[(y * width + x) * 3 + 2]) = (r, g, b);
        }

        void Disc(Vector3 place, float radius, byte r, byte g, byte b)
        {
            var middle = ground.Middle(0);
            // Middle(0) is the centre of the first cell, but pixels count from its corner, hence
            // the added half.
            float cx = (place.X - middle.X + 0.5f) * SCALE, cy = height - (place.Z - middle.Y + 0.5f) * SCALE;
            radius *= SCALE;
            for (int y = (int)(cy - radius); y <= cy + radius; y++)
                for (int x = (int)(cx - radius); x <= cx + radius; x++)
                    if ((x - cx) * (x - cx) + (y - cy) * (y - cy) <= radius * radius)
                        Set(x, y, r, g, b);
        }

        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                // SCALE pixels share a cell; row 0 of the picture shows the last row of the
                // ground.
                int cell = (ground.Depth - 1 - y / SCALE) * ground.Width + x / SCALE;
                float room = ground.Room(ground.Middle(cell));
                byte shade = (byte)(room <= 0 ? 10 : ground.IsOpen(cell) ? 70 : 40);
                Set(x, y, shade, shade, (byte)(shade + 10));
            }
        foreach (var hunter in hunters)
            Disc(hunter.Transform.Position, hunter._agent.Radius, (byte)(hunter.IsStuck ? 255 : 90), 190, 90);
        Disc(prey.Transform.Position, 2, 255, 255, 255);
        Png.Save(file, width, height, pixels);
    }
}
