using Silk.NET.OpenGL;

namespace Engine.Desktop;

static unsafe class InstanceAttributes
{
    const uint First = 4;

    /// <summary>Tells the shaders that each copy of a thing has <paramref name="attributeCount"/> attributes of four numbers, the first at location 4.</summary>
    public static void Enable(GL gl, uint attributeCount)
    {
        for (uint i = 0; i < attributeCount; i++)
        {
            gl.EnableVertexAttribArray(First + i);
            gl.VertexAttribPointer(First + i, 4, VertexAttribPointerType.Float, false, attributeCount * 16, (void*)(i * 16));
            gl.VertexAttribDivisor(First + i, 1);
        }
    }
}
