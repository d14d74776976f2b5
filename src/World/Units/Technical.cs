namespace Kestrova.World.Shapes;

/// <summary>A pick-up with a heavy machine gun and its gunner in the bed.</summary>
static class Technical
{
    const uint Colour = 0xb8b2a4;

    /// <summary>Where the gun turns.</summary>
    public static readonly Vector3 Mount = new(0, 1.03f, -1.4f);

    public static MeshData Car()
    {
        var car = new MeshBuilder();
        foreach (var z in new[] { 1.6f, -1.55f })
            foreach (var side in Sides.Both)
                VehicleParts.AddWheel(car, side * 0.93f, z, radius: 0.42f, width: 0.28f);

        AddBody(car);
        return car.Bake(new(SkyRayCount: 40, Reach: 2));
    }

    static void AddBody(MeshBuilder car)
    {
        car.SetMaterial(Colour, heat: 0.35f).Box(0, 0.5f, -0.1f, 1.75f, 0.5f, 5.0f, topDepthFactor: 0.99f);
        car.SetMaterial(Colour, heat: 0.85f).Box(0, 1.0f, 1.75f, 1.7f, 0.16f, 1.4f, topWidthFactor: 0.95f, topDepthFactor: 0.95f);
        Cab.Add(car, Colour, z: 0.35f, width: 1.72f, y: 0.95f, height: 0.85f, depth: 1.7f);
        car.SetMaterial(Colour)
            .Box(-0.86f, 1, -1.55f, 0.07f, 0.34f, 2.0f).Box(0.86f, 1, -1.55f, 0.07f, 0.34f, 2.0f)
            .Box(0, 1, -2.54f, 1.75f, 0.34f, 0.07f);
        car.SetMaterial(0x2f2c26, Surface.Corrugated, heat: 0.33f).Box(0, 1, -1.5f, 1.66f, 0.03f, 2.0f);
        car.SetMaterial(0x151514, Surface.Plain, heat: 0.4f).Box(0, 0.6f, 2.42f, 1.5f, 0.22f, 0.12f);
        foreach (var side in Sides.Both)
            car.SetMaterial(0xf0ead0, Surface.Plain, heat: 0.35f).Box(side * 0.68f, 0.8f, 2.42f, 0.26f, 0.15f, 0.06f);

        car.SetMaterial(0x8c2f22, heat: 0.35f).Box(0, 0.72f, 0, 1.78f, 0.08f, 4.6f);
    }

    public static MeshData Gun()
    {
        var gun = new MeshBuilder()
            .SetMaterial(0x24241f, Surface.Plain, heat: 0.45f)
            .Cylinder(new(0, 0, 0), new(0, 0.72f, 0), 0.07f, 0.05f, sides: 5)
            .Box(0, 0.72f, 0.15f, 0.2f, 0.22f, 0.8f)
            .Box(0, 0.79f, 1.3f, 0.08f, 0.08f, 1.6f)
            .Box(0.2f, 0.67f, 0.2f, 0.2f, 0.25f, 0.3f)
            .SetMaterial(0x4d4a38, heat: 0.35f).Box(0, 0.57f, 0.55f, 0.95f, 0.6f, 0.05f, topWidthFactor: 0.8f, shiftZ: -0.08f);
        Crew.AddGunner(gun, new(0, 0, -0.72f));
        return gun.Bake(new(SkyRayCount: 30, Reach: 1.2f, OnGround: false));
    }
}
