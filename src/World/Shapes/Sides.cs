namespace Kestrova.World.Shapes;

static class Sides
{
    /// Right (-X) and left (+X) of a model that looks along +Z.
    public static ReadOnlySpan<int> Both => [-1, 1];
}
