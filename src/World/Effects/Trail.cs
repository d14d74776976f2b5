namespace Kestrova.World;

/// <summary>White smoke along the path of a rocket, and the flame at its tail. The smoke outlives the rocket.</summary>
public sealed class Trail : Effect
{
    readonly TrailPath path = new();

    public float Size = 1;

    protected override void OnEnabled()
    {
        path.Clear();
        base.OnEnabled();
    }

    protected override void OnAfterFrame() => path.Add(Position);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (path.Count > 1)
            TrailSmoke.Leave(path, Size);
    }

    public override void Draw(Particles particles, float age)
    {
        var back = -Owner.Forward;
        particles.Beam(DrawnPosition + back * 2.6f * Size, DrawnPosition + back * 0.6f * Size, 0.32f * Size, new(1, 0.72f, 0.3f), 1);
        particles.Glow(DrawnPosition + back * 1.3f * Size, 1.5f * Size, new(1, 0.7f, 0.35f), 0.9f);
        path.Draw(particles, Size, Seed, Time.Now, rocketTail: DrawnPosition + back * Size);
    }
}
