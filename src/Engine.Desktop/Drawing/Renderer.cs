using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// Draws what a game shows, at any moment between its last two frames.
public sealed unsafe class Renderer : IDisposable
{
    readonly GL gl;
    readonly Shader plain, withBones, warm, warmWithBones;
    readonly ModelLayer models;
    readonly GroundLayer land;
    readonly ParticleLayer fires;
    readonly HangarLayer hangar;
    readonly FinalPass final;
    readonly Texture surfaces;
    readonly Particles particles = new();
    readonly Dictionary<Camera, Film> films = [];
    readonly uint shared;
    GroundMap? map;

    public Quality Quality { get; set; } = Quality.Of("light");

    public Renderer(GL gl)
    {
        this.gl = gl;
        plain = new(gl, "model.vert", "model.frag");
        withBones = new(gl, "model.vert", "model.frag", "BONES");
        warm = new(gl, "model.vert", "model.frag", "THERMAL");
        warmWithBones = new(gl, "model.vert", "model.frag", "THERMAL", "BONES");
        (models, land, fires, final) = (new(gl), new(gl), new(gl), new(gl));
        hangar = new();
        surfaces = Texture.Layers(gl, SurfacePatterns.Size, SurfacePatterns.Count, SurfacePatterns.Make());
        surfaces.Bind(Slot.Surfaces);
        shared = gl.GenBuffer();
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, ViewBlock.Place, shared);
    }

    /// 'share' is how far the moment lies between the frame before and the last one.
    public void Draw(Game game, float share)
    {
        var (width, height) = (game.Window.Width, game.Window.Height);
        var drawing = game.Drawing;
        var moment = new Moment(drawing, share, Time.Now - (1 - share) * Time.Delta);
        particles.Budget = Quality.Particles;
        drawing.Collect(particles, share);
        UpdateMap(drawing);
        RemoveOldFilms(drawing.Cameras);

        foreach (var camera in drawing.Cameras)
            DrawScene(moment, camera, FilmOf(camera, (int)(camera.Part.Z * width), (int)(camera.Part.W * height)));

        BindWindow(0, 0, width, height);
        gl.ClearColor(.02f, .03f, .04f, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        foreach (var camera in drawing.Cameras)
        {
            var (film, part) = (films[camera], camera.Part);
            final.Draw(film, camera, drawing.Atmosphere, moment.Time, () =>
                BindWindow((int)(part.X * width), (int)((1 - part.Y - part.W) * height), film.Width, film.Height));
        }
    }

    void BindWindow(int x, int y, int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(x, y, (uint)width, (uint)height);
    }

    void UpdateMap(DrawList drawing)
    {
        if (drawing.Ground != map?.Ground || drawing.Atmosphere != map?.Air)
        {
            map?.Dispose();
            map = drawing.Ground is { } ground ? new(gl, ground, drawing.Atmosphere, 4096) : null;
        }
        map?.PaintNew();
    }

    Film FilmOf(Camera camera, int width, int height)
    {
        if (films.TryGetValue(camera, out var film) && (film.Width, film.Height, film.Quality) == (width, height, Quality))
            return film;
        film?.Dispose();
        return films[camera] = new(gl, Math.Max(1, width), Math.Max(1, height), Quality);
    }

    void RemoveOldFilms(IReadOnlyList<Camera> cameras)
    {
        if (films.Count > cameras.Count)
            foreach (var camera in films.Keys.Except(cameras).ToArray())
            {
                films[camera].Dispose();
                films.Remove(camera);
            }
    }

    void DrawScene(in Moment moment, Camera camera, Film film)
    {
        var drawing = moment.Drawing;
        var air = drawing.Atmosphere;
        var view = new View(camera, moment.Share, film.Width / (float)film.Height, drawing.Ground);
        var block = new ViewBlock(view, air, drawing.Ground, moment.Time, particles);
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);

        if (air.IsHangar)
            film.Shadows.FitHangar(air.ToSun);
        else
            film.Shadows.FitLand(view, air.ToSun);
        block.ToShadow = film.Shadows.Projection;
        Share(block);
        if (!camera.Thermal)
            film.Shadows.Draw(moment, models, withStill: !air.IsHangar);

        if (air.IsHangar)
            hangar.Prepare(moment);
        block.ToPicture = film.Begin(view, camera.Thermal);
        Share(block);
        Clear(air, camera.Thermal);
        if (air.IsHangar)
            hangar.Draw(moment, view.Sight);
        else
            models.Draw(moment, view.Sight, Which.All, camera.Thermal ? warm : plain, camera.Thermal ? warmWithBones : withBones);
        if (map != null)
            land.Draw(map, view, film.Height, camera.Thermal);
        fires.Draw(particles.All, view.Sight, camera.Thermal);
        film.End();
    }

    void Clear(Atmosphere air, bool thermal)
    {
        var sky = thermal ? new Vector3(.1f) : air.Fog * air.Exposure;
        gl.ClearColor(sky.X, sky.Y, sky.Z, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    void Share(ViewBlock block)
    {
        gl.BindBuffer(BufferTargetARB.UniformBuffer, shared);
        gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(ViewBlock), &block, BufferUsageARB.StreamDraw);
    }

    public void Dispose()
    {
        foreach (var film in films.Values)
            film.Dispose();
        map?.Dispose();
        foreach (var part in new IDisposable[] { plain, withBones, warm, warmWithBones, models, land, fires, final, surfaces })
            part.Dispose();
    }
}
