/*
 * Stands in for OpenGL by giving Gpu.Start a pointer to a stub for every function name it asks
 * for. Find picks the stub, and the few with a result that matters answer with a version, a
 * success or fresh names.
 */
using System.Runtime.InteropServices;

namespace Drossen.Workbench;

/// <summary>An OpenGL driver that does nothing, to measure only the work of the game itself.</summary>
internal static unsafe class BlankGraphics
{
    private const int COMPLETE = 0x8CD5;

    /// <summary>
    /// Allocated once and kept, because glGetString hands out this same pointer at each call.
    /// </summary>
    private static readonly nint _name = Marshal.StringToHGlobalAnsi("none");
    private static uint _last;

    internal static void Open() => Gpu.Start(Find);

    /// <summary>
    /// glGenerateMipmap shares the prefix but takes no array of names, so Generate would write
    /// through a pointer that was never passed.
    /// </summary>
    private static nint Find(string function) => function switch
    {
        "glGetString" => (nint)(delegate* unmanaged<int, nint>)&Name,
        "glGetIntegerv" => (nint)(delegate* unmanaged<int, int*, void>)&Count,
        "glGetShaderiv" or "glGetProgramiv" => (nint)(delegate* unmanaged<uint, int, int*, void>)&Agree,
        _ when function.StartsWith("glGen") && function != "glGenerateMipmap" => (nint)(delegate* unmanaged<int, uint*, void>)&Generate,
        _ => (nint)(delegate* unmanaged<nint>)&Nothing,
    };

    [UnmanagedCallersOnly]
    private static nint Name(int which) => _name;

    /// <summary>Mostly asked for the version.</summary>
    [UnmanagedCallersOnly]
    private static void Count(int what, int* value) => *value = 4;

    [UnmanagedCallersOnly]
    private static void Agree(uint thing, int what, int* value) => *value = 1;

    [UnmanagedCallersOnly]
    private static void Generate(int count, uint* names)
    {
        // Names start at 1, since 0 means no object in OpenGL.
        for (int i = 0; i < count; i++)
            names[i] = ++_last;
    }

    [UnmanagedCallersOnly]
    private static nint Nothing() => COMPLETE;
}
