namespace Kestrova.World.Shapes;

/// Heavy gunship with two engines on twin booms.
static class GunshipDrone
{
    const float Boom = 2.3f;

    public static MeshParts Build(Livery paint)
    {
        var drone = DroneParts.NewDrone(1.45f);
        drone.Paint(paint.Body, heat: .4f).Loft(32,
            new(3.9f, -.05f, .03f, .03f, 2), new(3.75f, -.05f, .26f, .22f, 2.4f), new(3.1f, 0, .52f, .46f, 2.8f),
            new(2, .08f, .66f, .6f, 3), new(.2f, .08f, .68f, .62f, 3), new(-1.3f, .08f, .55f, .5f, 2.8f), new(-2.2f, .1f, .25f, .24f, 2.3f));
        foreach (var side in Sides.Both)
        {
            Wing(drone, side, paint);
            drone.Within(Matrix4x4.CreateTranslation(side * Boom, 0, 0), engine => Engine(engine, side, paint));
            drone.Within(Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateTranslation(side * Boom, 0, 0),
                front => front.Propeller(.42f, -2.2f, 1.15f, 5, side * .3f));
        }
        drone.Paint(paint.Body).Wing(new(-Boom, 1.7f, -4.75f, .72f, .08f), new(Boom, 1.7f, -4.75f, .72f, .08f));
        drone.Paint(paint.Accent).Hull(0, (2.6f, .685f, .12f), (2.6f, .7f, .12f), (.2f, .715f, .12f), (.2f, .69f, .12f));
        drone.Eye(new(0, -.3f, 3.45f), .2f);

        drone.AtOrigin();
        drone.Leg(0, 1.1f, 1.6f, .22f);
        foreach (var side in Sides.Both)
            drone.Leg(side * Boom, 1.5f, -.5f, .3f);
        return drone.Finish();
    }

    static void Wing(MeshBuilder drone, int side, Livery paint)
    {
        Airfoil root = new(side * .5f, .35f, .95f, 1.9f, .26f), boom = new(side * Boom, .38f, .85f, 1.75f, .22f),
            end = new(side * 5.9f, .55f, .35f, 1, .1f);
        drone.Paint(paint.Body).Wing(root, boom).Wing(boom, end);
        drone.Paint(paint.Accent).Wing(end, new(side * 6.5f, .6f, .25f, .85f, .07f));
        drone.Pylon(side * 1.35f, .28f, .3f, paint.Body);
        drone.Pylon(side * 3.5f, .36f, .25f, paint.Body);
        drone.Pylon(side * 4.5f, .42f, .2f, paint.Body);
        drone.Lamp(new(side * 6.5f, .62f, -.1f), DroneParts.LampColour(side));
    }

    static void Engine(MeshBuilder engine, int side, Livery paint)
    {
        engine.Paint(paint.Body).Loft(24,
            new(2.2f, .42f, .16f, .16f, 2.2f), new(2.05f, .42f, .3f, .3f, 2.3f), new(1.2f, .42f, .37f, .39f, 2.5f),
            new(-.8f, .42f, .3f, .3f, 2.5f), new(-2.4f, .45f, .14f, .17f, 2.2f), new(-5, .55f, .09f, .11f, 2));
        engine.Paint(0x121416, Surface.Plain).Hull(0, (2, 0, .2f), (2.04f, .18f, .24f), (1.2f, .14f, .24f), (1.2f, 0, .2f));
        engine.Paint(0x2a2624, Surface.Plain).Cylinder(new(side * .3f, .35f, .4f), new(side * .46f, .33f, .1f), .09f, .09f, 14);
        Airfoil fin = new(0, 1.75f, -4.75f, .75f, .06f);
        engine.Paint(paint.Body).Wing(new(0, .55f, -4.1f, 1.2f, .11f), fin, upright: true);
        engine.Paint(paint.Accent).Wing(fin, new(0, 2, -4.88f, .66f, .05f), upright: true);
    }
}
