namespace Kestrova.World.Shapes;

/// A low tank with a round turret and fuel drums behind.
static class RoundTank
{
    const uint Colour = 0x6f6a45;

    /// Where the turret turns.
    public static readonly Vector3 TurretRing = new(0, 1.42f, .2f);

    public static MeshParts Hull()
    {
        var tank = new MeshBuilder();
        TankParts.Tracks(tank, 1.35f, length: 6.5f, height: 1, width: .56f, wheels: 6);
        tank.Paint(Colour, Surface.Camouflage, heat: .42f).Hull(0,
            (3.25f, .85f, 1.05f), (1.75f, 1.38f, 1.1f), (-3.1f, 1.42f, 1.1f),
            (-3.25f, .7f, 1.05f), (-2.6f, .4f, 1.0f), (2.7f, .4f, 1.0f));
        tank.SmallPartsFollow();
        foreach (var side in Sides.Both)
            Mudguard(tank, side);

        // Deck grille and exhaust: the hottest parts.
        tank.Paint(TankParts.Grille, Surface.Corrugated, heat: .95f).Box(0, 1.42f, -2.35f, 1.7f, .06f, 1.2f);
        tank.Paint(TankParts.Soot, Surface.Plain, heat: 1).Box(-1.5f, 1.0f, -2.6f, .3f, .22f, .6f);
        foreach (var side in Sides.Both)
            tank.Paint(0x5d5940).Cylinder(
                new(side * .25f, 1.45f, -3.35f), new(side * 1.05f, 1.45f, -3.35f), .24f, .24f, sides: 8);

        tank.Paint(0x4a4a38, Surface.Plain).Box(0, 1.1f, 2.55f, 1.8f, .05f, .12f, shiftZ: .05f);
        tank.Paint(TankParts.Lamp, Surface.Plain)
            .Box(-.8f, .98f, 3.02f, .16f, .13f, .1f).Box(.8f, .98f, 3.02f, .16f, .13f, .1f);
        return tank.Bake(new(40, 2.5f));
    }

    static void Mudguard(MeshBuilder tank, int side)
    {
        tank.Paint(Colour, Surface.Camouflage, heat: .4f).Box(side * 1.4f, 1.06f, 0, .72f, .1f, 6.6f, topDepth: .97f);
        tank.Paint(Colour, Surface.Camouflage, heat: .36f).Box(side * 1.72f, .55f, .2f, .05f, .52f, 5.4f);
        tank.Paint(0x4c4a34, heat: .35f)
            .Box(side * 1.4f, 1.16f, -1.2f, .6f, .24f, 1.7f).Box(side * 1.4f, 1.16f, 1.0f, .55f, .18f, 1.2f);
    }

    public static MeshParts Turret()
    {
        var turret = new MeshBuilder();
        Dome(turret);
        TankParts.Gun(turret, .34f, from: 1.4f, to: 4.9f, radius: .085f, Colour);
        turret.SmallPartsFollow();
        ArmourBlocks(turret);
        turret.Paint(0x403d30, Surface.Fabric, heat: .4f)
            .Box(0, .14f, 1.3f, .55f, .4f, .5f, topWidth: .8f, topDepth: .7f);
        turret.Paint(0x55513a, heat: .45f)
            .Cylinder(new(.45f, .6f, -.2f), new(.45f, .8f, -.2f), .3f, .27f, sides: 8)
            .Cylinder(new(-.42f, .6f, -.15f), new(-.42f, .72f, -.15f), .27f, .25f, sides: 8);
        TankParts.RoofGun(turret, .45f, .78f, 0);

        turret.Paint(0x4e4b36, heat: .35f)
            .Box(0, .12f, -1.3f, 1.7f, .4f, .5f, topWidth: .95f, topDepth: .9f).Box(-1.15f, .12f, -.5f, .3f, .34f, .9f);
        turret.Paint(TankParts.Canvas, Surface.Fabric)
            .Cylinder(new(-.7f, .62f, -1.3f), new(.6f, .62f, -1.3f), .13f, .13f);
        SmokeTubes(turret);
        TankParts.Antenna(turret, new(-.8f, .5f, -1f), new(-.9f, 2.2f, -1.15f));
        return turret.Bake(new(40, 2, OnGround: false));
    }

    static void Dome(MeshBuilder turret)
    {
        const int Sides = 12;
        (float Radius, float Y)[] rings = [(1.12f, 0), (1.22f, .18f), (.98f, .5f), (.55f, .66f)];
        turret.Paint(Colour, Surface.Camouflage, heat: .45f);
        Vector3 Point(int ring, int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
            return new(
                rings[ring].Radius * sin * 1.02f, rings[ring].Y, rings[ring].Radius * cos * (cos > 0 ? 1.18f : 1.05f));
        }
        for (var ring = 0; ring + 1 < rings.Length; ring++)
            for (var i = 0; i < Sides; i++)
                turret.Face(new(0, .2f, 0),
                    Point(ring, i), Point(ring, i + 1), Point(ring + 1, i + 1), Point(ring + 1, i));

        var roof = new Vector3[Sides];
        for (var i = 0; i < Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
            roof[i] = new(.561f * sin, .66f, .55f * cos * 1.1f);
        }
        turret.Face(Vector3.Zero, roof);
    }

    /// Two on each side of the gun.
    static void ArmourBlocks(MeshBuilder turret)
    {
        foreach (var yaw in new[] { -62, -31, 31, 62 })
            turret.At(0, 0, 0, yaw).Paint(0x7c7550, heat: .38f)
                .Box(0, .08f, 1.3f, .5f, .36f, .22f, topDepth: .6f, shiftZ: -.14f);
        turret.AtOrigin();
    }

    static void SmokeTubes(MeshBuilder turret)
    {
        turret.Paint(0x2c2c26, Surface.Plain, heat: .4f);
        foreach (var side in Sides.Both)
            for (var i = 0; i < 4; i++)
                turret.Cylinder(
                    new(side * (.85f + i * .1f), .4f, .75f - i * .14f),
                    new(side * (1.0f + i * .1f), .56f, .95f - i * .14f), .05f, .05f, sides: 5);
    }
}
