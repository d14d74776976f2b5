namespace Kestrova.World;

/// <summary>A ring on the ground: how far the chosen weapon reaches around its aim, or a place that a mission's rules name. Its diameter is the object's scale.</summary>
public sealed class GroundRing : Effect, IColoured
{
    const int StrokeCount = 24;

    public Vector3 Colour { get; set; } = new(1, 0.7f, 0.24f);
    public float Strength = 1;

    public override void Draw(Particles particles, float age)
    {
        var radius = Owner.Scale.X / 2;
        if (radius < 1)
            return;

        var width = 0.16f + radius * 0.01f;
        for (var i = 0; i < StrokeCount; i++)
            particles.Beam(GetPoint(i, radius), GetPoint(i + 0.55f, radius), width, Colour, Strength);
    }

    Vector3 GetPoint(float stroke, float radius)
    {
        var (sin, cos) = MathF.SinCos(stroke * MathF.Tau / StrokeCount);
        var x = DrawnPosition.X + cos * radius;
        var z = DrawnPosition.Z + sin * radius;
        return Game.Current.Drawing.Ground?.PointAt(x, z, above: 0.25f) ?? new(x, DrawnPosition.Y + 0.25f, z);
    }
}
