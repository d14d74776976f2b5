namespace Kestrova.World.Shapes;

/// <summary>Heavy gunship with two engines on twin booms.</summary>
static class GunshipDrone
{
    const float BoomOffset = 2.3f;

    public static MeshData Build(Livery paint)
    {
        var drone = DroneParts.NewDrone(height: 1.45f);
        drone.SetMaterial(paint.Body, heat: 0.4f).Loft(sides: 32,
            new(3.9f, -0.05f, 0.03f, 0.03f, 2), new(3.75f, -0.05f, 0.26f, 0.22f, 2.4f), new(3.1f, 0, 0.52f, 0.46f, 2.8f),
            new(2, 0.08f, 0.66f, 0.6f, 3), new(0.2f, 0.08f, 0.68f, 0.62f, 3), new(-1.3f, 0.08f, 0.55f, 0.5f, 2.8f), new(-2.2f, 0.1f, 0.25f, 0.24f, 2.3f));
        foreach (var side in Sides.Both)
        {
            AddWing(drone, side, paint);
            drone.AddTransformed(Matrix4x4.CreateTranslation(side * BoomOffset, 0, 0), engine => AddEngine(engine, side, paint));
            drone.AddTransformed(Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateTranslation(side * BoomOffset, 0, 0),
                turnedDrone => turnedDrone.Propeller(0.42f, -2.2f, radius: 1.15f, blades: 5, side * 0.3f));
        }

        drone.SetMaterial(paint.Body).Wing(new(-BoomOffset, 1.7f, -4.75f, 0.72f, 0.08f), new(BoomOffset, 1.7f, -4.75f, 0.72f, 0.08f));
        drone.SetMaterial(paint.Accent).ExtrudeOutline(0, (2.6f, 0.685f, 0.12f), (2.6f, 0.7f, 0.12f), (0.2f, 0.715f, 0.12f), (0.2f, 0.69f, 0.12f));
        drone.Eye(new(0, -0.3f, 3.45f), 0.2f);

        drone.AtOrigin();   // legs are measured from the ground
        drone.Leg(0, top: 1.1f, 1.6f, wheelRadius: 0.22f);
        foreach (var side in Sides.Both)
            drone.Leg(side * BoomOffset, top: 1.5f, -0.5f, wheelRadius: 0.3f);

        return drone.Finish();
    }

    static void AddWing(MeshBuilder drone, int side, Livery paint)
    {
        var root = new Airfoil(side * 0.5f, 0.35f, 0.95f, 1.9f, 0.26f);
        var boom = new Airfoil(side * BoomOffset, 0.38f, 0.85f, 1.75f, 0.22f);
        var end = new Airfoil(side * 5.9f, 0.55f, 0.35f, 1, 0.1f);
        drone.SetMaterial(paint.Body).Wing(root, boom).Wing(boom, end);
        drone.SetMaterial(paint.Accent).Wing(end, new(side * 6.5f, 0.6f, 0.25f, 0.85f, 0.07f));
        drone.Pylon(side * 1.35f, 0.28f, 0.3f, paint.Body);
        drone.Pylon(side * 3.5f, 0.36f, 0.25f, paint.Body);
        drone.Pylon(side * 4.5f, 0.42f, 0.2f, paint.Body);
        drone.Lamp(new(side * 6.5f, 0.62f, -0.1f), DroneParts.LampColour(side));
    }

    static void AddEngine(MeshBuilder engine, int side, Livery paint)
    {
        engine.SetMaterial(paint.Body).Loft(sides: 24,
            new(2.2f, 0.42f, 0.16f, 0.16f, 2.2f), new(2.05f, 0.42f, 0.3f, 0.3f, 2.3f), new(1.2f, 0.42f, 0.37f, 0.39f, 2.5f),
            new(-0.8f, 0.42f, 0.3f, 0.3f, 2.5f), new(-2.4f, 0.45f, 0.14f, 0.17f, 2.2f), new(-5, 0.55f, 0.09f, 0.11f, 2));
        engine.SetMaterial(0x121416, Surface.Plain).ExtrudeOutline(0, (2, 0, 0.2f), (2.04f, 0.18f, 0.24f), (1.2f, 0.14f, 0.24f), (1.2f, 0, 0.2f));
        engine.SetMaterial(0x2a2624, Surface.Plain).Cylinder(new(side * 0.3f, 0.35f, 0.4f), new(side * 0.46f, 0.33f, 0.1f), 0.09f, 0.09f, sides: 14);
        Airfoil fin = new(0, 1.75f, -4.75f, 0.75f, 0.06f);
        engine.SetMaterial(paint.Body).Wing(new(0, 0.55f, -4.1f, 1.2f, 0.11f), fin, upright: true);
        engine.SetMaterial(paint.Accent).Wing(fin, new(0, 2, -4.88f, 0.66f, 0.05f), upright: true);
    }
}
