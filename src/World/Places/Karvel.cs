namespace Kestrova.World;

/// The old capital: ruins around a crossing, craters, a few lit windows and lamps.
static class Karvel
{
    static readonly float[] lamps = [-32, -14, 11, 31];

    public static readonly Place Place = new("Karvel", new()
    {
        ToSun = Vector3.Normalize(new(-.5f, .62f, -.42f)), Sun = new(3.25f, 2.8f, 2.15f), Sky = new(.48f, .59f, .80f),
        Bounce = new(.37f, .34f, .30f), Fog = new(.70f, .70f, .68f), FogPerMetre = .0002f, Exposure = .58f,
        Palette = [0x5f5c58, 0x6b665e, 0x4d4a46, 0x77716a, 0x3e3c3a, 0x5a5650], GroundMix = new(.5f, .4f, .5f, 0),
        Dust = new(.56f, .52f, .47f),
    }, Build);

    public static readonly Vector2[]
        Avenue = Way.Through((-300, 6), (-80, 4), (0, 0), (80, -3), (300, 0)),
        Street = Way.Through((6, -300), (3, -60), (0, 0), (-4, 60), (0, 300));

    static readonly Vector2[][] sideStreets =
    [
        Way.Through((-300, 60), (0, 60), (300, 60)), Way.Through((-300, -60), (0, -60), (300, -60)),
        Way.Through((-300, 120), (0, 120), (300, 120)), Way.Through((-300, -120), (0, -120), (300, -120)),
        Way.Through((90, -300), (90, 0), (90, 300)), Way.Through((-88, -300), (-88, 0), (-88, 300)),
    ];

    static void Build(Site site, Daytime time)
    {
        site.Shape((x, z) => Noise.Hills(x / 20, z / 20, 3, 8) * .8f);
        site.Level(Avenue, 16);
        site.Level(Street, 14);
        Paint(site);
        Houses(site);
        site.Scatter(["GreyRubble"], 60, default, 75, room: 1.5f, .5f, 1.2f, shade: 0x201e1c, shadeWidth: 3);
        site.Wreck("WhiteCar", 14, 5.6f, 70);
        site.Wreck("RedCar", -34, -4.8f, 100);
        site.Wreck("Van", 2.5f, 16, 12);
        foreach (var x in lamps)
            Lamp(site, x, isOn: time != Daytime.Day);
        Suburbs(site);
    }

    static void Paint(Site site)
    {
        var ground = site.Ground;
        for (var i = 0; i < 90; i++)
            ground.Stain(new(site.Any(-90, 90), site.Any(-90, 90), site.Any(3, 9), site.Any(2, 6), site.Any(0, 180)),
                i % 2 == 0 ? 0x756e60u : 0x35322eu, .6f);
        foreach (var street in sideStreets)
        {
            ground.Road(street, 8, 0x504e4b, marks: .5f);
            site.KeepFree(street);
        }
        ground.Road(Street, 9, 0x4a4947);
        ground.Road(Avenue, 11, 0x4a4947);
        for (var i = 0; i < 12; i++)
            ground.Crater(new(site.Any(-50, 50), 0, site.Any(-45, 45)), site.Any(2.5f, 6), site.Any(0, 360), .9f);
        site.KeepFree(Avenue);
        site.KeepFree(Street);
    }

    static void Houses(Site site)
    {
        string[] kinds = ["Ruin0", "CityBlock0", "Ruin1", "Ruin2", "CityBlock1", "Ruin0"];
        var next = 0;
        for (var column = -3; column <= 3; column++)
            foreach (var side in Shapes.Sides.Both)
            {
                var x = column * 21 + (column >= 0 ? 14 : -6);
                var yaw = side > 0 ? 180 : 0;
                site.House(kinds[next++ % 6], x + site.Any(-1, 1), side * 18 + site.Any(0, 2), yaw, .6f);
                site.House(kinds[(next + 2) % 6], x + site.Any(-1, 1), side * 42, yaw, .6f);
            }
    }

    /// As far as the drone can look.
    static void Suburbs(Site site)
    {
        string[] kinds = ["Ruin1", "CityBlock1", "Ruin0", "CityBlock0", "Ruin2", "Ruin0", "CityBlock1", "Ruin2"];
        foreach (var z in new[] { 18f, 42, 78, 102, 138 })
            foreach (var side in Shapes.Sides.Both)
                for (var column = -7; column <= 7; column++)
                {
                    var x = column * 21 + (column >= 0 ? 14 : -6) + Math.Sign(column) * (Math.Abs(column) > 3 ? 5 : 0);
                    if (z < 60 && Math.Abs(column) <= 3 || site.Any(0, 1) < .12f)
                        continue;   // the middle, or a gap
                    site.House(site.Pick(kinds), x + site.Any(-1, 1), side * z + site.Any(-1, 1), side > 0 ? 180 : 0, .6f);
                }
        string[] cars = ["WhiteCar", "RedCar", "BlueCar", "Van"];
        for (var i = 0; i < 26; i++)
        {
            var street = site.Pick(sideStreets);
            var at = street[(int)(street.Length * site.Any(.25f, .75f))];
            site.Wreck(site.Pick(cars), at.X + site.Any(-3, 3), at.Y + site.Any(-3, 3), site.Any(0, 360));
        }
        site.Scatter(["GreyRubble"], 170, default, 165, room: 1.5f, .5f, 1.3f, shade: 0x201e1c, shadeWidth: 3, from: 60);
        site.Scatter(["DeadTree"], 160, default, 165, room: 1.2f, .7f, 1.2f, shade: 0x201e1c, shadeWidth: 1.5f);
    }

    static void Lamp(Site site, float x, bool isOn)
    {
        var z = x % 2 == 0 ? 7.2f : -7.2f;
        site.Put("Lamp", x, z, z > 0 ? 180 : 0);
        if (!isOn)
            return;
        var foot = z > 0 ? 5.5f : -5.5f;
        site.Ground.Stain(new(x, foot, 9, 8), 0xffa858, .55f);
        site.Ground.Stain(new(x, foot, 4.5f, 4), 0xffdca0, .6f);
        new SceneObject("Light") { Position = site.Ground.On(x, foot, 6.2f) }.Add<Glow>(g => g.Reach = 9.5f);
    }
}
