using SkiaSharp;

namespace Engine;

/// <summary>All that a picture is made of. The game fills it; the renderer only reads it.</summary>
public sealed partial class DrawList
{
    /// <summary>Its multiples, each without its whole part, spread evenly between 0 and 1.</summary>
    const float GoldenRatio = 0.618034f;

    readonly Game game;
    readonly List<Model> models = [];
    readonly List<Camera> cameras = [];
    readonly List<Effect> effects = [];
    readonly List<Animator> animators = [];
    int animatorsSoFar;

    internal DrawList(Game game) => this.game = game;

    public IReadOnlyList<Model> Models => models;
    public IReadOnlyList<Camera> Cameras => cameras;

    public Atmosphere Atmosphere = new();
    public Ground? Ground;

    /// <summary>The matrices of all bones, for each pose. Models name a pose by its index.</summary>
    public Matrix4x4[][] Poses = [];

    /// <summary>The driver's name for the graphics card; empty without a window.</summary>
    public string GraphicsCard = "";

    /// <summary>Set by the host to what the card can bear; it goes down when pictures come too late.</summary>
    public Detail Detail = Detail.Best;

    /// <summary>The largest scale at which scenes are drawn, against the window. Canvases always have its full resolution.</summary>
    public float RenderScale = 1;

    /// <summary>Called after pictures came too late.</summary>
    public Action? DetailLowered;

    /// <summary>Takes a picture of another game's scene; set by a host that can draw.</summary>
    public Func<Game, int, int, SKImage>? RenderToImage;

    /// <summary>Plays footage; set by a host that can draw.</summary>
    public Action<Footage>? PlayFootage;

    public void LowerDetail()
    {
        if (Detail == Detail.Light)
            return;

        Detail--;
        DetailLowered?.Invoke();
    }

    internal void Add(Model model)
    {
        model.drawIndex = models.Count;
        models.Add(model);
        ((IInterpolated)model).StoreTransform(game.FrameCount);
        TrackMovement(model.Owner);
    }

    internal void Remove(Model model)
    {
        var last = models[^1];
        models[model.drawIndex] = last;
        last.drawIndex = model.drawIndex;
        models.RemoveAt(models.Count - 1);
        model.drawIndex = -1;
    }

    internal void Add(Camera camera)
    {
        cameras.Add(camera);
        cameras.Sort((a, b) => a.Order.CompareTo(b.Order));
        camera.StoreTransform(game.FrameCount);
    }

    internal void Remove(Camera camera) => cameras.Remove(camera);

    internal void Add(Effect effect)
    {
        effect.drawIndex = effects.Count;
        effects.Add(effect);
        ((IInterpolated)effect).StoreTransform(game.FrameCount);
        TrackMovement(effect.Owner);
    }

    internal void Remove(Effect effect)
    {
        var last = effects[^1];
        effects[effect.drawIndex] = last;
        last.drawIndex = effect.drawIndex;
        effects.RemoveAt(effects.Count - 1);
        effect.drawIndex = -1;
    }

    /// <summary>Adds an animator. Returns where in its loops it starts, so that people don't march in step.</summary>
    internal float AddStaggered(Animator animator)
    {
        animators.Add(animator);
        if (animator.Poses != null)
            Poses = animator.Poses.BoneMatrices;

        var start = animatorsSoFar * GoldenRatio % 1;
        animatorsSoFar++;
        return start;
    }

    internal void Remove(Animator animator) => animators.Remove(animator);

    internal void Animate()
    {
        for (var i = 0; i < animators.Count; i++)
            animators[i].Step(game.clock.Delta);
    }

    /// <summary>The particles of all effects at a moment between the frame before (0) and the last one (1).</summary>
    public void Collect(Particles particles, float interpolation)
    {
        particles.Clear();
        particles.Wind = Atmosphere.Wind;
        particles.DustColour = Atmosphere.DustColour;
        foreach (var effect in effects)
            try { effect.DrawAt(interpolation, particles); }
            catch (Exception error) { game.Report(error); }
    }

    internal SKImage Photograph(int width, int height, Action build)
    {
        if (RenderToImage is not { } renderToImage)
            return SKImage.Create(new SKImageInfo(width, height));

        var studio = new Game();   // becomes the current game, into which Scene.Load loads
        try
        {
            Scene.Load("Picture", build);
            studio.Step();
            return renderToImage(studio, width, height);
        }
        finally
        {
            studio.Dispose();
            game.MakeCurrent();
        }
    }
}
