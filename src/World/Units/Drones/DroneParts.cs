namespace Kestrova.World.Shapes;

/// <summary>What the drones have in common.</summary>
static class DroneParts
{
    const uint Black = 0x17181a;
    const uint Steel = 0xb9bdc0;
    const uint Dark = 0x2a2d30;

    /// <summary>The camera in its ball, below the nose.</summary>
    public static void Eye(this MeshBuilder drone, Vector3 position, float radius)
    {
        drone.SetMaterial(0x24272a, Surface.Plain, heat: 0.5f)
            .Cylinder(position + new Vector3(0, radius * 0.6f, 0), position + new Vector3(0, radius * 1.5f, 0), radius * 0.8f, radius * 0.9f, sides: 20, caps: false, smooth: true);
        drone.SetMaterial(0x34383c, Surface.Plain, heat: 0.5f).Blob(position, new(radius), sides: 22, rings: 12, roughness: 0, smooth: true);
        drone.SetMaterial(0x101a26, Surface.Glass, heat: 0.5f)
            .Cylinder(position + new Vector3(0, -0.12f, 0.7f) * radius, position + new Vector3(0, -0.14f, 1.03f) * radius, radius * 0.46f, radius * 0.42f, sides: 18);
        drone.SetMaterial(0x3a1612, Surface.Glass, heat: 0.5f);
        foreach (var side in Sides.Both)
            drone.Cylinder(position + new Vector3(side * 0.5f, 0.3f, 0.6f) * radius, position + new Vector3(side * 0.54f, 0.3f, 0.86f) * radius,
                radius * 0.17f, radius * 0.15f, sides: 12);
    }

    /// <summary>A leg with twin wheels; it leans towards the body.</summary>
    public static void Leg(this MeshBuilder drone, float x, float top, float z, float wheelRadius, float lean = 0)
    {
        drone.SetMaterial(Steel, Surface.Plain).Cylinder(new(x - lean, top, z), new(x, wheelRadius + 0.05f, z), 0.045f, 0.035f, sides: 12, caps: false, smooth: true);
        drone.SetMaterial(0xd8dadb, Surface.Glass)
            .Cylinder(new(x - lean * 0.4f, top * 0.55f + wheelRadius * 0.3f, z), new(x, wheelRadius + 0.1f, z), 0.026f, 0.026f, sides: 10, caps: false, smooth: true);
        drone.SetMaterial(0x8d9397, Surface.Plain).Cylinder(new(x, wheelRadius * 1.35f, z), new(x, wheelRadius * 1.5f, z + 0.3f), 0.016f, 0.016f);
        foreach (var side in Sides.Both)
        {
            drone.SetMaterial(Black, Surface.Plain)
                .Cylinder(new(x + side * 0.035f, wheelRadius, z), new(x + side * 0.14f, wheelRadius, z), wheelRadius * 0.93f, wheelRadius, sides: 24, smooth: true)
                .Cylinder(new(x + side * 0.14f, wheelRadius, z), new(x + side * 0.16f, wheelRadius, z), wheelRadius, wheelRadius * 0.86f, sides: 24, caps: false, smooth: true);
            drone.SetMaterial(0xa3a9ad, Surface.Plain)
                .Cylinder(new(x + side * 0.12f, wheelRadius, z), new(x + side * 0.168f, wheelRadius, z), wheelRadius * 0.52f, wheelRadius * 0.4f, sides: 14);
        }
    }

    /// <summary>A pylon that hangs from a wing. Weapons hang from its lower edge, which is 0.26 m below <paramref name="y"/>.</summary>
    public static void Pylon(this MeshBuilder drone, float x, float y, float z, uint colour)
    {
        drone.SetMaterial(colour).ExtrudeOutline(x, (z + 0.45f, y, 0.035f), (z - 0.4f, y, 0.035f), (z - 0.3f, y - 0.2f, 0.03f), (z + 0.3f, y - 0.2f, 0.03f));
        drone.SetMaterial(0x3c4043, Surface.Plain)
            .ExtrudeOutline(x, (z + 0.42f, y - 0.2f, 0.05f), (z - 0.42f, y - 0.2f, 0.05f), (z - 0.38f, y - 0.26f, 0.05f), (z + 0.38f, y - 0.26f, 0.05f));
    }

    /// <summary>A propeller that pushes: its hub points back.</summary>
    public static void Propeller(this MeshBuilder drone, float y, float z, float radius, int blades, float turn)
    {
        drone.SetMaterial(Dark, Surface.Plain).Cylinder(new(0, y, z), new(0, y, z - 0.34f), 0.15f, 0.02f, sides: 18, caps: false, smooth: true);
        for (var i = 0; i < blades; i++)
            drone.AddTransformed(Matrix4x4.CreateRotationZ(i * MathF.Tau / blades + turn) * Matrix4x4.CreateTranslation(0, y, z - 0.08f),
                blade => AddBlade(blade, radius));
    }

    static void AddBlade(MeshBuilder blade, float radius)
    {
        Vector3[] inner = [new(-0.05f, 0.1f, 0.03f), new(0.05f, 0.1f, -0.03f), new(0.085f, radius * 0.6f, -0.02f), new(-0.07f, radius * 0.6f, 0.02f)];
        Vector3[] outer = [inner[3], inner[2], new(0.05f, radius, -0.01f), new(-0.03f, radius, 0.01f)];
        blade.SetMaterial(0x1b1d1f, Surface.Plain);
        foreach (var side in Sides.Both)   // it is thin: one face looks forwards, one back
            blade.AddFaceAwayFrom(new(0, 0, side * 9), inner).AddFaceAwayFrom(new(0, 0, side * 9), outer);

        blade.SetMaterial(0xc9a227, Surface.Plain).AddFaceAwayFrom(new(0, 0, -9),
            new(-0.034f, radius * 0.92f, 0.012f), new(0.056f, radius * 0.92f, -0.012f), new(0.05f, radius, -0.012f), new(-0.03f, radius, 0.012f));
    }

    public static void Lamp(this MeshBuilder drone, Vector3 position, uint colour) =>
        drone.SetMaterial(colour, Surface.Plain, heat: 0.5f, glow: 0.9f).Blob(position, new(0.035f, 0.035f, 0.07f), sides: 10, rings: 6, roughness: 0, smooth: true);

    /// <summary>Green on the right wing tip, red on the left, where x is positive.</summary>
    public static uint LampColour(int side) => side < 0 ? 0x30ff60u : 0xff3020u;

    public static MeshBuilder NewDrone(float height) => new MeshBuilder { BrightnessVariation = 0 }.At(0, height, 0);

    public static MeshData Finish(this MeshBuilder drone) => drone.Bake(new(SkyRayCount: 48, Reach: 1.6f));
}
