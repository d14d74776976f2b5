namespace Kestrova.World.Shapes;

/// <summary>Eight wheels under one long missile, which rises before it flies.</summary>
static class MissileTruck
{
    const uint Colour = 0x6a6c4c;

    /// <summary>The hinge of the cradle, at the rear.</summary>
    public static readonly Vector3 Hinge = new(0, 1.75f, -4.6f);

    public static MeshData Chassis()
    {
        var truck = new MeshBuilder();
        foreach (var z in new[] { 3.9f, 2.2f, -2.0f, -3.7f })
            foreach (var side in Sides.Both)
                VehicleParts.AddWheel(truck, side * 1.42f, z, radius: 0.68f, width: 0.45f);

        truck.SetMaterial(Colour, Surface.Camouflage, heat: 0.42f)
            .ExtrudeOutline(0, (5.3f, 0.8f, 1.25f), (5.2f, 1.5f, 1.3f), (-4.7f, 1.5f, 1.3f), (-4.8f, 0.8f, 1.25f));
        foreach (var side in Sides.Both)
            Cab.Add(truck.At(side * 0.92f, 0, 0), Colour, z: 4.4f, width: 1.1f, y: 1.4f, height: 1.35f, depth: 1.6f);

        return truck.AtOrigin().SetMaterial(Colour, Surface.Camouflage, heat: 0.4f)
            .Box(-1.05f, 1.5f, 0, 0.75f, 0.62f, 5.6f).Box(1.05f, 1.5f, 0, 0.75f, 0.62f, 5.6f)
            .BeginPartsWithoutShadow()
            .SetMaterial(0x26241f, Surface.Corrugated, heat: 0.97f).Box(-1.05f, 2.13f, 2.2f, 0.6f, 0.05f, 1.1f)
            .SetMaterial(0x1b1a18, Surface.Plain, heat: 1).Cylinder(new(1.2f, 2, 3.2f), new(1.2f, 2.9f, 3.1f), 0.1f, 0.1f)
            .Bake(new(SkyRayCount: 40, Reach: 2.5f));
    }

    /// <summary>The foot of the missile on its cradle.</summary>
    public static readonly Vector3 Foot = new(0, 0.55f, 0.2f);

    /// <summary>The frame that carries the missile. It lies forwards from its hinge.</summary>
    public static MeshData Cradle() => new MeshBuilder()
        .SetMaterial(0x4a4c38, heat: 0.38f).Box(0, -0.2f, 4.3f, 0.9f, 0.25f, 8.8f).Box(0, -0.1f, 0.3f, 1.5f, 0.8f, 0.5f)
        .Bake(new(SkyRayCount: 30, Reach: 2, OnGround: false));

    /// <summary>Points forwards from its foot.</summary>
    public static MeshData Missile() => new MeshBuilder()
        .SetMaterial(0xd8d3bd, Surface.Plain, heat: 0.4f)
        .Cylinder(new(0, 0, 0), new(0, 0, 7.4f), 0.46f, 0.46f, sides: 10)
        .Cylinder(new(0, 0, 7.4f), new(0, 0, 9.7f), 0.46f, 0.04f, sides: 10)
        .BeginPartsWithoutShadow()
        .SetMaterial(0xa03a28, Surface.Plain, heat: 0.4f)
        .Cylinder(new(0, 0, 6.7f), new(0, 0, 7), 0.47f, 0.47f, sides: 10, caps: false)
        .Box(0, -0.52f, 0.5f, 1.7f, 0.06f, 0.9f, topDepthFactor: 0.5f).Box(0, -0.05f, 0.5f, 0.06f, 1.0f, 0.9f)
        .Bake(new(SkyRayCount: 30, Reach: 2, OnGround: false));
}
