/*
 * Wraps an OpenGL framebuffer together with what is attached to it: textures that can be read
 * later, or renderbuffers that can be drawn into and copied. The private constructor makes and
 * binds the framebuffer; the public ways of making one then attach their parts and end with Check.
 * A new target is left bound. It owns its attachments, so Dispose deletes even a depth texture
 * that was passed in.
 */
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Something to draw into instead of the window: a picture, depths, or both.</summary>
sealed unsafe class RenderTarget : IDisposable
{
    readonly GL gl;
    public readonly uint Id;
    readonly List<uint> buffers = [];

    public readonly int Width;
    public readonly int Height;
    public readonly Texture? Picture;
    public readonly Texture? Depths;

    RenderTarget(GL gl, int width, int height)
    {
        this.gl = gl;
        Width = width;
        Height = height;
        Id = gl.GenFramebuffer();
        // Attach, AddBuffer and Check work on whichever framebuffer is bound, so this has to come
        // before them.
        Bind();
    }

    /// <summary>A picture, with depths for a scene where <paramref name="hasDepth"/>.</summary>
    public RenderTarget(GL gl, int width, int height, bool hasDepth) : this(gl, width, height)
    {
        Picture = new(gl, width, height, ReadOnlySpan<byte>.Empty);
        Attach(FramebufferAttachment.ColorAttachment0, Picture);
        if (hasDepth)
            AddBuffer(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, 0);

        Check();
    }

    /// <summary>Several samples a pixel, to be copied into a plain target.</summary>
    public static RenderTarget CreateMultisampled(GL gl, int width, int height, int samples)
    {
        var made = new RenderTarget(gl, width, height);
        made.AddBuffer(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, samples);
        made.AddBuffer(FramebufferAttachment.DepthAttachment, InternalFormat.DepthComponent24, samples);
        made.Check();
        return made;
    }

    /// <summary>Depths alone, for shadows.</summary>
    public RenderTarget(GL gl, Texture depths) : this(gl, depths.Width, depths.Height)
    {
        Depths = depths;
        Attach(FramebufferAttachment.DepthAttachment, depths);
        // There is no colour attachment here, and OpenGL 3.3 counts the framebuffer as incomplete
        // if it still expects one for drawing or reading.
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
        Check();
    }

    void Attach(FramebufferAttachment attachment, Texture texture) =>
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, attachment, TextureTarget.Texture2D, texture.Id, 0);

    void AddBuffer(FramebufferAttachment attachment, InternalFormat format, int samples)
    {
        var buffer = gl.GenRenderbuffer();
        buffers.Add(buffer);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        // Zero samples gives plain storage, which fits beside an ordinary texture; the attachments
        // of one framebuffer must agree in their number of samples.
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, buffer);
    }

    void Check()
    {
        var status = gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (status != GLEnum.FramebufferComplete)
            throw new DesktopException($"The graphics driver can't draw into a picture of {Width} x {Height} ({status}).");
    }

    public void Bind()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    /// <summary>Draws into one of the picture's mipmaps; 0 is the picture itself.</summary>
    public void Bind(int mipmapLevel)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        // The level stays attached afterwards. The Bind without a level doesn't put level 0 back,
        // so pass 0 here before drawing into the picture itself again.
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0,
            TextureTarget.Texture2D, Picture!.Id, mipmapLevel);
        // Each level halves the size: 1280 x 720 at level 2 is 320 x 180.
        gl.Viewport(0, 0, (uint)(Width >> mipmapLevel), (uint)(Height >> mipmapLevel));
    }

    /// <summary>
    /// Copies pixel for pixel, so the other target should have the same size. It leaves this one
    /// bound for reading and the other for drawing; bind a target again before relying on either.
    /// </summary>
    public void CopyTo(RenderTarget other, ClearBufferMask mask)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Id);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, other.Id);
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, mask, BlitFramebufferFilter.Nearest);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(Id);
        foreach (var buffer in buffers)
            gl.DeleteRenderbuffer(buffer);

        Picture?.Dispose();
        Depths?.Dispose();
    }
}
