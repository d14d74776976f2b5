namespace Kestrova.World.Shapes;

/// Three storeys of flats; some windows are lit.
static class CityBlock
{
    const float Width = 14, Height = 9.3f, Depth = 11;

    public static MeshParts Build(int seed, float lit)
    {
        var random = new Random(seed);
        var block = new MeshBuilder();
        FlatRoof.House(block, Width, Height, Depth, seed % 2 == 0 ? 0x8d8880u : 0x9b8f80u, 0x6c6862);
        FlatRoof.Clutter(block, random, Width, Depth, Height + .05f);
        block.SmallPartsFollow();
        Openings.Add(block, random, Width, Depth, Height, 0x77736b, lit, spacing: 2.8f);
        return block.Bake(new(24, 4));
    }
}
