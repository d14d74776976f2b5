namespace Kestrova.World.Shapes;

/// <summary>Three storeys of flats.</summary>
static class CityBlock
{
    const float Width = 14;
    const float Height = 9.3f;
    const float Depth = 11;
    const float BaySpacing = 2.8f;

    /// <summary>A block of flats under a flat roof.</summary>
    public static MeshData Build(int seed, uint walls)
    {
        var random = new Random(seed);
        var block = new MeshBuilder();
        FlatRoof.AddHouse(block, Width, Height, Depth, walls, roof: 0x6c6862);
        FlatRoof.AddClutter(block, random, Width, Depth, Height + 0.05f);
        block.BeginPartsWithoutShadow();
        Openings.Add(block, random, Width, Depth, Height, frameColour: 0x77736b, spacing: BaySpacing);
        return block.Bake(new(SkyRayCount: 24, Reach: 4));
    }

    /// <summary>White walls, and light under the glass of its roof at any hour.</summary>
    public static MeshData Laboratory()
    {
        var house = new MeshBuilder();
        FlatRoof.AddHouse(house, Width, Height, Depth, walls: 0xd2d6d4, roof: 0x8a8f90);
        foreach (var x in new[] { -4.4f, 0, 4.4f })
        {
            house.SetMaterial(0x6f7a7c, Surface.Plain, heat: 0.46f).Box(x, Height, -0.6f, 3.4f, 0.7f, 7);
            house.SetMaterial(0xbfe8d6, Surface.Glass, heat: 0.6f, glow: 0.28f).Box(x, Height + 0.7f, -0.6f, 3, 0.9f, 6.6f, topWidthFactor: 0.08f);
        }

        house.SetMaterial(0xb9bdb8, Surface.Plain, heat: 0.7f)
            .Cylinder(new(-5.4f, Height, 4.3f), new(-5.4f, Height + 2.6f, 4.3f), 0.7f, 0.7f, sides: 9)
            .Cylinder(new(5.6f, Height, 4.4f), new(5.6f, Height + 3.4f, 4.4f), 0.3f, 0.24f, sides: 7);
        house.BeginPartsWithoutShadow();
        Openings.Add(house, new(4), Width, Depth, Height, frameColour: 0xa9b0ae, spacing: BaySpacing);
        house.SetMaterial(0x2f8f5b, Surface.Plain).Box(0, 4.1f, Depth / 2 + 0.08f, 3.6f, 0.7f, 0.1f);
        return house.Bake(new(SkyRayCount: 24, Reach: 4));
    }

    /// <summary>A house of the old capital: coloured plaster, a cornice, and chimneys on a pitched roof.</summary>
    public static MeshData Tenement(int seed, uint walls, uint roof, Surface cover)
    {
        var block = new MeshBuilder();
        block.At(0, 0, 0, yaw: 90);
        new PitchedRoofBuilding(Depth, Height, Width, RoofHeight: 2.8f).Add(block, walls, roof, Surface.Plaster, cover);
        block.AtOrigin().SetMaterial(0x7a5544, Surface.Brick, heat: 0.46f)
            .Box(-4, Height + 1.2f, 1.6f, 1.5f, 2.2f, 0.8f).Box(3.4f, Height + 1.2f, -1.6f, 1.5f, 2.2f, 0.8f);
        block.BeginPartsWithoutShadow().SetMaterial(0xc9c2b2, Surface.Concrete, heat: 0.46f).Box(0, 3.3f, 0, Width + 0.24f, 0.26f, Depth + 0.24f);
        Openings.Add(block, new(seed), Width, Depth, Height, frameColour: 0xc9c2b2, spacing: BaySpacing);
        return block.Bake(new(SkyRayCount: 24, Reach: 4));
    }
}
