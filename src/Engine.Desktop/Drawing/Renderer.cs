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
    readonly Dictionary<Camera, Film> films = [];
    readonly List<FinalPass.PassInput> shots = [];
    readonly uint window;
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
        hangarPatterns = Task.Run(HangarPatterns.Make);   // the menu begins in one
    }

    /// <summary>Draws aside, into a picture instead of the window.</summary>
    internal Renderer(GL gl, Renderer source, RenderTarget picture)
    {
        this.gl = gl;
        patterns = source.patterns;
        hangarPatterns = source.hangarPatterns;
        window = picture.id;
    }

    bool IsOffscreen => window != 0;

    SceneTools Tools => tools ??= new(gl, patterns.Result, window);
    LandscapeTools Outdoors => outdoors ??= new(gl);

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
        RemoveOldFilms(drawing.Cameras);
        shots.Clear();
        foreach (var camera in drawing.Cameras)
        {
            var film = FilmOf(camera, (int)(camera.Viewport.Z * width), (int)(camera.Viewport.W * height));
            if (map != null && !isWarmedUp && !IsOffscreen)
                WarmUp(moment, camera, film);

            DrawScene(moment, camera, film, map, camera.Thermal);
            shots.Add(FinalPass.Plan(film, camera, moment,
                new(camera.Viewport.X * width, (1 - camera.Viewport.Y - camera.Viewport.W) * height)));
        }

        var isFilled = drawing.Cameras is [{ Viewport: { X: 0, Y: 0, Z: 1, W: 1 } }, ..];
        gl.Flush();
        Overlay?.Prepare(game, share);

        BindWindow(width, height);
        if (!isFilled)
            Clear(new(0.02f, 0.03f, 0.04f, 1));

        foreach (var shot in shots)
            Tools.Final.Draw(shot);

        BindWindow(width, height);
        Overlay?.Draw(width, height);
        gl.Flush();
        if (shots.Count > 0)
            laterMeshes ??= Mesh.MakeAllInBackground();

        meanwhile?.Invoke();
    }

    /// <summary>A picture of a scene, clear where nothing stands.</summary>
    public SKImage Photograph(Game studio, int width, int height)
    {
        var drawing = studio.Drawing;
        var moment = Collect(drawing, 1, Quality.Photo);
        using var film = new Film(gl, width, height, Quality.Photo, Tools.Shadow);
        using var ownMap = drawing.Ground is { } ground ? new GroundMap(gl, ground, drawing.Atmosphere) : null;
        if (drawing.Cameras.Count > 0)
            DrawScene(moment, drawing.Cameras[0], film, ownMap, drawing.Cameras[0].Thermal, isClear: true);

        film.Picture.Bind();
        using var large = Snapshot.Take(gl, film.Picture.Width, film.Picture.Height, SKAlphaType.Premul);
        using var small = large.Resize(new SKSizeI(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return SKImage.FromBitmap(small);
    }

    Moment Collect(DrawList drawing, float share, Quality quality)
    {
        particles.Budget = quality.ParticleShare;
        drawing.Collect(particles, share);
        return new(drawing, share, Time.Now - (1 - share) * Time.Delta);
    }

    void BindWindow(int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, window);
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

    Film FilmOf(Camera camera, int width, int height)
    {
        width = Math.Max(1, width);
        height = Math.Max(1, height);
        if (films.TryGetValue(camera, out var film) && (film.Width, film.Height, film.Quality) == (width, height, Quality))
            return film;

        film?.Dispose();
        film = new(gl, width, height, Quality, Tools.Shadow);
        films[camera] = film;
        return film;
    }

    void RemoveOldFilms(IReadOnlyList<Camera> cameras)
    {
        foreach (var camera in films.Keys)
            if (!cameras.Contains(camera))
            {
                films[camera].Dispose();
                films.Remove(camera);
            }
    }

    /// <summary>
    /// A driver builds a shader when it first draws with it, which takes several pictures' time. So the first battlefield
    /// is drawn unseen in every way that a battle asks for.
    /// </summary>
    void WarmUp(in Moment moment, Camera camera, Film film)
    {
        isWarmedUp = true;
        foreach (var thermal in new[] { false, true })
        {
            DrawScene(moment, camera, film, map, thermal);
            Tools.Models.WarmUp(thermal ? Outdoors.ThermalShader : Outdoors.NormalShader);
            Outdoors.Land.WarmUpWater(moment.Drawing.Atmosphere, thermal);
            Outdoors.Particles.WarmUp(thermal);
        }

        film.Shadows.Draw(moment, Tools.Models, withStill: true, mayWait: false);
        Tools.Models.WarmUp(Tools.Shadow);
        Tools.Final.WarmUp(film, camera, moment);
    }

    void DrawScene(in Moment moment, Camera camera, Film film, GroundMap? ground, bool thermal, bool isClear = false)
    {
        var air = moment.Drawing.Atmosphere;
        var view = new View(camera, moment.Share, film.Width / (float)film.Height, moment.Drawing.Ground);
        ground?.PaintSeen(view);
        var block = new ViewBlock(view, air, moment.Drawing.Ground, moment.Time, particles, camera.Effects);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
        if (air.IsHangar)
            (hangar ??= new(gl, Tools.Models, Tools.SharedView, hangarPatterns.Result)).PrepareShade(moment);

        film.Shadows.Fit(view, air);
        block.ToShadow = film.Shadows.Projection;
        Tools.SharedView.Set(block);
        if (!thermal)
            film.Shadows.Draw(moment, Tools.Models, withStill: !air.IsHangar, mayWait: film.Quality.SparesShadows && !air.IsHangar);

        block.ViewProjection = film.Begin(view, thermal);
        Tools.SharedView.Set(block);
        Clear(isClear ? default : new(thermal ? new(0.1f) : air.Fog * air.Exposure, 1));
        if (air.IsHangar)
            hangar!.Draw(moment, view.Frustum, block);
        else
            DrawLandscape(moment, view, ground, film.Picture.Height, thermal);

        if (particles.All.Count > 0)
            Outdoors.Particles.Draw(particles.All, view.Frustum, thermal);

        film.End();
    }

    void DrawLandscape(in Moment moment, in View view, GroundMap? ground, int height, bool thermal)
    {
        var shader = thermal ? Outdoors.ThermalShader : Outdoors.NormalShader;
        var sharpness = view.GetPixelsPerMetre(height);
        Tools.Models.Draw(moment, view.Frustum, ModelMotion.Still, shader, sharpness);
        if (ground != null)
            Outdoors.Land.Draw(ground, view, sharpness, thermal);

        gl.Flush();   // lets a driver without a card draw these while it takes the others
        gl.Enable(EnableCap.CullFace);
        Tools.Models.Draw(moment, view.Frustum, ModelMotion.Moving, shader, sharpness);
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
        foreach (var film in films.Values)
            film.Dispose();

        foreach (var part in new IDisposable?[] { Overlay, map, hangar, outdoors, tools })
            part?.Dispose();
    }
}
