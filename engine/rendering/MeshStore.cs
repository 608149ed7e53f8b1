using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The meshes of all scenes in one pair of buffers, so that one call draws many of them. What no scene shows for a while gives its place away.</summary>
internal static unsafe class MeshStore
{
    /// <summary>Whoever dies comes back to the same level after one or two screens.</summary>
    private const int SCENES_KEPT = 4;
    /// <summary>Room for what comes into view while somebody plays, in vertices; as many triangles go with them.</summary>
    private const int SPARE = 100_000, INDICES_A_VERTEX = 3;

    private static readonly GpuBuffer _vertices = new(), _indices = GpuBuffer.OfOrder(), _instances = new(), _commands = new(BufferTargetARB.DrawIndirectBuffer);
    private static readonly VertexArray _layout = new(LayOut);
    private static readonly List<Geometry> _stored = [];
    private static int _scene, _vertexCount, _indexCount, _vertexRoom, _indexRoom;
    private static bool _mustArrange;

    internal static void BeginScene()
    {
        _scene++;
        _mustArrange |= _stored.Where(IsForgotten).Sum(geometry => geometry.Mesh.Vertices.Length) > SPARE;
    }

    private static bool IsForgotten(Geometry geometry) => _scene - geometry.ShownIn > SCENES_KEPT;

    /// <summary>What the next calls draw, and where each thing stands.</summary>
    internal static void Show(List<Batch> batches, ReadOnlySpan<Instance> instances)
    {
        _layout.Bind();
        _instances.Write(instances);
        foreach (var batch in batches)
        {
            batch.Geometry.ShownIn = _scene;
            if (batch.Geometry.IsStored)
                continue;
            batch.Geometry.IsStored = true;
            _stored.Add(batch.Geometry);
            _mustArrange = _mustArrange || !Store(batch.Geometry);
        }
        if (_mustArrange)
            Arrange();
    }

    private static bool Store(Geometry geometry)
    {
        var mesh = geometry.Mesh;
        if (_vertexCount + mesh.Vertices.Length > _vertexRoom || _indexCount + mesh.Indices.Length > _indexRoom)
            return false;
        (geometry.FirstVertex, geometry.FirstIndex) = (_vertexCount, _indexCount);
        _vertices.WriteAt<Vertex>(_vertexCount, mesh.Vertices);
        _indices.WriteAt<int>(_indexCount, mesh.Indices);
        _vertexCount += mesh.Vertices.Length;
        _indexCount += mesh.Indices.Length;
        return true;
    }

    /// <summary>Anew, without what was forgotten.</summary>
    private static void Arrange()
    {
        foreach (var geometry in _stored)
            geometry.IsStored = !IsForgotten(geometry);
        _stored.RemoveAll(geometry => !geometry.IsStored);
        _vertexRoom = _stored.Sum(geometry => geometry.Mesh.Vertices.Length) + SPARE;
        _indexRoom = _stored.Sum(geometry => geometry.Mesh.Indices.Length) + SPARE * INDICES_A_VERTEX;
        _vertices.Reserve<Vertex>(_vertexRoom);
        _indices.Reserve<int>(_indexRoom);
        _vertexCount = _indexCount = 0;
        foreach (var geometry in _stored)
            Store(geometry);
        _mustArrange = false;
    }

    private static void LayOut()
    {
        _indices.Bind();
        _vertices.Bind();
        int size = Unsafe.SizeOf<Vertex>();
        VertexArray.Floats(0, 3, size, 0);
        VertexArray.Floats(1, 3, size, 12);
        VertexArray.Bytes(2, size, 24);
        VertexArray.Bytes(3, size, 28);
        VertexArray.Bytes(4, size, 32, fractions: false);
        _instances.Bind();
        for (uint i = 0; i < Instance.ROWS; i++)
            VertexArray.Floats(5 + i, 4, Instance.SIZE, (int)i * 16, perInstance: true);
        _mustArrange = true;
    }

    /// <summary>In one call, where the graphics card knows how.</summary>
    internal static void Draw(List<DrawCommand> commands)
    {
        if (commands.Count == 0)
            return;
        _layout.Bind();
        foreach (var command in commands)
            Gpu.Triangles += command.Count / 3 * command.Instances;
        if (Gpu.DrawsMany)
        {
            _commands.Write<DrawCommand>(CollectionsMarshal.AsSpan(commands));
            Gpu.GL.MultiDrawElementsIndirect(PrimitiveType.Triangles, DrawElementsType.UnsignedInt, null, (uint)commands.Count, 0);
            Gpu.DrawCalls++;
            return;
        }
        _instances.Bind();
        foreach (var command in commands)
        {
            for (uint i = 0; i < Instance.ROWS; i++)
                VertexArray.Move(5 + i, 4, Instance.SIZE, command.FirstInstance * Instance.SIZE + (int)i * 16);
            Gpu.GL.DrawElementsInstancedBaseVertex(PrimitiveType.Triangles, (uint)command.Count, DrawElementsType.UnsignedInt, (void*)(command.FirstIndex * sizeof(int)), (uint)command.Instances, command.FirstVertex);
            Gpu.DrawCalls++;
        }
    }
}

/// <summary>Some triangles of the store, several times. As the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct DrawCommand(int Count, int Instances, int FirstIndex, int FirstVertex, int FirstInstance);
