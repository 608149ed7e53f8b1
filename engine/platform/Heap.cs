using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Lets the C library keep freed memory. Software drivers use some ten megabytes for each picture, and returning them to the system each time makes drawing half as slow again.</summary>
internal static partial class Heap
{
    private const string LIBRARY = "libc.so.6";
    private const int TRIM_THRESHOLD = -1, TOP_PAD = -2, MAP_THRESHOLD = -3;
    private const int MEGABYTE = 1 << 20;

    internal static void KeepFreed()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetOption(TRIM_THRESHOLD, 128 * MEGABYTE);
            SetOption(TOP_PAD, 8 * MEGABYTE);
            SetOption(MAP_THRESHOLD, 32 * MEGABYTE);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // Another C library, with ways of its own.
        }
    }

    [LibraryImport(LIBRARY, EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
