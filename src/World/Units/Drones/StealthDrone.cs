namespace Kestrova.World.Shapes;

/// A flying wing that radar hardly sees, with its jet on top.
static class StealthDrone
{
    /// From the middle to the tip of the right half.
    static readonly Airfoil[] span =
    [
        new(0, 0, 3.6f, 5.7f, 1.3f), new(.55f, 0, 3, 4.95f, 1.18f), new(1.1f, .01f, 2.4f, 4.1f, .86f), new(1.8f, .02f, 1.65f, 3.05f, .46f),
        new(2.7f, .05f, .75f, 2.2f, .27f), new(5.2f, .1f, -1.55f, 1.75f, .17f), new(7.6f, .16f, -3.75f, .5f, .05f),
    ];

    public static MeshParts Build(Livery paint)
    {
        var drone = DroneParts.NewDrone(1.3f);
        foreach (var side in Sides.Both)
        {
            drone.Paint(paint.Body, heat: .4f);
            for (var i = 0; i + 1 < span.Length; i++)
                drone.Wing(span[i] with { X = side * span[i].X }, span[i + 1] with { X = side * span[i + 1].X }, sharp: true);
            drone.Paint(paint.Accent).Face(new(side * 6, -5, 0),
                new(side * 3.2f, .2f, -.62f), new(side * 5.2f, .2f, -2.32f), new(side * 5.2f, .2f, -2.42f), new(side * 3.2f, .2f, -.74f));
            drone.Lamp(new(side * 7.6f, .17f, -3.9f), DroneParts.LampColour(side));
            drone.Pylon(side * 1.75f, -.16f, .1f, paint.Body);
            drone.Pylon(side * 2.75f, .02f, -.4f, paint.Body);
            drone.Pylon(side * 3.75f, .05f, -1.2f, paint.Body);
        }
        Jet(drone, paint.Body);
        drone.Eye(new(0, -.62f, 2), .24f);

        drone.AtOrigin();
        drone.Leg(0, .95f, 2.35f, .2f);
        foreach (var side in Sides.Both)
            drone.Leg(side * 1.2f, 1.05f, -.7f, .26f, lean: side * .15f);
        return drone.Finish();
    }

    static void Jet(MeshBuilder drone, uint colour)
    {
        drone.Paint(colour).Loft(24,
            new(1, .56f, .5f, .1f, 3.4f), new(.6f, .6f, .56f, .17f, 3.2f), new(-.3f, .56f, .56f, .2f, 3),
            new(-1.3f, .36f, .5f, .17f, 3), new(-2.1f, .14f, .42f, .08f, 3));
        drone.Paint(0x08090a, Surface.Plain).Box(0, .5f, .98f, .86f, .14f, .05f);
        drone.Paint(0x0c0e10, Surface.Plain).Box(0, .12f, -2.1f, .86f, .16f, .12f);
        drone.Paint(0xb5532a, Surface.Plain, heat: 1, glow: .25f).Box(0, .15f, -2.17f, .7f, .09f, .02f);
    }
}
