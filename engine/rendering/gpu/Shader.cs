/*
 * Builds GPU programs from embedded text and sets their uniforms. Reading `Id` compiles and links
 * on first need, so a shader may be declared before it can be built. Every instance joins a static
 * list, through which PrepareAll builds them ahead of play. `Use` must come before `Set`, since
 * uniforms go to the program in use.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A vertex and a fragment program of `shaders/`; a line `#include NAME` takes in another file, `defines` make variants.</summary>
internal sealed unsafe class Shader : GpuObject
{
    private static readonly List<Shader> _all = [];
    /// <summary>
    /// Null until the first PrepareAll, which therefore frees nothing.
    /// </summary>
    private static Quality? _quality;

    private readonly string _vertex, _fragment;
    private readonly string[] _defines;
    /// <summary>
    /// Uniform locations by name, good only for the present program. -1, for a name the program
    /// doesn't use, is kept too, and GL ignores what is set there.
    /// </summary>
    private readonly Dictionary<string, int> _places = [];

    internal Shader(string vertex, string fragment, params string[] defines)
    {
        (_vertex, _fragment, _defines) = (vertex, fragment, defines);
        _all.Add(this);
    }

    /// <summary>Compiles those that were never used yet, or not for this quality: in the middle of play that would be felt.</summary>
    internal static void PrepareAll()
    {
        if (_quality != null && _quality != Quality.Now)
            foreach (var shader in _all)
                shader.Free();
        _quality = Quality.Now;
        // Reading `Id` is what builds a program; those already built stay as they are.
        foreach (var shader in _all)
            _ = shader.Id;
    }

    internal void Use() => Gpu.GL.UseProgram(Id);

    internal void Set(string name, int value) => Gpu.GL.Uniform1(Place(name), value);
    internal void Set(string name, int x, int y) => Gpu.GL.Uniform2(Place(name), x, y);
    internal void Set(string name, float value) => Gpu.GL.Uniform1(Place(name), value);
    internal void Set(string name, Vector2 v) => Gpu.GL.Uniform2(Place(name), v.X, v.Y);
    internal void Set(string name, Vector3 v) => Gpu.GL.Uniform3(Place(name), v.X, v.Y, v.Z);
    internal void Set(string name, Vector4 v) => Gpu.GL.Uniform4(Place(name), v.X, v.Y, v.Z, v.W);
    /// <summary>
    /// Not transposed: the rows of a Matrix4x4 arrive as GLSL's columns, so shaders write matrix *
    /// vector.
    /// </summary>
    internal void Set(string name, Matrix4x4 m) => Gpu.GL.UniformMatrix4(Place(name), 1, false, (float*)&m);

    internal void Set(string name, ReadOnlySpan<Vector4> values)
    {
        // The count is in vectors, not floats: 3 vectors are passed as 3, though 12 floats are
        // read.
        fixed (Vector4* p = values)
            Gpu.GL.Uniform4(Place(name), (uint)values.Length, (float*)p);
    }

    internal void Set(string name, Texture texture, int unit)
    {
        texture.Bind(unit);
        Set(name, unit);
    }

    private int Place(string name)
    {
        if (!_places.TryGetValue(name, out int place))
            _places[name] = place = Gpu.GL.GetUniformLocation(Id, name);
        return place;
    }

    protected override uint Make()
    {
        // A newly linked program may place its uniforms elsewhere.
        _places.Clear();
        var gl = Gpu.GL;
        uint program = gl.CreateProgram();
        uint first = Compile(_vertex, ShaderType.VertexShader), second = Compile(_fragment, ShaderType.FragmentShader);
        gl.AttachShader(program, first);
        gl.AttachShader(program, second);
        gl.LinkProgram(program);
        // Only marks them: GL keeps attached shaders until the program goes.
        gl.DeleteShader(first);
        gl.DeleteShader(second);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"{_vertex} + {_fragment}: {gl.GetProgramInfoLog(program)}");
        return program;
    }

    protected override void Delete(uint id) => Gpu.GL.DeleteProgram(id);

    private uint Compile(string file, ShaderType type)
    {
        // `#version` has to come first, so shader files must not bring their own. The defines
        // precede the source so that its `#if` lines see them.
        string head = "#version 330 core\n" + Quality.Now.Defines + string.Concat(_defines.Select(define => $"#define {define}\n"));
        uint shader = Gpu.GL.CreateShader(type);
        Gpu.GL.ShaderSource(shader, head + Source(file));
        Gpu.GL.CompileShader(shader);
        if (Gpu.GL.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"{file}: {Gpu.GL.GetShaderInfoLog(shader)}");
        return shader;
    }

    private static string Source(string file)
    {
        using var stream = typeof(Shader).Assembly.GetManifestResourceStream(file) ?? throw new FileNotFoundException($"There is no shader {file}.");
        using var reader = new StreamReader(stream);
        var lines = reader.ReadToEnd().Split('\n');
        // "#include " is 9 characters and must start the line; Trim also takes off a '\r'.
        // Included files are expanded the same way.
        return string.Join('\n', lines.Select(line => line.StartsWith("#include ") ? Source(line[9..].Trim()) : line));
    }
}
