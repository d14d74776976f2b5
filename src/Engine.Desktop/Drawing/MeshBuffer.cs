using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// One copy of a mesh in a picture.
[StructLayout(LayoutKind.Sequential)]
struct Instance
{
    public Matrix4x4 Place;
    public float Pose, Tint, Burnt, Heat;
}

/// A mesh on the graphics card, with the copies to draw.
sealed unsafe class MeshBuffer
{
    readonly GL gl;
    readonly uint array, instances;

    public readonly Mesh Mesh;
    public readonly List<Instance> Copies = [];

    public MeshBuffer(GL gl, Mesh mesh)
    {
        (this.gl, Mesh) = (gl, mesh);
        array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, gl.GenBuffer());
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, mesh.Vertices, BufferUsageARB.StaticDraw);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, mesh.Indices, BufferUsageARB.StaticDraw);
        DescribeVertex();

        instances = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instances);
        for (uint row = 0; row < 5; row++)
        {
            gl.EnableVertexAttribArray(4 + row);
            gl.VertexAttribPointer(4 + row, 4, VertexAttribPointerType.Float, false, (uint)sizeof(Instance), (void*)(row * 16));
            gl.VertexAttribDivisor(4 + row, 1);
        }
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

    /// Draws all copies, as a whole or only the parts that cast a shadow.
    public void Draw(bool shadow = false)
    {
        var count = shadow ? Mesh.ShadowIndices : Mesh.Indices.Length;
        if (Copies.Count == 0 || count == 0)
            return;
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instances);
        gl.BufferData<Instance>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(Copies), BufferUsageARB.StreamDraw);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedShort, null, (uint)Copies.Count);
    }
}
