namespace Kestrova.World.Shapes;

static class Sides
{
    /// <summary>Right (-X) and left (+X) of a model that looks along +Z.</summary>
    public static ReadOnlySpan<int> Both => [-1, 1];
}
