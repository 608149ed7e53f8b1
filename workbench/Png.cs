/*
 * Encodes raw pixels as a PNG file. Save checks the name and makes the folder; Encode writes the
 * signature and three chunks through Write, with the compressed rows from Pack and a checksum from
 * Check. The pixel format is not passed but worked out from the array's length, so width, height
 * and pixels must agree.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Drossen.Workbench;

/// <summary>Writes pictures of 3 bytes a pixel, or 4 with how solid it is, the top row first.</summary>
public static class Png
{
    public static void Save(string file, int width, int height, byte[] pixels)
    {
        if (!file.EndsWith(".png"))
            throw new ArgumentException($"{file} is no name for a picture: it ends in .png.");
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        File.WriteAllBytes(file, Encode(width, height, pixels));
    }

    internal static byte[] Encode(int width, int height, byte[] pixels)
    {
        // A 2x2 picture of 12 bytes gives 3, one of 16 bytes gives 4. A width or height of 0 would
        // divide by zero.
        int bytes = pixels.Length / (width * height);
        using var stream = new MemoryStream();
        stream.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        // Width, height, 8 bits a channel and the colour type, 6 with alpha or 2 without; the last
        // three bytes stay 0.
        var head = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(head, width);
        BinaryPrimitives.WriteInt32BigEndian(head.AsSpan(4), height);
        (head[8], head[9]) = (8, bytes == 4 ? (byte)6 : (byte)2);
        Write(stream, "IHDR", head);
        Write(stream, "IDAT", Pack(width * bytes, height, pixels));
        Write(stream, "IEND", []);
        return stream.ToArray();
    }

    private static byte[] Pack(int rowLength, int height, byte[] pixels)
    {
        using var packed = new MemoryStream();
        // The packer has to be closed before the bytes are taken, as closing writes out the end of
        // the compressed data.
        using (var packer = new ZLibStream(packed, CompressionLevel.Fastest))
            for (int y = 0; y < height; y++)
            {
                // Each row starts with its filter type; 0 means unfiltered.
                packer.WriteByte(0);
                packer.Write(pixels, y * rowLength, rowLength);
            }
        return packed.ToArray();
    }

    private static void Write(Stream stream, string name, byte[] data)
    {
        var number = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        stream.Write(number);
        // The checksum covers name and data but not the length, so these two are joined.
        byte[] body = [.. Encoding.ASCII.GetBytes(name), .. data];
        stream.Write(body);
        BinaryPrimitives.WriteUInt32BigEndian(number, Check(body));
        stream.Write(number);
    }

    private static uint Check(byte[] data)
    {
        // CRC-32, one bit at a time from the lowest, inverted at the start and the end as PNG
        // asks.
        uint sum = ~0u;
        foreach (byte b in data)
        {
            sum ^= b;
            for (int i = 0; i < 8; i++)
                sum = (sum & 1) != 0 ? sum >> 1 ^ 0xEDB88320 : sum >> 1;
        }
        return ~sum;
    }
}
