using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>One copy of a mesh in a picture.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Instance
{
    public Matrix4x4 Transform;
    public float PoseIndex;
    public float Tint;
    public float Burnt;
    public float Heat;
}

/// <summary>A mesh on the graphics card, with the copies to draw.</summary>
sealed unsafe class MeshBuffer : IDisposable
{
    readonly GL gl;
    readonly uint vertexArray;
    readonly uint vertexBuffer;
    readonly uint indexBuffer;
    readonly uint instanceBuffer;

    readonly MeshData mesh;
    public readonly List<Instance> Instances = [];

    public MeshBuffer(GL gl, MeshData mesh)
    {
        this.gl = gl;
        this.mesh = mesh;
        vertexArray = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        instanceBuffer = gl.GenBuffer();
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, mesh.Vertices, BufferUsageARB.StaticDraw);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, mesh.Indices, BufferUsageARB.StaticDraw);
        SetVertexAttributes();

        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instanceBuffer);
        InstanceAttributes.Enable(gl, attributeCount: 5);
    }

    void SetVertexAttributes()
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
        var count = shadow ? mesh.ShadowIndexCount : mesh.Indices.Length;
        if (Instances.Count == 0 || count == 0)
            return;

        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instanceBuffer);
        gl.BufferData<Instance>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(Instances), BufferUsageARB.StreamDraw);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedShort, null, (uint)Instances.Count);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(vertexArray);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
        gl.DeleteBuffer(instanceBuffer);
    }
}
