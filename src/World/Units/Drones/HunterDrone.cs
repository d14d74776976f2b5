namespace Kestrova.World.Shapes;

/// Long-winged hunter with a bulged nose, a V tail and a propeller at the back.
static class HunterDrone
{
    public static MeshParts Build(Livery paint)
    {
        var drone = DroneParts.NewDrone(1.25f);
        Body(drone, paint.Body);
        foreach (var side in Sides.Both)
            Side(drone, side, paint);
        drone.Paint(paint.Body).Wing(new(0, -.28f, -2.7f, .8f, .09f), new(0, -.82f, -3.25f, .45f, .05f), upright: true);
        drone.Eye(new(0, -.68f, 2.95f), .27f);
        drone.Propeller(.08f, -3.97f, 1, 4, .5f);
        Aerials(drone);

        drone.AtOrigin();
        drone.Leg(0, 1, 2.15f, .2f);
        foreach (var side in Sides.Both)
        {
            drone.Leg(side * 1.05f, 1.05f, -.55f, .25f, lean: side * .65f);
            drone.Paint(paint.Body).Box(side * .24f, .5f, 2.15f, .015f, .4f, .6f);
        }
        return drone.Finish();
    }

    static void Body(MeshBuilder drone, uint colour)
    {
        drone.Paint(colour, heat: .4f).Loft(36,
            new(4.35f, -.02f, .02f, .02f, 2), new(4.28f, -.015f, .13f, .12f, 2), new(4, .01f, .29f, .27f, 2.1f),
            new(3.5f, .08f, .43f, .43f, 2.2f), new(2.9f, .13f, .5f, .52f, 2.3f), new(2.2f, .13f, .5f, .53f, 2.4f),
            new(1.5f, .07f, .47f, .46f, 2.5f), new(.6f, .02f, .45f, .41f, 2.6f), new(-1.2f, .02f, .43f, .4f, 2.6f),
            new(-2.6f, .05f, .37f, .36f, 2.5f), new(-3.5f, .07f, .28f, .28f, 2.3f), new(-3.95f, .08f, .18f, .18f, 2));
        drone.Paint(0x3b4145).Loft(24,
            new(4.351f, -.02f, .03f, .03f, 2), new(4.285f, -.015f, .135f, .125f, 2), new(4.15f, -.005f, .22f, .205f, 2.05f));
        drone.Paint(colour).Loft(18,
            new(.35f, .42f, .02f, .02f, 3), new(.1f, .47f, .2f, .1f, 3), new(-.8f, .46f, .24f, .14f, 3), new(-2.4f, .36f, .18f, .1f, 2.4f));
        drone.Paint(0x0e1012, Surface.Plain).Cylinder(new(0, .48f, .12f), new(0, .48f, .2f), .13f, .12f, 16);
    }

    static void Side(MeshBuilder drone, int side, Livery paint)
    {
        Airfoil root = new(side * .38f, .16f, .72f, 1.34f, .17f), middle = new(side * 3.4f, .25f, .5f, 1.04f, .125f),
            end = new(side * 6.9f, .4f, .22f, .66f, .07f), tip = new(side * 7.55f, .46f, .12f, .56f, .055f),
            tailRoot = new(side * .16f, .26f, -2.55f, 1, .11f), tailEnd = new(side * 1.55f, 1.42f, -3.15f, .62f, .055f);
        drone.Paint(paint.Body).Wing(root, middle).Wing(middle, end).Wing(tailRoot, tailEnd);
        drone.Paint(paint.Accent).Wing(end, tip).Wing(tip, new(side * 7.75f, .98f, -.25f, .3f, .03f))
            .Wing(tailEnd, new(side * 1.75f, 1.59f, -3.25f, .54f, .045f))
            .Hull(side * .497f, (2.55f, .02f, .006f), (2.55f, .1f, .006f), (1.5f, .09f, .02f), (1.5f, .03f, .02f));
        drone.Pylon(side * 1.5f, .15f, .12f, paint.Body);
        drone.Pylon(side * 2.6f, .18f, .08f, paint.Body);
        drone.Paint(0x1d2023, Surface.Plain)
            .Hull(side * .42f, (-1.35f, .1f, .03f), (-1.35f, .28f, .03f), (-2, .24f, .03f), (-2, .1f, .03f));
        drone.Lamp(new(side * 7.76f, .5f, -.05f), DroneParts.LampColour(side));
    }

    static void Aerials(MeshBuilder drone)
    {
        drone.Paint(0x23272a, Surface.Plain)
            .Cylinder(new(0, .64f, 2.3f), new(0, .92f, 2.2f), .02f, .012f, 8)
            .Hull(0, (1, .44f, .015f), (.8f, .66f, .012f), (.65f, .66f, .012f), (.6f, .43f, .015f))
            .Cylinder(new(.2f, -.02f, 4.1f), new(.24f, -.02f, 4.75f), .014f, .008f);
        drone.Lamp(new(0, .64f, 1.7f), 0xff3020);
    }
}
