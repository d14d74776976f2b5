namespace Engine;

/// Something drawn as a pure function of its age and a seed: nothing is stored, so pause, slow motion and a missed
/// frame cost nothing.
public abstract class Effect : Component, IPosed
{
    internal int drawnAt = -1;
    float startedAt, stoppedAt;
    Vector3 before, now;

    public int Seed;

    /// Waits for Play instead of starting with its object.
    public bool Waits;

    /// Seconds by which the effect began before its object came: a fire that burns already has its column of smoke.
    public float HeadStart;

    public bool IsPlaying { get; private set; }
    public float Age => Time.Now - startedAt;

    /// Where its object stands in the picture that is being drawn.
    public Vector3 Place { get; private set; }

    public abstract void Draw(Particles to, float age);

    /// Plays the effect from the beginning.
    public void Play()
    {
        (IsPlaying, startedAt, stoppedAt) = (true, Time.Now - HeadStart, float.MaxValue);
        owner?.game.Drawing.Moved(owner);
    }

    /// Ends the source: no new particles come, and the present ones go their way.
    public void Stop()
    {
        if (IsPlaying)
            (IsPlaying, stoppedAt) = (false, Time.Now);
    }

    /// Stops, and nothing is left of it.
    public void Clear() => (IsPlaying, startedAt, stoppedAt) = (false, 0, float.MinValue);

    bool IsCleared => stoppedAt == float.MinValue;

    /// Whether the source of a lasting effect ran when a particle of this age came out of it.
    protected bool Ran(float age, float particleAge) =>
        particleAge <= age && startedAt + age - particleAge <= stoppedAt;

    protected internal override void OnEnabled()
    {
        if (Waits)
            Clear();
        else
            Play();
        Owner.game.Drawing.Add(this);
    }

    protected internal override void OnDisabled() => Owner.game.Drawing.Remove(this);

    void IPosed.TakePose(long frame)
    {
        if (IsCleared)
        {
            now = default;
            return;
        }
        var place = Position;
        before = frame == Owner.warpedAt || now == default ? place : now;
        now = place;
    }

    internal void DrawAt(float share, Particles into)
    {
        if (IsCleared)
            return;
        Place = Vector3.Lerp(before, now, share);
        Draw(into, MathF.Max(0, Age - (1 - share) * Time.Delta));
    }
}
