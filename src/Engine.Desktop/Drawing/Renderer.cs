/*
 * Turns a game's draw list into a finished picture. Draw collects the scene for a moment between
 * two frames, draws it for each camera into that camera's own targets and plans a final pass for
 * it; once the cameras are done, the passes and then the overlay go to the window or the offscreen
 * picture. Targets are kept per camera and ground textures per ground, and both are replaced when
 * their inputs change. Photograph takes the same way through DrawScene, but with targets and
 * ground textures of its own, and reads the result back. Tools are made on first use, so a current
 * OpenGL context is needed from then on.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>Draws what a game shows, at any moment between its last two frames.</summary>
public sealed class Renderer : IDisposable
{
    readonly GL gl;
    readonly Task<byte[]> patterns;
    readonly Task<HangarPatterns> hangarPatterns;
    readonly Particles particles = new();
    readonly Dictionary<Camera, CameraRenderTargets> targetsByCamera = [];
    readonly List<FinalPass.PassInput> passes = [];

    /// <summary>Where the pictures go; 0 is the window.</summary>
    readonly uint framebuffer;
    SceneTools? tools;
    LandscapeTools? outdoors;
    HangarLayer? hangar;
    GroundTextures? groundTextures;
    Task? laterMeshes;
    bool isWarmedUp;

    /// <summary>Quality of the last picture.</summary>
    public Quality Quality { get; private set; } = Quality.FromDetail(Detail.Best);

    /// <summary>Drawn over the scenes.</summary>
    public IOverlay? Overlay { get; set; }

    public Renderer(GL gl)
    {
        this.gl = gl;
        patterns = Task.Run(SurfacePatterns.Make);
        hangarPatterns = Task.Run(HangarPatterns.Make);   // the menu begins in a hangar
    }

    /// <summary>Draws aside, into a picture instead of the window.</summary>
    internal Renderer(GL gl, Renderer source, RenderTarget picture)
    {
        this.gl = gl;
        // The patterns are shared, so they are computed once; tools, targets and ground textures
        // are this renderer's own.
        patterns = source.patterns;
        hangarPatterns = source.hangarPatterns;
        framebuffer = picture.Id;
    }

    bool IsOffscreen => framebuffer != 0;

    /// <summary>
    /// Result waits for the background task, so the first scene may block here until the patterns
    /// are ready.
    /// </summary>
    SceneTools Tools => tools ??= new(gl, patterns.Result, framebuffer);
    LandscapeTools Outdoors => outdoors ??= new(gl);
    HangarLayer Hangar => hangar ??= new(gl, Tools.Models, Tools.CameraUniforms, hangarPatterns.Result);

    /// <summary>
    /// <paramref name="interpolation"/> is how far the moment lies between the frame before and the last one. <paramref name="meanwhile"/> runs while the driver
    /// is busy with the picture; it may change the game, which doesn't show in this picture any more.
    /// </summary>
    public void Draw(Game game, float interpolation, Action? meanwhile = null)
    {
        var width = game.Window.Width;
        var height = game.Window.Height;
        var drawing = game.Drawing;
        Quality = Quality.FromDetail(drawing.Detail, drawing.RenderScale);
        // Needs the Quality set just above, as does GetTargets further down.
        var scene = Collect(drawing, interpolation, Quality);
        UpdateGroundTextures(drawing);
        RemoveOldTargets(drawing.Cameras);
        passes.Clear();
        foreach (var camera in drawing.Cameras)
        {
            var targets = GetTargets(camera, (int)(camera.Viewport.Z * width), (int)(camera.Viewport.W * height));
            // Runs once, in the first window picture with a ground. The real DrawScene follows and
            // draws over what the warm-up left in the targets.
            if (groundTextures != null && !isWarmedUp && !IsOffscreen)
                WarmUp(scene, camera, targets);

            DrawScene(scene, camera, targets, groundTextures, camera.Thermal);
            // Viewports count Y from the top, OpenGL from the bottom. The upper half (Y 0, W 0.5)
            // of a window 800 high begins at (1 - 0 - 0.5) * 800 = 400.
            passes.Add(FinalPass.Plan(targets, camera, scene,
                new(camera.Viewport.X * width, (1 - camera.Viewport.Y - camera.Viewport.W) * height)));
        }

        // Looks at the first camera alone: if it covers the whole window, clearing would be
        // wasted. Without cameras this is false, so the window is cleared.
        var isFilled = drawing.Cameras is [{ Viewport: { X: 0, Y: 0, Z: 1, W: 1 } }, ..];
        // Hands the scenes to the driver, which can work on them while the overlay prepares.
        gl.Flush();
        Overlay?.Prepare(game, interpolation);

        // The scenes were drawn into the cameras' targets, so the output has to be bound again.
        BindFramebuffer(width, height);
        if (!isFilled)
            Clear(new(0.02f, 0.03f, 0.04f, 1));

        foreach (var pass in passes)
            Tools.Final.Draw(pass);

        BindFramebuffer(width, height);
        Overlay?.Draw(width, height);
        gl.Flush();
        // Starts once, after the first picture that has a camera.
        if (passes.Count > 0)
            laterMeshes ??= Mesh.MakeAllInBackground();

        meanwhile?.Invoke();
    }

    /// <summary>Takes a picture of a scene, on a transparent background.</summary>
    public SKImage Photograph(Game studio, int width, int height)
    {
        var drawing = studio.Drawing;
        // An interpolation of 1 shows the last frame itself.
        var scene = Collect(drawing, 1, Quality.Photo);
        using var targets = new CameraRenderTargets(gl, width, height, Quality.Photo, Tools.Shadow);
        using var ownGroundTextures = drawing.Ground is { } ground ? new GroundTextures(gl, ground, drawing.Atmosphere) : null;
        if (drawing.Cameras.Count > 0)
            DrawScene(scene, drawing.Cameras[0], targets, ownGroundTextures, drawing.Cameras[0].Thermal, isTransparent: true);

        // Snapshot reads whatever target is bound. The picture is larger than asked for, and the
        // resize below brings it to width x height.
        targets.Current.Bind();
        using var large = Snapshot.Take(gl, targets.Current.Width, targets.Current.Height, SKAlphaType.Premul);
        using var small = large.Resize(new SKSizeI(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return SKImage.FromBitmap(small);
    }

    /// <summary>
    /// The particles are one shared store that DrawScene reads, so a collected scene must be drawn
    /// before the next is collected. The share is set first because collecting fills the store.
    /// </summary>
    InterpolatedScene Collect(DrawList drawing, float interpolation, Quality quality)
    {
        particles.DrawnShare = quality.ParticleShare;
        drawing.Collect(particles, interpolation);
        // With an interpolation of 0.25 and a Delta of 0.02 s, the moment lies 0.75 * 0.02 = 0.015
        // s before Now.
        return new(drawing, interpolation, Time.Now - (1 - interpolation) * Time.Delta);
    }

    void BindFramebuffer(int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.Viewport(0, 0, (uint)width, (uint)height);
    }

    void UpdateGroundTextures(DrawList drawing)
    {
        // Without a ground before and now, neither side holds and nothing is made. A new
        // atmosphere that paints the ground alike keeps the textures.
        if (drawing.Ground != groundTextures?.Ground || (groundTextures != null && !drawing.Atmosphere.HasSameGroundPaint(groundTextures.Atmosphere)))
        {
            groundTextures?.Dispose();
            groundTextures = drawing.Ground is { } ground ? new(gl, ground, drawing.Atmosphere, IsOffscreen) : null;
            if (groundTextures != null && !IsOffscreen)
                GC.Collect();   // what building the scene has left, now and not in the middle of a fight
        }

        groundTextures?.PaintNewStrokes();
    }

    CameraRenderTargets GetTargets(Camera camera, int width, int height)
    {
        // A tiny or empty viewport still gets one pixel, which also keeps the aspect ratio in
        // DrawScene from dividing by zero.
        width = Math.Max(1, width);
        height = Math.Max(1, height);
        // Quality is a record and compares by value, so the fresh copy that FromDetail makes for a
        // capped scale doesn't discard the targets.
        if (targetsByCamera.TryGetValue(camera, out var targets) && (targets.Width, targets.Height, targets.Quality) == (width, height, Quality))
            return targets;

        targets?.Dispose();
        targets = new(gl, width, height, Quality, Tools.Shadow);
        targetsByCamera[camera] = targets;
        return targets;
    }

    void RemoveOldTargets(IReadOnlyList<Camera> cameras)
    {
        // Removing entries while enumerating is allowed for a Dictionary in current .NET; adding
        // them would throw.
        foreach (var camera in targetsByCamera.Keys)
            if (!cameras.Contains(camera))
            {
                targetsByCamera[camera].Dispose();
                targetsByCamera.Remove(camera);
            }
    }

    /// <summary>
    /// A driver builds a shader when it first draws with it, which takes several pictures' time. So the first battlefield
    /// is drawn unseen in every way that a battle asks for.
    /// </summary>
    void WarmUp(in InterpolatedScene scene, Camera camera, CameraRenderTargets targets)
    {
        isWarmedUp = true;
        foreach (var thermal in new[] { false, true })
        {
            DrawScene(scene, camera, targets, groundTextures, thermal);
            Tools.Models.WarmUp(thermal ? Outdoors.ThermalShader : Outdoors.NormalShader);
            Outdoors.Land.WarmUpWater(scene.Drawing.Atmosphere, thermal);
            Outdoors.Particles.WarmUp(thermal);
        }

        // Leaves the shadow map bound, so the shadow shader is warmed up with the depth target it
        // will really draw into. With oncePerFrame the drawing could be skipped and the wrong
        // target stay bound.
        targets.Shadows.Draw(scene, Tools.Models, includeStillModels: true, oncePerFrame: false);
        Tools.Models.WarmUp(Tools.Shadow);
        Tools.Final.WarmUp(targets, camera, scene);
    }

    void DrawScene(in InterpolatedScene scene, Camera camera, CameraRenderTargets targets, GroundTextures? ground, bool thermal, bool isTransparent = false)
    {
        var air = scene.Drawing.Atmosphere;
        var view = new View(camera, scene.Interpolation, targets.Width / (float)targets.Height, scene.Drawing.Ground);
        ground?.PaintVisiblePieces(view);
        var block = new ViewBlock(view, air, scene.Drawing.Ground, scene.Time, particles, camera.Effects);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
        if (air.IsHangar)
            Hangar.UpdateFloorShadow(scene);

        // Fit sets the projection and the frustum that drawing the shadows uses. The uniforms are
        // sent twice: ToShadow must be there for the shadows, while ViewProjection is known only
        // when Begin returns it.
        targets.Shadows.Fit(view, air);
        block.ToShadow = targets.Shadows.Projection;
        Tools.CameraUniforms.Set(block);
        // Thermal pictures skip the shadows. A hangar leaves still models out of the map and
        // redraws it for each picture.
        if (!thermal)
            targets.Shadows.Draw(scene, Tools.Models, includeStillModels: !air.IsHangar, oncePerFrame: targets.Quality.DrawsShadowsOncePerFrame && !air.IsHangar);

        // Must follow the shadows, which bind targets of their own.
        block.ViewProjection = targets.Begin(view, thermal);
        Tools.CameraUniforms.Set(block);
        var background = thermal ? new(0.1f) : air.FogColour * air.Exposure;
        // The default colour has an alpha of 0, which gives a photograph its transparent
        // background.
        Clear(isTransparent ? default : new(background, 1));
        if (air.IsHangar)
            Hangar.Draw(scene, view.Frustum, block);
        else
            DrawLandscape(scene, view, ground, targets.Current.Height, thermal);

        // Applies in a hangar too, where the first particles may be what makes the landscape
        // tools.
        if (particles.All.Count > 0)
            Outdoors.Particles.Draw(particles.All, view.Frustum, thermal);

        targets.End();
    }

    /// <summary>
    /// Still models, land, moving models and water follow in this order; without a ground, just the
    /// models are drawn. The height is that of the target, not the window, so pixelsPerMetre fits
    /// the render scale.
    /// </summary>
    void DrawLandscape(in InterpolatedScene scene, in View view, GroundTextures? ground, int height, bool thermal)
    {
        var shader = thermal ? Outdoors.ThermalShader : Outdoors.NormalShader;
        var pixelsPerMetre = view.GetPixelsPerMetre(height);
        Tools.Models.Draw(scene, view.Frustum, ModelMotion.Still, shader, pixelsPerMetre);
        if (ground != null)
            Outdoors.Land.Draw(ground, view, pixelsPerMetre, thermal);

        gl.Flush();   // lets a driver without a card draw these while it takes the others
        gl.Enable(EnableCap.CullFace);
        Tools.Models.Draw(scene, view.Frustum, ModelMotion.Moving, shader, pixelsPerMetre);
        if (ground != null)
            Outdoors.Land.DrawWater(scene.Drawing.Atmosphere, thermal);
    }

    void Clear(Vector4 colour)
    {
        gl.ClearColor(colour.X, colour.Y, colour.Z, colour.W);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    public void Dispose()
    {
        foreach (var targets in targetsByCamera.Values)
            targets.Dispose();

        // Reads the fields, as the properties would build missing tools just to dispose them. The
        // tools go last because the hangar borrows their models and uniforms. The overlay is
        // disposed here too, so its giver must not use it afterwards.
        foreach (var part in new IDisposable?[] { Overlay, groundTextures, hangar, outdoors, tools })
            part?.Dispose();
    }
}
