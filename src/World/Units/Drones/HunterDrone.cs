namespace Kestrova.World.Shapes;

/// <summary>Long-winged hunter with a bulged nose, a V tail and a propeller at the back.</summary>
static class HunterDrone
{
    public static MeshData Build(Livery paint)
    {
        var drone = DroneParts.NewDrone(height: 1.25f);
        AddBody(drone, paint.Body);
        foreach (var side in Sides.Both)
            AddSide(drone, side, paint);

        drone.SetMaterial(paint.Body).Wing(new(0, -0.28f, -2.7f, 0.8f, 0.09f), new(0, -0.82f, -3.25f, 0.45f, 0.05f), upright: true);
        drone.Eye(new(0, -0.68f, 2.95f), 0.27f);
        drone.Propeller(0.08f, -3.97f, radius: 1, blades: 4, turn: 0.5f);
        AddAerials(drone);

        drone.AtOrigin();   // legs are measured from the ground
        drone.Leg(0, top: 1, 2.15f, wheelRadius: 0.2f);
        foreach (var side in Sides.Both)
        {
            drone.Leg(side * 1.05f, top: 1.05f, -0.55f, wheelRadius: 0.25f, lean: side * 0.65f);
            drone.SetMaterial(paint.Body).Box(side * 0.24f, 0.5f, 2.15f, 0.015f, 0.4f, 0.6f);
        }

        return drone.Finish();
    }

    static void AddBody(MeshBuilder drone, uint colour)
    {
        drone.SetMaterial(colour, heat: 0.4f).Loft(sides: 36,
            new(4.35f, -0.02f, 0.02f, 0.02f, 2), new(4.28f, -0.015f, 0.13f, 0.12f, 2), new(4, 0.01f, 0.29f, 0.27f, 2.1f),
            new(3.5f, 0.08f, 0.43f, 0.43f, 2.2f), new(2.9f, 0.13f, 0.5f, 0.52f, 2.3f), new(2.2f, 0.13f, 0.5f, 0.53f, 2.4f),
            new(1.5f, 0.07f, 0.47f, 0.46f, 2.5f), new(0.6f, 0.02f, 0.45f, 0.41f, 2.6f), new(-1.2f, 0.02f, 0.43f, 0.4f, 2.6f),
            new(-2.6f, 0.05f, 0.37f, 0.36f, 2.5f), new(-3.5f, 0.07f, 0.28f, 0.28f, 2.3f), new(-3.95f, 0.08f, 0.18f, 0.18f, 2));
        drone.SetMaterial(0x3b4145).Loft(sides: 24,
            new(4.351f, -0.02f, 0.03f, 0.03f, 2), new(4.285f, -0.015f, 0.135f, 0.125f, 2), new(4.15f, -0.005f, 0.22f, 0.205f, 2.05f));
        drone.SetMaterial(colour).Loft(sides: 18,
            new(0.35f, 0.42f, 0.02f, 0.02f, 3), new(0.1f, 0.47f, 0.2f, 0.1f, 3), new(-0.8f, 0.46f, 0.24f, 0.14f, 3), new(-2.4f, 0.36f, 0.18f, 0.1f, 2.4f));
        drone.SetMaterial(0x0e1012, Surface.Plain).Cylinder(new(0, 0.48f, 0.12f), new(0, 0.48f, 0.2f), 0.13f, 0.12f, sides: 16);
    }

    static void AddSide(MeshBuilder drone, int side, Livery paint)
    {
        var root = new Airfoil(side * 0.38f, 0.16f, 0.72f, 1.34f, 0.17f);
        var middle = new Airfoil(side * 3.4f, 0.25f, 0.5f, 1.04f, 0.125f);
        var end = new Airfoil(side * 6.9f, 0.4f, 0.22f, 0.66f, 0.07f);
        var tip = new Airfoil(side * 7.55f, 0.46f, 0.12f, 0.56f, 0.055f);
        var tailRoot = new Airfoil(side * 0.16f, 0.26f, -2.55f, 1, 0.11f);
        var tailEnd = new Airfoil(side * 1.55f, 1.42f, -3.15f, 0.62f, 0.055f);
        drone.SetMaterial(paint.Body).Wing(root, middle).Wing(middle, end).Wing(tailRoot, tailEnd);
        drone.SetMaterial(paint.Accent).Wing(end, tip).Wing(tip, new(side * 7.75f, 0.98f, -0.25f, 0.3f, 0.03f))
            .Wing(tailEnd, new(side * 1.75f, 1.59f, -3.25f, 0.54f, 0.045f))
            .ExtrudeOutline(side * 0.497f, (2.55f, 0.02f, 0.006f), (2.55f, 0.1f, 0.006f), (1.5f, 0.09f, 0.02f), (1.5f, 0.03f, 0.02f));
        drone.Pylon(side * 1.5f, 0.15f, 0.12f, paint.Body);
        drone.Pylon(side * 2.6f, 0.18f, 0.08f, paint.Body);
        drone.SetMaterial(0x1d2023, Surface.Plain)
            .ExtrudeOutline(side * 0.42f, (-1.35f, 0.1f, 0.03f), (-1.35f, 0.28f, 0.03f), (-2, 0.24f, 0.03f), (-2, 0.1f, 0.03f));
        drone.Lamp(new(side * 7.76f, 0.5f, -0.05f), DroneParts.LampColour(side));
    }

    static void AddAerials(MeshBuilder drone)
    {
        drone.SetMaterial(0x23272a, Surface.Plain)
            .Cylinder(new(0, 0.64f, 2.3f), new(0, 0.92f, 2.2f), 0.02f, 0.012f, sides: 8)
            .ExtrudeOutline(0, (1, 0.44f, 0.015f), (0.8f, 0.66f, 0.012f), (0.65f, 0.66f, 0.012f), (0.6f, 0.43f, 0.015f))
            .Cylinder(new(0.2f, -0.02f, 4.1f), new(0.24f, -0.02f, 4.75f), 0.014f, 0.008f);
        drone.Lamp(new(0, 0.64f, 1.7f), 0xff3020);
    }
}
