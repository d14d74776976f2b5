namespace Engine;

/// <summary>
/// Something drawn as a pure function of its age and a seed: nothing is stored, so pause, slow motion and a missed
/// frame cost nothing.
/// </summary>
public abstract class Effect : Component, IInterpolated
{
    internal int drawIndex = -1;
    float startedAt;
    float stoppedAt;
    Vector3 previousPosition;
    Vector3 currentPosition;   // default after Clear: the effect must not glide there from its old place

    public int Seed;

    /// <summary>Waits for Play instead of starting with its object.</summary>
    public bool StartsManually;

    /// <summary>Seconds by which the effect began before its object came: a fire that burns already has its column of smoke.</summary>
    public float PrewarmSeconds;

    public bool IsPlaying { get; private set; }
    public float Age => Time.Now - startedAt;

    /// <summary>Where its object stands in the picture that is being drawn.</summary>
    public Vector3 DrawnPosition { get; private set; }

    public abstract void Draw(Particles particles, float age);

    /// <summary>Plays the effect from the beginning.</summary>
    public void Play()
    {
        IsPlaying = true;
        startedAt = Time.Now - PrewarmSeconds;
        stoppedAt = float.MaxValue;
        Owner?.game.Drawing.MarkMoved(Owner);
    }

    /// <summary>Ends the source: no new particles come, and the present ones go their way.</summary>
    public void Stop()
    {
        if (IsPlaying)
        {
            IsPlaying = false;
            stoppedAt = Time.Now;
        }
    }

    /// <summary>Stops, and nothing is left of it.</summary>
    public void Clear()
    {
        IsPlaying = false;
        startedAt = 0;
        stoppedAt = float.MinValue;
    }

    bool IsCleared => stoppedAt == float.MinValue;

    /// <summary>Whether the source of a lasting effect ran when a particle of this age came out of it.</summary>
    protected bool WasEmitting(float age, float particleAge) =>
        particleAge <= age && startedAt + age - particleAge <= stoppedAt;

    protected internal override void OnEnabled()
    {
        if (StartsManually)
            Clear();
        else
            Play();

        Owner.game.Drawing.Add(this);
    }

    protected internal override void OnDisabled() => Owner.game.Drawing.Remove(this);

    void IInterpolated.StoreTransform(long frame)
    {
        if (IsCleared)
        {
            currentPosition = default;
            return;
        }

        var position = Position;
        previousPosition = frame == Owner.warpFrame || currentPosition == default ? position : currentPosition;
        currentPosition = position;
    }

    internal void DrawAt(float interpolation, Particles particles)
    {
        if (IsCleared)
            return;

        DrawnPosition = Vector3.Lerp(previousPosition, currentPosition, interpolation);
        Draw(particles, MathF.Max(0, Age - (1 - interpolation) * Time.Delta));
    }
}
