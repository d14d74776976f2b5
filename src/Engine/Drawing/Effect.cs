namespace Engine;

/// Something drawn as a pure function of its age and a seed: nothing is stored, so pause, slow motion and a missed
/// frame cost nothing.
public abstract class Effect : Component
{
    float startedAt;
    Vector3 before, now;

    public int Seed;
    public float Age => Time.Now - startedAt;

    /// Where its object stands in the picture that is being drawn.
    public Vector3 Place { get; private set; }

    public abstract void Draw(Particles to, float age);

    protected internal override void OnEnabled()
    {
        startedAt = Time.Now;
        Owner.game.Drawing.Add(this);
    }

    protected internal override void OnDisabled() => Owner.game.Drawing.Remove(this);

    internal void TakePose(long frame)
    {
        var place = Position;
        before = frame == Owner.warpedAt || Age == 0 ? place : now;
        now = place;
    }

    internal void DrawAt(float share, Particles into)
    {
        Place = Vector3.Lerp(before, now, share);
        Draw(into, MathF.Max(0, Age - (1 - share) * Time.Delta));
    }
}
