using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// Draws what a game shows, at any moment between its last two frames.
public sealed unsafe class Renderer : IDisposable
{
    readonly GL gl;
    readonly Shader models;
    readonly Dictionary<Mesh, MeshBuffer> meshes = [];
    readonly uint viewBuffer;

    public Renderer(GL gl)
    {
        this.gl = gl;
        models = new(gl, "model.vert", "model.frag");
        viewBuffer = gl.GenBuffer();
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, ViewBlock.Place, viewBuffer);
    }

    /// 'share' is how far the moment lies between the frame before and the last one.
    public void Draw(Game game, float share)
    {
        var (width, height) = (game.Window.Width, game.Window.Height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.ClearColor(.05f, .06f, .07f, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        foreach (var camera in game.Drawing.Cameras)
            Draw(game, camera, share, width, height);
    }

    void Draw(Game game, Camera camera, float share, int width, int height)
    {
        var (partWidth, partHeight) = (camera.Part.Z * width, camera.Part.W * height);
        gl.Viewport((int)(camera.Part.X * width), (int)((1 - camera.Part.Y - camera.Part.W) * height),
            (uint)partWidth, (uint)partHeight);
        var view = new View(camera, share, partWidth / partHeight, 1, 3000);
        Share(view, game.Drawing.Atmosphere);
        foreach (var mesh in meshes.Values)
            mesh.Copies.Clear();
        foreach (var model in game.Drawing.Models)
            if (model.Mesh is { } mesh && view.Sees(model.Now.Translation, mesh.Radius))
                BufferOf(mesh).Copies.Add(new()
                {
                    Place = model.Moves ? Matrix4x4.Lerp(model.Before, model.Now, share) : model.Now,
                    Pose = model.Pose, Tint = model.Tint, Burnt = model.Burnt, Heat = model.Heat,
                });
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        models.Use();
        foreach (var mesh in meshes.Values)
            mesh.Draw();
    }

    void Share(in View view, Atmosphere air)
    {
        var block = new ViewBlock
        {
            World = view.ToPicture,
            ToSun = new(air.ToSun, air.Exposure),
            Sun = new(air.Sun, 0),
            Sky = new(air.Sky, 0),
            Bounce = new(air.Bounce, 0),
        };
        gl.BindBuffer(BufferTargetARB.UniformBuffer, viewBuffer);
        gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(ViewBlock), &block, BufferUsageARB.StreamDraw);
    }

    MeshBuffer BufferOf(Mesh mesh)
    {
        if (!meshes.TryGetValue(mesh, out var buffer))
            meshes[mesh] = buffer = new(gl, mesh);
        return buffer;
    }

    public void Dispose() => models.Dispose();
}
