namespace Kestrova.World;

/// <summary>What is left in the air when a rocket is gone.</summary>
sealed class TrailSmoke : Effect
{
    const float Lasts = 2.5f;

    readonly TrailWay way = new();
    float size;

    public static void Leave(TrailWay from, float size)
    {
        var smoke = new SceneObject("Smoke").Add<TrailSmoke>(s => s.size = size);
        from.CopyTo(smoke.way);
        smoke.After(Lasts, nameof(Vanish));
    }

    void Vanish() => Owner.Destroy();

    public override void Draw(Particles to, float age) => way.Draw(to, size, Seed, Time.Now);
}
