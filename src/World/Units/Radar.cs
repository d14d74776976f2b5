namespace Kestrova.World.Shapes;

/// <summary>A large dish on a truck.</summary>
static class Radar
{
    public static readonly Vector3 DishPosition = new(0, 3.2f, 0);

    public static MeshData Chassis()
    {
        var truck = new MeshBuilder();
        foreach (var z in new[] { 2.9f, -0.4f, -1.7f })
            foreach (var side in Sides.Both)
                VehicleParts.AddWheel(truck, side * 1.2f, z, radius: 0.48f, width: 0.3f);

        truck.SetMaterial(0x6a6c4c, Surface.Camouflage, heat: 0.42f).Box(0, 0.7f, 0, 2.4f, 0.4f, 6)
            .Box(0, 1.1f, -1.6f, 2.3f, 1.5f, 2.4f)
            .Box(0, 0.6f, 3, 2.2f, 0.5f, 1.6f)
            .SetMaterial(0x55574a, heat: 0.45f).Cylinder(new(0, 1.1f, 0.6f), new(0, 3.2f, 0), 0.55f, 0.3f, sides: 8);
        Cab.Add(truck, 0x6a6c4c, z: 3, width: 2.2f, y: 0.95f, height: 1.5f, depth: 1.5f);
        truck.BeginPartsWithoutShadow();
        foreach (var side in Sides.Both)
            truck.SetMaterial(0x3a3b34, Surface.Plain).Box(side * 1.9f, 0.05f, 1.2f, 1.6f, 0.12f, 0.16f)
                .Box(side * 1.9f, 0.05f, -2.2f, 1.6f, 0.12f, 0.16f);

        return truck.SetMaterial(0x26241f, Surface.Corrugated, heat: 0.95f).Box(0, 2.6f, -1.6f, 1.5f, 0.06f, 1.3f).Bake(new(SkyRayCount: 30, Reach: 2.5f));
    }

    /// <summary>Looks along +Z, a little upwards.</summary>
    public static MeshData Dish()
    {
        const int RimCorners = 10;
        var dish = new MeshBuilder().At(Matrix4x4.CreateRotationX(-0.35f) * Matrix4x4.CreateTranslation(0, 0.9f, 0));
        Vector3 Rim(int i, float radius, float z) =>
            new(MathF.Cos(i * MathF.Tau / RimCorners) * radius * 1.35f, MathF.Sin(i * MathF.Tau / RimCorners) * radius, z);
        for (var i = 0; i < RimCorners; i++)
        {
            dish.SetMaterial(0xcfd0c6, heat: 0.44f)
                .AddFaceAwayFrom(new(0, 0, -9), Rim(i, 1.9f, 0.7f), Rim(i + 1, 1.9f, 0.7f), Rim(i + 1, 0.9f, 0.16f), Rim(i, 0.9f, 0.16f))
                .AddFaceAwayFrom(new(0, 0, -9), Rim(i, 0.9f, 0.16f), Rim(i + 1, 0.9f, 0.16f), Vector3.Zero);
            dish.SetMaterial(0x77786c, heat: 0.4f)
                .AddFaceAwayFrom(new(0, 0, 9), Rim(i, 1.9f, 0.7f), Rim(i + 1, 1.9f, 0.7f), Rim(i + 1, 0.9f, 0.1f), Rim(i, 0.9f, 0.1f))
                .AddFaceAwayFrom(new(0, 0, 9), Rim(i, 0.9f, 0.1f), Rim(i + 1, 0.9f, 0.1f), new(0, 0, -0.06f));
        }

        return dish.SetMaterial(0x3a3b34, Surface.Plain, heat: 0.6f).Cylinder(new(0, -0.5f, 0.1f), new(0, 0, 1.7f), 0.05f, 0.05f, sides: 4)
            .Box(0, -0.12f, 1.6f, 0.3f, 0.3f, 0.3f)
            .AtOrigin().SetMaterial(0x55574a).Box(0, 0, -0.2f, 0.7f, 0.9f, 0.5f)
            .Bake(new(SkyRayCount: 20, Reach: 1.5f, OnGround: false));
    }
}
