using Silk.NET.OpenGL;

namespace Engine.Desktop;

static unsafe class InstanceAttributes
{
    const uint First = 4;

    /// <summary>Tells the shaders that each copy of a thing has <paramref name="rows"/> attributes of four numbers, the first at location 4.</summary>
    public static void Enable(GL gl, uint rows)
    {
        for (uint row = 0; row < rows; row++)
        {
            gl.EnableVertexAttribArray(First + row);
            gl.VertexAttribPointer(First + row, 4, VertexAttribPointerType.Float, false, rows * 16, (void*)(row * 16));
            gl.VertexAttribDivisor(First + row, 1);
        }
    }
}
