namespace Kestrova.World.Shapes;

/// <summary>A flying wing that radar hardly sees, with its jet on top.</summary>
static class StealthDrone
{
    /// <summary>From the middle to the tip of the right half.</summary>
    static readonly Airfoil[] span =
    [
        new(0, 0, 3.6f, 5.7f, 1.3f), new(0.55f, 0, 3, 4.95f, 1.18f), new(1.1f, 0.01f, 2.4f, 4.1f, 0.86f), new(1.8f, 0.02f, 1.65f, 3.05f, 0.46f),
        new(2.7f, 0.05f, 0.75f, 2.2f, 0.27f), new(5.2f, 0.1f, -1.55f, 1.75f, 0.17f), new(7.6f, 0.16f, -3.75f, 0.5f, 0.05f),
    ];

    public static MeshData Build(Livery paint)
    {
        var drone = DroneParts.NewDrone(height: 1.3f);
        foreach (var side in Sides.Both)
        {
            drone.SetMaterial(paint.Body, heat: 0.4f);
            for (var i = 0; i + 1 < span.Length; i++)
                drone.Wing(span[i] with { X = side * span[i].X }, span[i + 1] with { X = side * span[i + 1].X }, sharp: true);

            drone.SetMaterial(paint.Accent).AddFaceAwayFrom(new(side * 6, -5, 0),
                new(side * 3.2f, 0.2f, -0.62f), new(side * 5.2f, 0.2f, -2.32f), new(side * 5.2f, 0.2f, -2.42f), new(side * 3.2f, 0.2f, -0.74f));
            drone.Lamp(new(side * 7.6f, 0.17f, -3.9f), DroneParts.LampColour(side));
            drone.Pylon(side * 1.75f, -0.16f, 0.1f, paint.Body);
            drone.Pylon(side * 2.75f, 0.02f, -0.4f, paint.Body);
            drone.Pylon(side * 3.75f, 0.05f, -1.2f, paint.Body);
        }

        AddJet(drone, paint.Body);
        drone.Eye(new(0, -0.62f, 2), 0.24f);

        drone.AtOrigin();   // legs are measured from the ground
        drone.Leg(0, top: 0.95f, 2.35f, wheelRadius: 0.2f);
        foreach (var side in Sides.Both)
            drone.Leg(side * 1.2f, top: 1.05f, -0.7f, wheelRadius: 0.26f, lean: side * 0.15f);

        return drone.Finish();
    }

    static void AddJet(MeshBuilder drone, uint colour)
    {
        drone.SetMaterial(colour).Loft(sides: 24,
            new(1, 0.56f, 0.5f, 0.1f, 3.4f), new(0.6f, 0.6f, 0.56f, 0.17f, 3.2f), new(-0.3f, 0.56f, 0.56f, 0.2f, 3),
            new(-1.3f, 0.36f, 0.5f, 0.17f, 3), new(-2.1f, 0.14f, 0.42f, 0.08f, 3));
        drone.SetMaterial(0x08090a, Surface.Plain).Box(0, 0.5f, 0.98f, 0.86f, 0.14f, 0.05f);
        drone.SetMaterial(0x0c0e10, Surface.Plain).Box(0, 0.12f, -2.1f, 0.86f, 0.16f, 0.12f);
        drone.SetMaterial(0xb5532a, Surface.Plain, heat: 1, glow: 0.25f).Box(0, 0.15f, -2.17f, 0.7f, 0.09f, 0.02f);
    }
}
