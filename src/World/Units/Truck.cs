namespace Kestrova.World.Shapes;

/// A lorry with a bonnet, three axles and a tarpaulin on bows.
static class Truck
{
    const uint Olive = 0x6b6b4c, Tarpaulin = 0x7d7757;

    /// Half of a bow, from the side board to the ridge and down again.
    static readonly Vector2[] bow =
        [new(-1.2f, 1.6f), new(-1.16f, 2.35f), new(-.75f, 2.78f), new(0, 2.9f), new(.75f, 2.78f), new(1.16f, 2.35f), new(1.2f, 1.6f)];

    public static MeshParts Build(uint colour = Olive, uint cloth = Tarpaulin)
    {
        var truck = Chassis(colour);
        truck.Paint(0x55523c, Surface.Wood, heat: .32f)
            .Box(0, 1.0f, -1.55f, 2.4f, .16f, 4.5f).Box(0, 1.1f, -1.55f, 2.45f, .5f, 4.5f);
        Cover(truck, cloth);
        return truck.Bake(new(40, 2.5f));
    }

    /// Carries fuel: when it burns, its neighbours burn too.
    public static MeshParts Tanker() => Chassis(Olive)
        .Paint(0xb9b7a8, heat: .38f)
        .Cylinder(new(0, 1.95f, -3.7f), new(0, 1.95f, .6f), .98f, .98f, sides: 12)
        .SmallPartsFollow()
        .Paint(0x9c3d2a, heat: .38f).Cylinder(new(0, 1.95f, -1.9f), new(0, 1.95f, -1.3f), 1.0f, 1.0f, sides: 12, caps: false)
        .Paint(0x3a3a36, Surface.Plain).Box(0, 2.88f, -1.55f, .5f, .08f, 3.4f)
        .Cylinder(new(0, 2.9f, -.6f), new(0, 3.08f, -.6f), .26f, .26f, sides: 7)
        .Cylinder(new(0, 2.9f, -2.6f), new(0, 3.08f, -2.6f), .26f, .26f, sides: 7)
        .Bake(new(40, 2.5f));

    static MeshBuilder Chassis(uint colour)
    {
        var truck = new MeshBuilder();
        foreach (var z in new[] { 2.35f, -1.3f, -2.55f })
            foreach (var side in Sides.Both)
                TankParts.Wheel(truck, side * 1.2f, z, radius: .55f, width: .36f);
        Front(truck, colour);
        Cab.Add(truck, colour, z: 1.65f, width: 2.2f, y: .85f, height: 1.65f, depth: 1.5f);
        return truck.Paint(0x1b1a18, Surface.Plain, heat: .95f)
            .Cylinder(new(1.15f, 1.1f, .75f), new(1.15f, 2.7f, .7f), .08f, .08f);
    }

    static void Front(MeshBuilder truck, uint colour)
    {
        truck.Paint(0x2a2925, Surface.Plain, heat: .5f).Box(0, .6f, -.2f, 1.1f, .25f, 7.0f);
        truck.Paint(colour, heat: .85f).Box(0, .85f, 2.95f, 1.75f, .75f, 1.2f, topWidth: .92f, topDepth: .95f);
        truck.Paint(0x1c1b18, Surface.Corrugated, heat: .9f).Box(0, .95f, 3.56f, 1.2f, .5f, .05f);
        foreach (var side in Sides.Both)
        {
            truck.Paint(colour, heat: .5f).Box(side * 1.0f, .95f, 2.4f, .5f, .2f, 1.4f, topWidth: .9f, topDepth: .7f);
            truck.Paint(0xe8e0c0, Surface.Plain, heat: .35f).Box(side * .8f, 1.1f, 3.55f, .2f, .2f, .08f);
        }
    }

    /// The cloth sags a little between the bows.
    static void Cover(MeshBuilder truck, uint cloth)
    {
        const float Rear = -3.78f, Spacing = 1.12f, Sag = .05f;
        truck.Paint(cloth, Surface.Fabric);
        for (var i = 0; i < 4; i++)
        {
            var (from, to) = (Rear + i * Spacing, Rear + (i + 1) * Spacing);
            var (sagFrom, sagTo) = i % 2 == 0 ? (0f, Sag) : (Sag, 0f);
            for (var j = 0; j + 1 < bow.Length; j++)
                truck.Face(new(0, 1.5f, -1.5f),
                    new(bow[j].X, bow[j].Y - sagFrom, from), new(bow[j + 1].X, bow[j + 1].Y - sagFrom, from),
                    new(bow[j + 1].X, bow[j + 1].Y - sagTo, to), new(bow[j].X, bow[j].Y - sagTo, to));
        }
        End(.7f);
        truck.Paint(0x2b2922, Surface.Fabric, heat: .35f);
        End(-3.76f);

        void End(float z) => truck.Face(new(0, 2, -1), bow.Select(p => new Vector3(p, z)).ToArray());
    }
}
