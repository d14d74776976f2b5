namespace Kestrova.World;

/// <summary>White smoke along the way that a rocket really flew, and the flame at its tail. The smoke outlives the rocket.</summary>
public sealed class Trail : Effect
{
    readonly TrailWay way = new();

    public float Size = 1;

    protected override void OnEnabled()
    {
        way.Clear();
        base.OnEnabled();
    }

    protected override void OnAfterFrame() => way.Add(Position);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (way.Count > 1)
            TrailSmoke.Leave(way, Size);
    }

    public override void Draw(Particles to, float age)
    {
        var back = -Owner.Forward;
        to.Beam(Place + back * 2.6f * Size, Place + back * 0.6f * Size, 0.32f * Size, new(1, 0.72f, 0.3f), 1);
        to.Glow(Place + back * 1.3f * Size, 1.5f * Size, new(1, 0.7f, 0.35f), 0.9f);
        way.Draw(to, Size, Seed, Time.Now, head: Place + back * Size);
    }
}
