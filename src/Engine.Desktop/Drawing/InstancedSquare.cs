using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>A flat square of small quads, drawn many times with a few numbers for each copy.</summary>
sealed unsafe class InstancedSquare
{
    readonly GL gl;
    readonly uint vertexArray;
    readonly uint instanceBuffer;
    readonly uint count;

    /// <summary>
    /// The square reaches from <paramref name="from"/> to <paramref name="to"/> on both axes. Each copy has
    /// <paramref name="attributeCount"/> attributes of four numbers.
    /// </summary>
    public InstancedSquare(GL gl, int quads, float from, float to, uint attributeCount)
    {
        this.gl = gl;
        var corners = new List<Vector2>();
        var indices = new List<ushort>();
        for (var j = 0; j <= quads; j++)
            for (var i = 0; i <= quads; i++)
                corners.Add(new Vector2(from) + new Vector2(i, j) * (to - from) / quads);

        for (var j = 0; j < quads; j++)
            for (var i = 0; i < quads; i++)
            {
                var a = (ushort)(j * (quads + 1) + i);
                var b = (ushort)((j + 1) * (quads + 1) + i);
                indices.AddRange([a, b, (ushort)(a + 1), (ushort)(a + 1), b, (ushort)(b + 1)]);
            }

        count = (uint)indices.Count;

        vertexArray = gl.GenVertexArray();
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, gl.GenBuffer());
        gl.BufferData<Vector2>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(corners), BufferUsageARB.StaticDraw);
        gl.EnableVertexAttribArray(0);
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, 8, null);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, CollectionsMarshal.AsSpan(indices), BufferUsageARB.StaticDraw);
        instanceBuffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instanceBuffer);
        InstanceAttributes.Enable(gl, attributeCount);
    }

    public void Draw<T>(List<T> instances) where T : unmanaged
    {
        if (instances.Count == 0)
            return;

        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instanceBuffer);
        gl.BufferData<T>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(instances), BufferUsageARB.StreamDraw);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, count, DrawElementsType.UnsignedShort, null, (uint)instances.Count);
    }
}
