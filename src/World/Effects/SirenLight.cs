namespace Kestrova.World;

/// <summary>Shows from afar how a siren is doing: violet when a shot can wake it, red and turning while it wails, dark while it rests.</summary>
public sealed class SirenLight : Effect
{
    const float TurnsPerSecond = 0.8f;

    /// <summary>Metres that its beams reach.</summary>
    const float BeamLength = 11;

    static readonly Vector3 violet = new(0.62f, 0.3f, 1);
    static readonly Vector3 red = new(1, 0.16f, 0.08f);

    Siren siren = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        siren = GetAbove<Siren>()!;
    }

    public override void Draw(Particles particles, float age)
    {
        if (siren.IsWailing)
            DrawBeams(particles, age);
        else if (siren.IsReady)
        {
            particles.Glow(DrawnPosition, 3 + 0.8f * MathF.Sin(age * 3), violet, 1);
            particles.Light(DrawnPosition, 2.5f, violet);
        }
    }

    void DrawBeams(Particles particles, float age)
    {
        particles.Glow(DrawnPosition, 4, red, 1);
        particles.Light(DrawnPosition, 3.5f, red);
        var (sin, cos) = MathF.SinCos(age * TurnsPerSecond * MathF.Tau);
        foreach (var side in Shapes.Sides.Both)
            particles.Beam(DrawnPosition, DrawnPosition + new Vector3(sin * side * BeamLength, -2.5f, cos * side * BeamLength), 1.6f, red, 0.5f);
    }
}
