namespace Kestrova.World.Shapes;

/// Three storeys of flats.
static class CityBlock
{
    const float Width = 14, Height = 9.3f, Depth = 11, Bays = 2.8f;

    /// Under a flat roof.
    public static MeshParts Build(int seed, uint walls)
    {
        var random = new Random(seed);
        var block = new MeshBuilder();
        FlatRoof.House(block, Width, Height, Depth, walls, 0x6c6862);
        FlatRoof.Clutter(block, random, Width, Depth, Height + .05f);
        block.SmallPartsFollow();
        Openings.Add(block, random, Width, Depth, Height, 0x77736b, spacing: Bays);
        return block.Bake(new(24, 4));
    }

    /// Of the old capital: coloured plaster, a cornice, and chimneys on a pitched roof.
    public static MeshParts Tenement(int seed, uint walls, uint roof, Surface cover)
    {
        var block = new MeshBuilder();
        block.At(0, 0, 0, yaw: 90);
        new Gable(Depth, Height, Width, RoofHeight: 2.8f).Add(block, walls, roof, Surface.Plaster, cover);
        block.AtOrigin().Paint(0x7a5544, Surface.Brick, heat: .46f)
            .Box(-4, Height + 1.2f, 1.6f, 1.5f, 2.2f, .8f).Box(3.4f, Height + 1.2f, -1.6f, 1.5f, 2.2f, .8f);
        block.SmallPartsFollow().Paint(0xc9c2b2, Surface.Concrete, heat: .46f).Box(0, 3.3f, 0, Width + .24f, .26f, Depth + .24f);
        Openings.Add(block, new(seed), Width, Depth, Height, 0xc9c2b2, spacing: Bays);
        return block.Bake(new(24, 4));
    }
}
