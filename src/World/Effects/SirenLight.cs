namespace Kestrova.World;

/// <summary>Shows from afar how a siren is doing: violet when a shot can wake it, red and turning while it wails, dark while it rests.</summary>
public sealed class SirenLight : Effect
{
    /// <summary>Turns a second, and metres that its beams reach.</summary>
    const float Turns = 0.8f, Beams = 11;

    static readonly Vector3 violet = new(0.62f, 0.3f, 1);
    static readonly Vector3 red = new(1, 0.16f, 0.08f);

    Siren siren = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        siren = GetAbove<Siren>()!;
    }

    public override void Draw(Particles to, float age)
    {
        if (siren.IsWailing)
            Turn(to, age);
        else if (siren.IsReady)
        {
            to.Glow(Place, 3 + 0.8f * MathF.Sin(age * 3), violet, 1);
            to.Light(Place, 2.5f, violet);
        }
    }

    void Turn(Particles to, float age)
    {
        to.Glow(Place, 4, red, 1);
        to.Light(Place, 3.5f, red);
        var (sin, cos) = MathF.SinCos(age * Turns * MathF.Tau);
        foreach (var side in Shapes.Sides.Both)
            to.Beam(Place, Place + new Vector3(sin * side * Beams, -2.5f, cos * side * Beams), 1.6f, red, 0.5f);
    }
}
