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
    readonly Dictionary<Camera, CameraPictures> picturesByCamera = [];
    readonly List<FinalPass.PassInput> passes = [];

    /// <summary>Where the pictures go; 0 is the window.</summary>
    readonly uint framebuffer;
    SceneTools? tools;
    LandscapeTools? outdoors;
    HangarLayer? hangar;
    GroundMap? map;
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
        patterns = source.patterns;
        hangarPatterns = source.hangarPatterns;
        framebuffer = picture.Id;
    }

    bool IsOffscreen => framebuffer != 0;

    SceneTools Tools => tools ??= new(gl, patterns.Result, framebuffer);
    LandscapeTools Outdoors => outdoors ??= new(gl);
    HangarLayer Hangar => hangar ??= new(gl, Tools.Models, Tools.SharedView, hangarPatterns.Result);

    /// <summary>
    /// <paramref name="share"/> is how far the moment lies between the frame before and the last one. <paramref name="meanwhile"/> runs while the driver
    /// is busy with the picture; it may change the game, which doesn't show in this picture any more.
    /// </summary>
    public void Draw(Game game, float share, Action? meanwhile = null)
    {
        var width = game.Window.Width;
        var height = game.Window.Height;
        var drawing = game.Drawing;
        Quality = Quality.FromDetail(drawing.Detail, drawing.RenderScale);
        var moment = Collect(drawing, share, Quality);
        UpdateMap(drawing);
        RemoveOldPictures(drawing.Cameras);
        passes.Clear();
        foreach (var camera in drawing.Cameras)
        {
            var pictures = GetPictures(camera, (int)(camera.Viewport.Z * width), (int)(camera.Viewport.W * height));
            if (map != null && !isWarmedUp && !IsOffscreen)
                WarmUp(moment, camera, pictures);

            DrawScene(moment, camera, pictures, map, camera.Thermal);
            passes.Add(FinalPass.Plan(pictures, camera, moment,
                new(camera.Viewport.X * width, (1 - camera.Viewport.Y - camera.Viewport.W) * height)));
        }

        var isFilled = drawing.Cameras is [{ Viewport: { X: 0, Y: 0, Z: 1, W: 1 } }, ..];
        gl.Flush();
        Overlay?.Prepare(game, share);

        BindFramebuffer(width, height);
        if (!isFilled)
            Clear(new(0.02f, 0.03f, 0.04f, 1));

        foreach (var pass in passes)
            Tools.Final.Draw(pass);

        BindFramebuffer(width, height);
        Overlay?.Draw(width, height);
        gl.Flush();
        if (passes.Count > 0)
            laterMeshes ??= Mesh.MakeAllInBackground();

        meanwhile?.Invoke();
    }

    /// <summary>Takes a picture of a scene, on a transparent background.</summary>
    public SKImage Photograph(Game studio, int width, int height)
    {
        var drawing = studio.Drawing;
        var moment = Collect(drawing, 1, Quality.Photo);
        using var pictures = new CameraPictures(gl, width, height, Quality.Photo, Tools.Shadow);
        using var ownMap = drawing.Ground is { } ground ? new GroundMap(gl, ground, drawing.Atmosphere) : null;
        if (drawing.Cameras.Count > 0)
            DrawScene(moment, drawing.Cameras[0], pictures, ownMap, drawing.Cameras[0].Thermal, isTransparent: true);

        pictures.Current.Bind();
        using var large = Snapshot.Take(gl, pictures.Current.Width, pictures.Current.Height, SKAlphaType.Premul);
        using var small = large.Resize(new SKSizeI(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return SKImage.FromBitmap(small);
    }

    Moment Collect(DrawList drawing, float share, Quality quality)
    {
        particles.Budget = quality.ParticleShare;
        drawing.Collect(particles, share);
        return new(drawing, share, Time.Now - (1 - share) * Time.Delta);
    }

    void BindFramebuffer(int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.Viewport(0, 0, (uint)width, (uint)height);
    }

    void UpdateMap(DrawList drawing)
    {
        if (drawing.Ground != map?.Ground || (map != null && !drawing.Atmosphere.HasSameGroundPaint(map.Air)))
        {
            map?.Dispose();
            map = drawing.Ground is { } ground ? new(gl, ground, drawing.Atmosphere, IsOffscreen) : null;
            if (map != null && !IsOffscreen)
                GC.Collect();   // what building the scene has left, now and not in the middle of a fight
        }

        map?.PaintNew();
    }

    CameraPictures GetPictures(Camera camera, int width, int height)
    {
        width = Math.Max(1, width);
        height = Math.Max(1, height);
        if (picturesByCamera.TryGetValue(camera, out var pictures) && (pictures.Width, pictures.Height, pictures.Quality) == (width, height, Quality))
            return pictures;

        pictures?.Dispose();
        pictures = new(gl, width, height, Quality, Tools.Shadow);
        picturesByCamera[camera] = pictures;
        return pictures;
    }

    void RemoveOldPictures(IReadOnlyList<Camera> cameras)
    {
        foreach (var camera in picturesByCamera.Keys)
            if (!cameras.Contains(camera))
            {
                picturesByCamera[camera].Dispose();
                picturesByCamera.Remove(camera);
            }
    }

    /// <summary>
    /// A driver builds a shader when it first draws with it, which takes several pictures' time. So the first battlefield
    /// is drawn unseen in every way that a battle asks for.
    /// </summary>
    void WarmUp(in Moment moment, Camera camera, CameraPictures pictures)
    {
        isWarmedUp = true;
        foreach (var thermal in new[] { false, true })
        {
            DrawScene(moment, camera, pictures, map, thermal);
            Tools.Models.WarmUp(thermal ? Outdoors.ThermalShader : Outdoors.NormalShader);
            Outdoors.Land.WarmUpWater(moment.Drawing.Atmosphere, thermal);
            Outdoors.Particles.WarmUp(thermal);
        }

        pictures.Shadows.Draw(moment, Tools.Models, withStill: true, oncePerFrame: false);
        Tools.Models.WarmUp(Tools.Shadow);
        Tools.Final.WarmUp(pictures, camera, moment);
    }

    void DrawScene(in Moment moment, Camera camera, CameraPictures pictures, GroundMap? ground, bool thermal, bool isTransparent = false)
    {
        var air = moment.Drawing.Atmosphere;
        var view = new View(camera, moment.Share, pictures.Width / (float)pictures.Height, moment.Drawing.Ground);
        ground?.PaintSeen(view);
        var block = new ViewBlock(view, air, moment.Drawing.Ground, moment.Time, particles, camera.Effects);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
        if (air.IsHangar)
            Hangar.PrepareShade(moment);

        pictures.Shadows.Fit(view, air);
        block.ToShadow = pictures.Shadows.Projection;
        Tools.SharedView.Set(block);
        if (!thermal)
            pictures.Shadows.Draw(moment, Tools.Models, withStill: !air.IsHangar, oncePerFrame: pictures.Quality.DrawsShadowsOncePerFrame && !air.IsHangar);

        block.ViewProjection = pictures.Begin(view, thermal);
        Tools.SharedView.Set(block);
        var background = thermal ? new(0.1f) : air.Fog * air.Exposure;
        Clear(isTransparent ? default : new(background, 1));
        if (air.IsHangar)
            Hangar.Draw(moment, view.Frustum, block);
        else
            DrawLandscape(moment, view, ground, pictures.Current.Height, thermal);

        if (particles.All.Count > 0)
            Outdoors.Particles.Draw(particles.All, view.Frustum, thermal);

        pictures.End();
    }

    void DrawLandscape(in Moment moment, in View view, GroundMap? ground, int height, bool thermal)
    {
        var shader = thermal ? Outdoors.ThermalShader : Outdoors.NormalShader;
        var pixelsPerMetre = view.GetPixelsPerMetre(height);
        Tools.Models.Draw(moment, view.Frustum, ModelMotion.Still, shader, pixelsPerMetre);
        if (ground != null)
            Outdoors.Land.Draw(ground, view, pixelsPerMetre, thermal);

        gl.Flush();   // lets a driver without a card draw these while it takes the others
        gl.Enable(EnableCap.CullFace);
        Tools.Models.Draw(moment, view.Frustum, ModelMotion.Moving, shader, pixelsPerMetre);
        if (ground != null)
            Outdoors.Land.DrawWater(moment.Drawing.Atmosphere, thermal);
    }

    void Clear(Vector4 colour)
    {
        gl.ClearColor(colour.X, colour.Y, colour.Z, colour.W);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    public void Dispose()
    {
        foreach (var pictures in picturesByCamera.Values)
            pictures.Dispose();

        foreach (var part in new IDisposable?[] { Overlay, map, hangar, outdoors, tools })
            part?.Dispose();
    }
}
