using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>What it takes to draw any scene. It is made for the first one, so that the title and flat menus don't wait for it.</summary>
sealed class SceneTools : IDisposable
{
    public readonly ViewBuffer CameraUniforms;
    public readonly ModelShader Shadow;
    public readonly ModelLayer Models;
    public readonly FinalPass Final;
    readonly Texture surfaces;

    /// <summary>The final pass draws into <paramref name="framebuffer"/>.</summary>
    public SceneTools(GL gl, byte[] patterns, uint framebuffer)
    {
        CameraUniforms = new(gl);
        Shadow = new(gl, "shadow.vert", "shadow.frag");
        Models = new(gl);
        Final = new(gl, framebuffer);
        surfaces = Texture.CreateLayers(gl, SurfacePatterns.Size, SurfacePatterns.Count, patterns);
        surfaces.Bind(TextureSlot.Surfaces);
    }

    public void Dispose()
    {
        foreach (var part in new IDisposable[] { Shadow, Models, Final, surfaces, CameraUniforms })
            part.Dispose();
    }
}
