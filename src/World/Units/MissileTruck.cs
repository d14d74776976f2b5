namespace Kestrova.World.Shapes;

/// Eight wheels under one long missile, which rises before it flies.
static class MissileTruck
{
    const uint Colour = 0x6a6c4c;

    /// The hinge of the cradle, at the rear.
    public static readonly Vector3 Hinge = new(0, 1.75f, -4.6f);

    public static MeshParts Chassis()
    {
        var truck = new MeshBuilder();
        foreach (var z in new[] { 3.9f, 2.2f, -2.0f, -3.7f })
            foreach (var side in Sides.Both)
                TankParts.Wheel(truck, side * 1.42f, z, radius: .68f, width: .45f);
        truck.Paint(Colour, Surface.Camouflage, heat: .42f)
            .Hull(0, (5.3f, .8f, 1.25f), (5.2f, 1.5f, 1.3f), (-4.7f, 1.5f, 1.3f), (-4.8f, .8f, 1.25f));
        foreach (var side in Sides.Both)
            Cab.Add(truck.At(side * .92f, 0, 0), Colour, z: 4.4f, width: 1.1f, y: 1.4f, height: 1.35f, depth: 1.6f);
        return truck.AtOrigin().Paint(Colour, Surface.Camouflage, heat: .4f)
            .Box(-1.05f, 1.5f, 0, .75f, .62f, 5.6f).Box(1.05f, 1.5f, 0, .75f, .62f, 5.6f)
            .SmallPartsFollow()
            .Paint(0x26241f, Surface.Corrugated, heat: .97f).Box(-1.05f, 2.13f, 2.2f, .6f, .05f, 1.1f)
            .Paint(0x1b1a18, Surface.Plain, heat: 1).Cylinder(new(1.2f, 2, 3.2f), new(1.2f, 2.9f, 3.1f), .1f, .1f)
            .Bake(new(40, 2.5f));
    }

    /// The foot of the missile on its cradle.
    public static readonly Vector3 Foot = new(0, .55f, .2f);

    /// Lies forwards from its hinge.
    public static MeshParts Cradle() => new MeshBuilder()
        .Paint(0x4a4c38, heat: .38f).Box(0, -.2f, 4.3f, .9f, .25f, 8.8f).Box(0, -.1f, .3f, 1.5f, .8f, .5f)
        .Bake(new(30, 2, OnGround: false));

    /// Points forwards from its foot.
    public static MeshParts Missile() => new MeshBuilder()
        .Paint(0xd8d3bd, Surface.Plain, heat: .4f)
        .Cylinder(new(0, 0, 0), new(0, 0, 7.4f), .46f, .46f, sides: 10)
        .Cylinder(new(0, 0, 7.4f), new(0, 0, 9.7f), .46f, .04f, sides: 10)
        .SmallPartsFollow()
        .Paint(0xa03a28, Surface.Plain, heat: .4f)
        .Cylinder(new(0, 0, 6.7f), new(0, 0, 7), .47f, .47f, sides: 10, caps: false)
        .Box(0, -.52f, .5f, 1.7f, .06f, .9f, topDepth: .5f).Box(0, -.05f, .5f, .06f, 1.0f, .9f)
        .Bake(new(30, 2, OnGround: false));
}
