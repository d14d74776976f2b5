namespace Kestrova.World.Shapes;

/// Heavy gunship with two engines on twin booms and a long cannon under its chin.
static class GunshipDrone
{
    const uint Sand = 0x6c6a56, Olive = 0x7b8063;
    const float Boom = 2.3f;

    public static MeshParts Build(uint accent)
    {
        var drone = DroneParts.NewDrone(1.45f);
        drone.Paint(Sand, heat: .4f).Loft(32,
            new(3.9f, -.05f, .03f, .03f, 2), new(3.75f, -.05f, .26f, .22f, 2.4f), new(3.1f, 0, .52f, .46f, 2.8f),
            new(2, .08f, .66f, .6f, 3), new(.2f, .08f, .68f, .62f, 3), new(-1.3f, .08f, .55f, .5f, 2.8f), new(-2.2f, .1f, .25f, .24f, 2.3f));
        foreach (var side in Sides.Both)
        {
            Wing(drone, side, accent);
            drone.Within(Matrix4x4.CreateTranslation(side * Boom, 0, 0), engine => Engine(engine, side, accent));
            drone.Within(Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateTranslation(side * Boom, 0, 0),
                front => front.Propeller(.42f, -2.2f, 1.15f, 5, side * .3f));
            Load(drone, side);
        }
        drone.Paint(Sand).Wing(new(-Boom, 1.7f, -4.75f, .72f, .08f), new(Boom, 1.7f, -4.75f, .72f, .08f));
        drone.Paint(accent).Hull(0, (2.6f, .685f, .12f), (2.6f, .7f, .12f), (.2f, .715f, .12f), (.2f, .69f, .12f));
        Cannon(drone);
        drone.Eye(new(0, -.3f, 3.45f), .2f);

        drone.AtOrigin();
        drone.Leg(0, 1.1f, 1.6f, .22f);
        foreach (var side in Sides.Both)
            drone.Leg(side * Boom, 1.5f, -.5f, .3f);
        return drone.Finish();
    }

    static void Wing(MeshBuilder drone, int side, uint accent)
    {
        Airfoil root = new(side * .5f, .35f, .95f, 1.9f, .26f), boom = new(side * Boom, .38f, .85f, 1.75f, .22f),
            end = new(side * 5.9f, .55f, .35f, 1, .1f);
        drone.Paint(Sand).Wing(root, boom).Wing(boom, end);
        drone.Paint(accent).Wing(end, new(side * 6.5f, .6f, .25f, .85f, .07f));
        drone.Lamp(new(side * 6.5f, .62f, -.1f), DroneParts.LampColour(side));
    }

    static void Engine(MeshBuilder engine, int side, uint accent)
    {
        engine.Paint(Sand).Loft(24,
            new(2.2f, .42f, .16f, .16f, 2.2f), new(2.05f, .42f, .3f, .3f, 2.3f), new(1.2f, .42f, .37f, .39f, 2.5f),
            new(-.8f, .42f, .3f, .3f, 2.5f), new(-2.4f, .45f, .14f, .17f, 2.2f), new(-5, .55f, .09f, .11f, 2));
        engine.Paint(0x121416, Surface.Plain).Hull(0, (2, 0, .2f), (2.04f, .18f, .24f), (1.2f, .14f, .24f), (1.2f, 0, .2f));
        engine.Paint(0x2a2624, Surface.Plain).Cylinder(new(side * .3f, .35f, .4f), new(side * .46f, .33f, .1f), .09f, .09f, 14);
        Airfoil fin = new(0, 1.75f, -4.75f, .75f, .06f);
        engine.Paint(Sand).Wing(new(0, .55f, -4.1f, 1.2f, .11f), fin, upright: true);
        engine.Paint(accent).Wing(fin, new(0, 2, -4.88f, .66f, .05f), upright: true);
    }

    /// Rockets in a drum, and two missiles.
    static void Load(MeshBuilder drone, int side)
    {
        drone.Pylon(side * 1.35f, .28f, .3f, Sand);
        drone.Pylon(side * 3.5f, .36f, .25f, Sand);
        drone.Pylon(side * 4.5f, .42f, .2f, Sand);
        drone.Missile(new(side * 3.5f, .02f, .3f), Olive, 1.1f);
        drone.Missile(new(side * 4.5f, .08f, .2f), Olive);

        var drum = new Vector3(side * 1.35f, -.12f, 0);
        drone.Paint(0x5b6048, Surface.Plain).Cylinder(drum with { Z = -.5f }, drum with { Z = 1.1f }, .2f, .2f, 20, caps: false, smooth: true);
        drone.Paint(0x222528, Surface.Plain).Cylinder(drum with { Z = 1.1f }, drum with { Z = 1.16f }, .2f, .17f, 20);
        drone.Paint(0x8f3a20, Surface.Plain);
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            var tube = drum + new Vector3(cos, sin, 0) * (i == 6 ? 0 : .115f);
            drone.Cylinder(tube with { Z = 1.16f }, tube with { Z = 1.24f }, .04f, .015f, 8);
        }
    }

    static void Cannon(MeshBuilder drone)
    {
        drone.Paint(0x2e3236, Surface.Plain).Blob(new(0, -.62f, 2.35f), new(.36f, .26f, .42f), 20, 10, roughness: 0, smooth: true);
        drone.Paint(0x1b1d1f, Surface.Plain);
        for (var i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3 + .5f);
            var barrel = new Vector3(.05f * cos, -.66f + .05f * sin, 0);
            drone.Cylinder(barrel with { Z = 2.6f }, barrel with { Z = 4.1f }, .026f, .024f, 10, smooth: true);
        }
        drone.Paint(0x33373b, Surface.Plain)
            .Cylinder(new(0, -.66f, 3.5f), new(0, -.66f, 3.6f), .1f, .1f, 16)
            .Cylinder(new(0, -.66f, 2.65f), new(0, -.66f, 2.95f), .12f, .11f, 16);
    }
}
