using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>One copy of a mesh in a picture.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Instance
{
    public Matrix4x4 Transform;
    public float Pose;
    public float Tint;
    public float Burnt;
    public float Heat;
}

/// <summary>A mesh on the graphics card, with the copies to draw.</summary>
sealed unsafe class MeshBuffer : IDisposable
{
    readonly GL gl;
    readonly uint array;
    readonly uint vertices;
    readonly uint indices;
    readonly uint instances;

    readonly MeshParts mesh;
    public readonly List<Instance> Copies = [];

    public MeshBuffer(GL gl, MeshParts mesh)
    {
        this.gl = gl;
        this.mesh = mesh;
        array = gl.GenVertexArray();
        vertices = gl.GenBuffer();
        indices = gl.GenBuffer();
        instances = gl.GenBuffer();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, mesh.Vertices, BufferUsageARB.StaticDraw);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, mesh.Indices, BufferUsageARB.StaticDraw);
        DescribeVertex();

        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instances);
        PerCopy.Describe(gl, rows: 5);
    }

    void DescribeVertex()
    {
        var size = (uint)sizeof(Vertex);
        for (uint part = 0; part < 4; part++)
            gl.EnableVertexAttribArray(part);

        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 4, VertexAttribPointerType.Int2101010Rev, true, size, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)16);
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)20);
    }

    /// <summary>Draws all copies, as a whole or only the parts that cast a shadow.</summary>
    public void Draw(bool shadow = false)
    {
        var count = shadow ? mesh.ShadowIndices : mesh.Indices.Length;
        if (Copies.Count == 0 || count == 0)
            return;

        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instances);
        gl.BufferData<Instance>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(Copies), BufferUsageARB.StreamDraw);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedShort, null, (uint)Copies.Count);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertices);
        gl.DeleteBuffer(indices);
        gl.DeleteBuffer(instances);
    }
}
