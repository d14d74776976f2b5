namespace Kestrova.World;

/// The harbour: containers in five dull colours, a crane over the quay, a freighter below it.
static class Velga
{
    const float Edge = -14, Quay = 2.2f;

    public static readonly Place Place = new("Velga", new()
    {
        ToSun = Vector3.Normalize(new(-.62f, .6f, -.35f)), Sun = new(3.1f, 2.6f, 1.95f), Sky = new(.5f, .64f, .86f),
        Bounce = new(.33f, .33f, .31f), Fog = new(.72f, .76f, .78f), FogPerMetre = .00022f, Exposure = .56f,
        Palette = [0x7f7c74, 0x8a867b, 0x716e67, 0x7b766c, 0x5d5b55, 0x6b675c], GroundMix = new(.3f, .12f, .12f, 1),
        DeepWater = new(.010f, .055f, .07f), ShallowWater = new(.05f, .12f, .12f), Dust = new(.55f, .53f, .49f),
    }, Build);

    static readonly string[] containers = ["BlueContainer", "RedContainer", "GreenContainer", "YellowContainer", "GreyContainer"];

    static void Build(Site site, Daytime time)
    {
        site.Shape((_, z) => z < Edge - 1 ? -6 : Quay);
        site.Sea(level: 0);
        Paint(site);
        for (var i = -9; i < 9; i++)
            site.PutAt("Wall", new(i * 8 + 4, -1.1f, Edge - .6f));
        site.House("Crane", 2, -5, 180, shade: .12f);
        Stack(site);
        site.House("Warehouse", 46, 30, 180, .4f);
        site.House("Warehouse", 20, 74, 0);
        for (var i = 0; i < 3; i++)
            site.House("OilTank", -70 + i * 20, 64, 0);
        site.PutAt("Freighter", new(-16, .2f, -22.5f), 90);
        for (var i = 0; i < 9; i++)
            site.Put(i % 2 == 0 ? "Clutter0" : "Clutter1", -44 + i * 11, 10.5f + i % 3, i * 40);
        Lamps(site, areOn: time is Daytime.Dusk or Daytime.Night);
        site.Put("BlueCar", 36, 8, 10);
        site.Put("Van", -14, 9.5f, 85);
    }

    /// Along the quay, between the stacks and on both sides of the road.
    static void Lamps(Site site, bool areOn)
    {
        for (var i = 0; i < 9; i++)
        {
            if (i != 4)   // the crane stands there
                site.Lamp(-104 + i * 26, -8.5f, 0, areOn);
            site.Lamp(-98 + i * 24.5f, i % 2 == 0 ? 50.2f : 37.8f, i % 2 == 0 ? 180 : 0, areOn);
        }
        foreach (var (x, z) in new[] { (-24, 24.6f), (4, 24.6f), (16, 24.6f), (-44, 24.6f), (70, 14), (-84, 20) })
            site.Lamp(x, z, x % 3 * 90, areOn);
    }

    static void Paint(Site site)
    {
        var ground = site.Ground;
        ground.Road(Way.Through((-300, 44), (0, 44), (300, 44)), 9, 0x55534f);
        foreach (var rail in new[] { 3.2f, 15 })
            ground.Road(Way.Through((-300, Edge + rail), (300, Edge + rail)), .4f, 0x3b3a38, marks: 0);
        for (var i = 0; i < 70; i++)
            ground.Stain(new(site.Any(-110, 110), site.Any(-10, 80), site.Any(1, 5), site.Any(1, 4), site.Any(0, 180)), 0x35322e, .4f);
    }

    /// Two rows of stacks with a lane through them.
    static void Stack(Site site)
    {
        for (var column = 0; column < 13; column++)
            for (var row = 0; row < 2; row++)
            {
                var height = site.Pick(0, 1, 2, 3);
                var (x, z) = (-46 + column * 4.0f + (column > 5 ? 10 : 0), 18 + row * 13.2f);
                if (column == 8)
                    continue;
                for (var level = 0; level < height; level++)
                    site.PutAt(site.Pick(containers),
                        new(x + site.Any(-.08f, .08f), Quay + level * 2.6f, z + site.Any(-.15f, .15f)), site.Pick(0, 180));
                if (height > 0)
                    site.Ground.Shade(new(x, z, 1.2f, 6), 0x1c1a18, .5f, width: 1.4f);
            }
    }
}
