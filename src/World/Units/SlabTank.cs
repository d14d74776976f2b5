namespace Kestrova.World.Shapes;

/// <summary>A long tank with skirts and a flat-sided turret.</summary>
static class SlabTank
{
    const uint Colour = 0x9a8a62;

    public static readonly Vector3 TurretRing = new(0, 1.5f, 0.2f);

    public static MeshData Hull()
    {
        var tank = new MeshBuilder();
        VehicleParts.AddTracks(tank, 1.45f, length: 7.1f, height: 1.05f, width: 0.6f, wheels: 7);
        tank.SetMaterial(Colour, Surface.Camouflage, heat: 0.42f).ExtrudeOutline(0,
            (3.6f, 0.95f, 1.15f), (2.2f, 1.36f, 1.2f), (-3.3f, 1.5f, 1.2f),
            (-3.5f, 0.75f, 1.15f), (-2.8f, 0.42f, 1.1f), (3.0f, 0.42f, 1.1f));
        tank.BeginPartsWithoutShadow();
        foreach (var side in Sides.Both)
            AddSkirt(tank, side);

        tank.SetMaterial(VehicleParts.Grille, Surface.Corrugated, heat: 0.98f).Box(0, 1.5f, -2.55f, 2.0f, 0.06f, 1.4f);
        tank.SetMaterial(0x191714, Surface.Plain, heat: 1).Box(0, 0.95f, -3.52f, 1.5f, 0.36f, 0.1f);
        tank.SetMaterial(VehicleParts.Canvas, Surface.Fabric).Box(0.9f, 1.5f, -1.5f, 0.7f, 0.25f, 0.5f);
        return tank.Bake(new(SkyRayCount: 40, Reach: 2.5f));
    }

    /// <summary>Six plates a side.</summary>
    static void AddSkirt(MeshBuilder tank, int side)
    {
        tank.SetMaterial(Colour, Surface.Camouflage, heat: 0.4f).Box(side * 1.48f, 1.14f, 0, 0.78f, 0.12f, 7.1f);
        for (var i = 0; i < 6; i++)
            tank.SetMaterial(Colour, Surface.Camouflage, heat: 0.34f + i % 2 * 0.02f)
                .Box(side * 1.86f, 0.42f, 2.75f - i * 1.1f, 0.07f, 0.74f, 1.06f);

        tank.SetMaterial(VehicleParts.Lamp, Surface.Plain).Box(side * 0.95f, 1.02f, 3.35f, 0.18f, 0.14f, 0.1f);
    }

    public static MeshData Turret()
    {
        var turret = new MeshBuilder();
        AddSlab(turret);
        turret.SetMaterial(0x4a4636, heat: 0.45f).Box(0, 0.1f, 1.55f, 0.85f, 0.45f, 0.5f, topWidthFactor: 0.9f, topDepthFactor: 0.7f);
        VehicleParts.AddGun(turret, 0.32f, from: 1.7f, to: 5.7f, radius: 0.095f, Colour);
        turret.BeginPartsWithoutShadow();

        turret.SetMaterial(0x6a6248, heat: 0.45f)
            .Cylinder(new(0.6f, 0.66f, -0.2f), new(0.6f, 0.88f, -0.2f), 0.34f, 0.3f, sides: 8)
            .Cylinder(new(-0.6f, 0.66f, -0.1f), new(-0.6f, 0.76f, -0.1f), 0.3f, 0.28f, sides: 8);
        VehicleParts.AddRoofGun(turret, 0.6f, 0.85f, 0.05f);
        turret.SetMaterial(0x2b2a26, Surface.Plain, heat: 0.55f)
            .Box(-0.65f, 0.68f, 0.65f, 0.36f, 0.32f, 0.4f, topWidthFactor: 0.9f, topDepthFactor: 0.9f);
        turret.SetMaterial(0x6fa0b0, Surface.Glass, heat: 0.5f).Box(-0.65f, 0.74f, 0.86f, 0.24f, 0.18f, 0.03f);

        turret.SetMaterial(0x57503c, Surface.Fabric).Box(0, 0.68f, -1.6f, 2.0f, 0.22f, 0.7f, topWidthFactor: 0.9f, topDepthFactor: 0.8f);
        for (var i = 0; i < 5; i++)
            turret.SetMaterial(0x3a372c, Surface.Plain, heat: 0.33f).Box(-1.3f + i * 0.65f, 0.1f, -2.35f, 0.5f, 0.42f, 0.35f);

        VehicleParts.AddAntenna(turret, new(-1.1f, 0.6f, -1.9f), new(-1.15f, 2.5f, -2.1f));
        VehicleParts.AddAntenna(turret, new(1.1f, 0.6f, -1.9f), new(1.15f, 2.2f, -2.1f));
        return turret.Bake(new(SkyRayCount: 40, Reach: 2, OnGround: false));
    }

    static void AddSlab(MeshBuilder turret)
    {
        Vector3[] foot =
        [
            new(0.5f, 0, 1.75f), new(1.45f, 0, 1.0f), new(1.5f, 0, -1.6f), new(1.2f, 0, -2.1f),
            new(-1.2f, 0, -2.1f), new(-1.5f, 0, -1.6f), new(-1.45f, 0, 1.0f), new(-0.5f, 0, 1.75f),
        ];
        var roof = foot.Select(p => new Vector3(p.X * 0.86f, 0.66f, p.Z * (p.Z > 0 ? 0.72f : 0.96f))).ToArray();
        var centre = new Vector3(0, 0.3f, 0);
        turret.SetMaterial(Colour, Surface.Camouflage, heat: 0.45f);
        for (var i = 0; i < 8; i++)
            turret.AddFaceAwayFrom(centre, foot[i], foot[(i + 1) % 8], roof[(i + 1) % 8], roof[i]);

        turret.AddFaceAwayFrom(centre, roof);
    }
}
