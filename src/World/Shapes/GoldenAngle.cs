namespace Kestrova.World.Shapes;

/// <summary>Things that each turn on by this angle spread evenly around a circle, however many there are.</summary>
static class GoldenAngle
{
    public const float Radians = 2.39996f;
}
