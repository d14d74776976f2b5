namespace Kestrova.World.Shapes;

/// <summary>A tiled farmhouse with a chimney and a low wing. Odd seeds have two floors.</summary>
static class ValleyHouse
{
    static readonly uint[] plaster = [0xe6dfcf, 0xd9c9a6, 0xc9b7a0, 0xe9e4da];
    static readonly uint[] tiles = [0x9b4a30, 0x8a4029, 0x6b4a3c, 0xa55a38];

    public static MeshData Build(int seed)
    {
        var random = new Random(seed);
        var house = new MeshBuilder { BrightnessVariation = 0.02f };
        var walls = plaster[seed % 4];
        var roof = tiles[seed % 4];
        var width = 7.5f + random.Next(2);
        var depth = 10f + random.Next(4);
        var height = 3.6f + (seed & 1) * 2.2f;
        new PitchedRoofBuilding(width, height, depth, RoofHeight: 3).Add(house, walls, roof, Surface.Plaster);
        Openings.Add(house, random, width, depth, height, frameColour: 0xf0ece2, doorWall: 1);
        house.SetMaterial(0x8a5540, Surface.Brick, heat: 0.6f).Box(width * 0.2f, height + 1, depth * 0.2f, 0.9f, 3, 0.9f);
        house.SetMaterial(0x3a3330, Surface.Plain, heat: 0.9f).Box(width * 0.2f, height + 4, depth * 0.2f, 0.6f, 0.1f, 0.6f);
        house.At(width / 2 + 1.8f, 0, -1);
        new PitchedRoofBuilding(3.8f, 2.4f, 5, RoofHeight: 1.2f).Add(house, walls, roof, Surface.Plaster);
        return house.Bake(new(SkyRayCount: 36, Reach: 4));
    }
}
