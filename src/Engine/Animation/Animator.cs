namespace Engine;

/// <summary>Plays clips by name: one for the whole body, and another over it from the chest up while the legs go on.</summary>
public sealed class Animator : Component
{
    struct Track
    {
        public Clip? Clip;
        public float Position;
        public bool Backwards;

        /// <summary>Moves on in the clip. False once a clip that doesn't loop has run through.</summary>
        public bool Advance(float seconds)
        {
            if (Clip is null)
                return false;

            Position += Backwards ? -seconds : seconds;
            if (Clip.Loops)
                Position %= Clip.Length;

            var runs = Position > 0 && Position < Clip.Length;
            Position = Math.Clamp(Position, 0, Clip.Length);
            return runs || Clip.Loops;
        }
    }

    readonly Dictionary<string, Clip> ownClips = [];
    readonly HashSet<string> switches = [];
    Track body;
    Track previousBody;
    Track upperBody;
    float fadeLeft;

    /// <summary>Where in their loops this animator's clips start, as a share of the length: people don't march in step.</summary>
    float stagger;

    public PoseSheet? Poses;

    /// <summary>The model that shows the poses; by default the first on this object or below.</summary>
    public Model? Model { get => field.NullIfDestroyed(); set; }

    /// <summary>2 plays everything twice as fast. Set it so that feet don't slide.</summary>
    public float Speed = 1;

    /// <summary>The clip that plays when the animator starts.</summary>
    public string InitialClip = "Idle";

    public string Current => body.Clip?.Name ?? "";

    /// <summary>The clip's length in seconds; 0 if there is no such clip.</summary>
    public float Length(string clip) => Find(clip)?.Length ?? 0;

    public void Add(Clip clip) => ownClips[clip.Name] = clip;

    Clip? Find(string clip) => ownClips.GetValueOrDefault(clip) ?? Poses?.Find(clip);

    /// <summary>Goes over to another clip. The one before is seen for half of the fade. A loop that plays already goes on.</summary>
    public void Play(string clip, float fade = 0.3f)
    {
        if (Find(clip) is not { } next || (next == body.Clip && next.Loops))
            return;

        previousBody = body;
        fadeLeft = fade / 2;
        body = new() { Clip = next, Position = next.Loops ? stagger * next.Length : 0 };
    }

    /// <summary>Plays a clip once from the chest up, while the legs go on.</summary>
    public void PlayUpperBody(string clip) => upperBody = new() { Clip = Find(clip) };

    /// <summary>Stays in the present pose until the next clip.</summary>
    public void Stop()
    {
        upperBody = default;
        body.Clip = null;
    }

    /// <summary>Turns a switch on or off, which plays the clip of its name forwards or backwards.</summary>
    public void Set(string name, bool isOn)
    {
        var hasChanged = isOn ? switches.Add(name) : switches.Remove(name);
        if (!hasChanged || Find(name) is not { } clip)
            return;

        var start = isOn ? 0 : clip.Length;
        if (body.Clip == clip)
            start = body.Position;

        body = new() { Clip = clip, Position = start, Backwards = !isOn };
    }

    protected internal override void OnEnabled()
    {
        Model ??= GetBelow<Model>();
        stagger = Owner.game.Drawing.AddStaggered(this);
        if (body.Clip is null)
            Play(InitialClip, 0);
        else if (body.Clip.Loops)
            body.Position = stagger * body.Clip.Length;   // the clip began before `stagger` was known

        Show();
    }

    protected internal override void OnDisabled() => Owner.game.Drawing.Remove(this);

    internal void Step(float seconds)
    {
        seconds *= Speed;
        fadeLeft -= seconds;
        previousBody.Advance(seconds);
        body.Advance(seconds);
        if (upperBody.Clip != null && !upperBody.Advance(seconds))
            upperBody = default;

        Show();
    }

    void Show()
    {
        var shown = fadeLeft > 0 && previousBody.Clip != null ? previousBody : body;
        if (shown.Clip is not { } clip)
            return;

        clip.Move?.Invoke(Owner, shown.Position / clip.Length);
        if (clip.PoseCount == 0 || Model is not { } model)
            return;

        var poseOffset = clip.GetPoseOffset(shown.Position);
        model.PoseIndex = upperBody.Clip is { } upperClip && upperClip.FirstPoseIndexByLegClip.TryGetValue(clip, out var first)
            ? first + poseOffset * upperClip.PoseCount + upperClip.GetPoseOffset(upperBody.Position)
            : clip.FirstPoseIndex + poseOffset;
    }
}
