/*
 * Gives Gpu.Start a lookup that answers each OpenGL function name with one of four native stubs.
 * Three of them give the answers that start-up code reads back, a name, a success and an id, and
 * the fourth serves all other names.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Drossen.Workbench;

/// An OpenGL that does nothing: what a frame costs then is what the game itself takes of the main thread.
internal static unsafe class EmptyDriver
{
    /// <summary>
    /// The status of a complete framebuffer in OpenGL, so a check of one passes though Nothing
    /// serves it.
    /// </summary>
    private const int COMPLETE = 0x8CD5;
    private static readonly nint _name = Marshal.StringToHGlobalAnsi("nothing");

    internal static void Start() => Gpu.Start(name => name switch
    {
        "glGetString" => (nint)(delegate* unmanaged[Cdecl]<int, nint>)&Name,
        "glGetShaderiv" or "glGetProgramiv" => (nint)(delegate* unmanaged[Cdecl]<uint, int, int*, void>)&Succeed,
        "glGenBuffers" or "glGenTextures" or "glGenVertexArrays" or "glGenFramebuffers" => (nint)(delegate* unmanaged[Cdecl]<int, uint*, void>)&Number,
        _ => (nint)(delegate* unmanaged[Cdecl]<int>)&Nothing,
    });

    /// <summary>
    /// It takes no parameters yet stands in for functions that have some: under cdecl the caller
    /// clears them away.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Nothing() => COMPLETE;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static nint Name(int what) => _name;

    /// <summary>
    /// 0x8B84 asks for the length of the info log, which is 0; any other query, such as the compile
    /// or link status, gets 1.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Succeed(uint id, int what, int* result) => *result = what == 0x8B84 ? 0 : 1;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Number(int count, uint* ids) => *ids = 1;
}
