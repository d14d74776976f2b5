namespace Kestrova.World.Shapes;

/// A long tank with skirts and a flat-sided turret.
static class SlabTank
{
    const uint Colour = 0x9a8a62;

    public static readonly Vector3 TurretRing = new(0, 1.5f, .2f);

    public static MeshParts Hull()
    {
        var tank = new MeshBuilder();
        TankParts.Tracks(tank, 1.45f, length: 7.1f, height: 1.05f, width: .6f, wheels: 7);
        tank.Paint(Colour, Surface.Camouflage, heat: .42f).Hull(0,
            (3.6f, .95f, 1.15f), (2.2f, 1.36f, 1.2f), (-3.3f, 1.5f, 1.2f),
            (-3.5f, .75f, 1.15f), (-2.8f, .42f, 1.1f), (3.0f, .42f, 1.1f));
        tank.SmallPartsFollow();
        foreach (var side in Sides.Both)
            Skirt(tank, side);
        tank.Paint(TankParts.Grille, Surface.Corrugated, heat: .98f).Box(0, 1.5f, -2.55f, 2.0f, .06f, 1.4f);
        tank.Paint(0x191714, Surface.Plain, heat: 1).Box(0, .95f, -3.52f, 1.5f, .36f, .1f);
        tank.Paint(TankParts.Canvas, Surface.Fabric).Box(.9f, 1.5f, -1.5f, .7f, .25f, .5f);
        return tank.Bake(new(40, 2.5f));
    }

    /// Six plates a side.
    static void Skirt(MeshBuilder tank, int side)
    {
        tank.Paint(Colour, Surface.Camouflage, heat: .4f).Box(side * 1.48f, 1.14f, 0, .78f, .12f, 7.1f);
        for (var i = 0; i < 6; i++)
            tank.Paint(Colour, Surface.Camouflage, heat: .34f + i % 2 * .02f)
                .Box(side * 1.86f, .42f, 2.75f - i * 1.1f, .07f, .74f, 1.06f);
        tank.Paint(TankParts.Lamp, Surface.Plain).Box(side * .95f, 1.02f, 3.35f, .18f, .14f, .1f);
    }

    public static MeshParts Turret()
    {
        var turret = new MeshBuilder();
        Slab(turret);
        turret.Paint(0x4a4636, heat: .45f).Box(0, .1f, 1.55f, .85f, .45f, .5f, topWidth: .9f, topDepth: .7f);
        TankParts.Gun(turret, .32f, from: 1.7f, to: 5.7f, radius: .095f, Colour);
        turret.SmallPartsFollow();

        turret.Paint(0x6a6248, heat: .45f)
            .Cylinder(new(.6f, .66f, -.2f), new(.6f, .88f, -.2f), .34f, .3f, sides: 8)
            .Cylinder(new(-.6f, .66f, -.1f), new(-.6f, .76f, -.1f), .3f, .28f, sides: 8);
        TankParts.RoofGun(turret, .6f, .85f, .05f);
        turret.Paint(0x2b2a26, Surface.Plain, heat: .55f)
            .Box(-.65f, .68f, .65f, .36f, .32f, .4f, topWidth: .9f, topDepth: .9f);
        turret.Paint(0x6fa0b0, Surface.Glass, heat: .5f).Box(-.65f, .74f, .86f, .24f, .18f, .03f);

        turret.Paint(0x57503c, Surface.Fabric).Box(0, .68f, -1.6f, 2.0f, .22f, .7f, topWidth: .9f, topDepth: .8f);
        for (var i = 0; i < 5; i++)
            turret.Paint(0x3a372c, Surface.Plain, heat: .33f).Box(-1.3f + i * .65f, .1f, -2.35f, .5f, .42f, .35f);
        TankParts.Antenna(turret, new(-1.1f, .6f, -1.9f), new(-1.15f, 2.5f, -2.1f));
        TankParts.Antenna(turret, new(1.1f, .6f, -1.9f), new(1.15f, 2.2f, -2.1f));
        return turret.Bake(new(40, 2, OnGround: false));
    }

    static void Slab(MeshBuilder turret)
    {
        Vector3[] foot =
        [
            new(.5f, 0, 1.75f), new(1.45f, 0, 1.0f), new(1.5f, 0, -1.6f), new(1.2f, 0, -2.1f),
            new(-1.2f, 0, -2.1f), new(-1.5f, 0, -1.6f), new(-1.45f, 0, 1.0f), new(-.5f, 0, 1.75f),
        ];
        var roof = foot.Select(p => new Vector3(p.X * .86f, .66f, p.Z * (p.Z > 0 ? .72f : .96f))).ToArray();
        var centre = new Vector3(0, .3f, 0);
        turret.Paint(Colour, Surface.Camouflage, heat: .45f);
        for (var i = 0; i < 8; i++)
            turret.Face(centre, foot[i], foot[(i + 1) % 8], roof[(i + 1) % 8], roof[i]);
        turret.Face(centre, roof);
    }
}
