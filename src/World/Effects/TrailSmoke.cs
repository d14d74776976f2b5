namespace Kestrova.World;

/// <summary>What is left in the air when a rocket is gone.</summary>
sealed class TrailSmoke : Effect
{
    const float Duration = 2.5f;

    readonly TrailPath path = new();
    float size;

    public static void Leave(TrailPath source, float size)
    {
        var smoke = new SceneObject("Smoke").Add<TrailSmoke>(s => s.size = size);
        source.CopyTo(smoke.path);
        smoke.After(Duration, smoke.Vanish);
    }

    void Vanish() => Owner.Destroy();

    public override void Draw(Particles particles, float age) => path.Draw(particles, size, Seed, Time.Now);
}
