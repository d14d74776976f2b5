namespace Engine;

/// All that a picture is made of. The game fills it; whoever draws only reads it.
public sealed class DrawList
{
    readonly Game game;
    readonly List<Model> models = [];
    readonly List<Camera> cameras = [];
    readonly List<Effect> effects = [];
    readonly List<Animator> animators = [];
    int animatorsSoFar;

    internal DrawList(Game game) => this.game = game;

    public IReadOnlyList<Model> Models => models;
    public IReadOnlyList<Camera> Cameras => cameras;
    public IReadOnlyList<Effect> Effects => effects;

    public Atmosphere Atmosphere = new();
    public Ground? Ground;

    /// Bone matrices by row; models name a row.
    public Matrix4x4[][] Poses = [];

    /// Craters and other marks since the last picture, painted into the ground for good.
    public readonly List<Stroke> Scars = [];

    internal void Add(Model model)
    {
        model.drawnAt = models.Count;
        models.Add(model);
        model.TakePose(game.frame);
    }

    internal void Remove(Model model)
    {
        var last = models[^1];
        models[model.drawnAt] = last;
        last.drawnAt = model.drawnAt;
        models.RemoveAt(models.Count - 1);
        model.drawnAt = -1;
    }

    internal void Add(Camera camera)
    {
        cameras.Add(camera);
        cameras.Sort((a, b) => a.Order.CompareTo(b.Order));
        camera.TakePose(game.frame);
    }

    internal void Remove(Camera camera) => cameras.Remove(camera);
    internal void Add(Effect effect) => effects.Add(effect);
    internal void Remove(Effect effect) => effects.Remove(effect);

    /// Answers where in its loops it starts, so that people don't march in step.
    internal float Add(Animator animator)
    {
        animators.Add(animator);
        if (animator.Poses != null)
            Poses = animator.Poses.Rows;
        return animatorsSoFar++ * .618034f % 1;
    }

    internal void Remove(Animator animator) => animators.Remove(animator);

    internal void Animate()
    {
        for (var i = 0; i < animators.Count; i++)
            animators[i].Step(game.clock.Delta);
    }

    internal void TakePoses()
    {
        foreach (var model in models)
            model.TakePose(game.frame);
        foreach (var camera in cameras)
            camera.TakePose(game.frame);
    }
}
