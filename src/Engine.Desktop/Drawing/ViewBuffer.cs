using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Hands the view that is being drawn to all shaders.</summary>
sealed unsafe class ViewBuffer : IDisposable
{
    readonly GL gl;
    readonly uint buffer;

    public ViewBuffer(GL gl)
    {
        this.gl = gl;
        buffer = gl.GenBuffer();
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, ViewBlock.BindingPoint, buffer);
    }

    public void Set(ViewBlock view)
    {
        gl.BindBuffer(BufferTargetARB.UniformBuffer, buffer);
        gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(ViewBlock), &view, BufferUsageARB.StreamDraw);
    }

    public void Dispose() => gl.DeleteBuffer(buffer);
}
