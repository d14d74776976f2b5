namespace Kestrova.World.Shapes;

/// <summary>A plastered house with a lower annex and a coloured awning. The seed chooses sizes and colours.</summary>
static class DesertHouse
{
    const uint RoofColour = 0xb8a27c;
    static readonly uint[] plaster = [0xd9c39a, 0xcdb48a, 0xe3d3b2, 0xc7a57a, 0xd8cbb4];
    static readonly uint[] awnings = [0x94493a, 0x4a6878, 0xb0925a, 0x5c7258];

    public static MeshData Build(int seed, bool twoFloors)
    {
        var random = new Random(seed);
        var house = new MeshBuilder { BrightnessVariation = 0.02f };
        var walls = plaster[seed % plaster.Length];
        var frame = random.Next(2) == 0 ? 0x5f7d86u : 0x7b5a3cu;
        var width = 8f + random.Next(4);
        var depth = 7f + random.Next(3);
        var height = twoFloors ? 6.2f : 3.2f;
        FlatRoof.AddHouse(house, width, height, depth, walls, RoofColour);
        FlatRoof.AddClutter(house, random, width, depth, height + 0.02f);

        var annexWidth = 4f + random.Next(3);
        var annex = new Vector3((width + annexWidth) / 2 - 0.05f, 0, (random.Next(3) - 1) * 1.2f);
        house.At(annex.X, 0, annex.Z);
        FlatRoof.AddHouse(house, annexWidth, 3, depth - 2.5f, plaster[(seed + 2) % plaster.Length], RoofColour);
        house.AtOrigin();

        if (twoFloors)
            AddBalcony(house, walls, width, depth);
        else
            AddStairwell(house, walls, width, depth, height);

        AddAwning(house, awnings[random.Next(awnings.Length)], annex.X, annex.Z + depth / 2 - 1.2f, annexWidth / 2);

        house.BeginPartsWithoutShadow();
        Openings.Add(house, random, width, depth, height, frame);
        house.At(annex.X, 0, annex.Z);
        Openings.Add(house, random, annexWidth, depth - 2.5f, 3, frame, doorWall: 1);
        return house.Bake(new(SkyRayCount: 36, Reach: 4));
    }

    static void AddStairwell(MeshBuilder house, uint walls, float width, float depth, float height) => house
        .SetMaterial(walls, Surface.Plaster, heat: 0.5f).Box(-width / 4, height, -depth / 4, 2.6f, 2.3f, 2.6f)
        .SetMaterial(0x3a2c20, Surface.Plain).Box(-width / 4, height, -depth / 4 + 1.32f, 0.9f, 1.9f, 0.05f);

    static void AddBalcony(MeshBuilder house, uint walls, float width, float depth) => house
        .SetMaterial(walls, Surface.Concrete, heat: 0.5f).Box(0, 3.05f, depth / 2 + 0.6f, width * 0.6f, 0.15f, 1.2f)
        .SetMaterial(0x4a4f52, Surface.Plain).Box(0, 3.2f, depth / 2 + 1.17f, width * 0.6f, 0.8f, 0.05f);

    static void AddAwning(MeshBuilder house, uint colour, float x, float wallZ, float halfWidth) => house
        .SetMaterial(colour, Surface.Fabric).ExtrudeOutline(x,
            (wallZ, 2.5f, halfWidth), (wallZ, 2.56f, halfWidth),
            (wallZ + 2.1f, 2.1f, halfWidth), (wallZ + 2.1f, 2.04f, halfWidth));
}
