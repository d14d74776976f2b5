namespace Kestrova.World.Shapes;

/// <summary>A low tank with a round turret and fuel drums behind.</summary>
static class RoundTank
{
    const uint Colour = 0x6f6a45;

    /// <summary>Where the turret turns.</summary>
    public static readonly Vector3 TurretRing = new(0, 1.42f, 0.2f);

    public static MeshData Hull()
    {
        var tank = new MeshBuilder();
        VehicleParts.AddTracks(tank, 1.35f, length: 6.5f, height: 1, width: 0.56f, wheels: 6);
        tank.SetMaterial(Colour, Surface.Camouflage, heat: 0.42f).ExtrudeOutline(0,
            (3.25f, 0.85f, 1.05f), (1.75f, 1.38f, 1.1f), (-3.1f, 1.42f, 1.1f),
            (-3.25f, 0.7f, 1.05f), (-2.6f, 0.4f, 1.0f), (2.7f, 0.4f, 1.0f));
        tank.BeginPartsWithoutShadow();
        foreach (var side in Sides.Both)
            AddMudguard(tank, side);

        // Deck grille and exhaust: the hottest parts.
        tank.SetMaterial(VehicleParts.Grille, Surface.Corrugated, heat: 0.95f).Box(0, 1.42f, -2.35f, 1.7f, 0.06f, 1.2f);
        tank.SetMaterial(VehicleParts.Soot, Surface.Plain, heat: 1).Box(-1.5f, 1.0f, -2.6f, 0.3f, 0.22f, 0.6f);
        foreach (var side in Sides.Both)
            tank.SetMaterial(0x5d5940).Cylinder(
                new(side * 0.25f, 1.45f, -3.35f), new(side * 1.05f, 1.45f, -3.35f), 0.24f, 0.24f, sides: 8);

        tank.SetMaterial(0x4a4a38, Surface.Plain).Box(0, 1.1f, 2.55f, 1.8f, 0.05f, 0.12f, shiftZ: 0.05f);
        tank.SetMaterial(VehicleParts.Lamp, Surface.Plain)
            .Box(-0.8f, 0.98f, 3.02f, 0.16f, 0.13f, 0.1f).Box(0.8f, 0.98f, 3.02f, 0.16f, 0.13f, 0.1f);
        return tank.Bake(new(SkyRayCount: 40, Reach: 2.5f));
    }

    static void AddMudguard(MeshBuilder tank, int side)
    {
        tank.SetMaterial(Colour, Surface.Camouflage, heat: 0.4f).Box(side * 1.4f, 1.06f, 0, 0.72f, 0.1f, 6.6f, topDepthFactor: 0.97f);
        tank.SetMaterial(Colour, Surface.Camouflage, heat: 0.36f).Box(side * 1.72f, 0.55f, 0.2f, 0.05f, 0.52f, 5.4f);
        tank.SetMaterial(0x4c4a34, heat: 0.35f)
            .Box(side * 1.4f, 1.16f, -1.2f, 0.6f, 0.24f, 1.7f).Box(side * 1.4f, 1.16f, 1.0f, 0.55f, 0.18f, 1.2f);
    }

    public static MeshData Turret()
    {
        var turret = new MeshBuilder();
        AddDome(turret);
        VehicleParts.AddGun(turret, 0.34f, from: 1.4f, to: 4.9f, radius: 0.085f, Colour);
        turret.BeginPartsWithoutShadow();
        AddArmourBlocks(turret);
        turret.SetMaterial(0x403d30, Surface.Fabric, heat: 0.4f)
            .Box(0, 0.14f, 1.3f, 0.55f, 0.4f, 0.5f, topWidthFactor: 0.8f, topDepthFactor: 0.7f);
        turret.SetMaterial(0x55513a, heat: 0.45f)
            .Cylinder(new(0.45f, 0.6f, -0.2f), new(0.45f, 0.8f, -0.2f), 0.3f, 0.27f, sides: 8)
            .Cylinder(new(-0.42f, 0.6f, -0.15f), new(-0.42f, 0.72f, -0.15f), 0.27f, 0.25f, sides: 8);
        VehicleParts.AddRoofGun(turret, 0.45f, 0.78f, 0);

        turret.SetMaterial(0x4e4b36, heat: 0.35f)
            .Box(0, 0.12f, -1.3f, 1.7f, 0.4f, 0.5f, topWidthFactor: 0.95f, topDepthFactor: 0.9f).Box(-1.15f, 0.12f, -0.5f, 0.3f, 0.34f, 0.9f);
        turret.SetMaterial(VehicleParts.Canvas, Surface.Fabric)
            .Cylinder(new(-0.7f, 0.62f, -1.3f), new(0.6f, 0.62f, -1.3f), 0.13f, 0.13f);
        AddSmokeTubes(turret);
        VehicleParts.AddAntenna(turret, new(-0.8f, 0.5f, -1f), new(-0.9f, 2.2f, -1.15f));
        return turret.Bake(new(SkyRayCount: 40, Reach: 2, OnGround: false));
    }

    static void AddDome(MeshBuilder turret)
    {
        const int SideCount = 12;
        (float Radius, float Y)[] rings = [(1.12f, 0), (1.22f, 0.18f), (0.98f, 0.5f), (0.55f, 0.66f)];
        turret.SetMaterial(Colour, Surface.Camouflage, heat: 0.45f);
        Vector3 Point(int ring, int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / SideCount);
            return new(
                rings[ring].Radius * sin * 1.02f, rings[ring].Y, rings[ring].Radius * cos * (cos > 0 ? 1.18f : 1.05f));
        }
        for (var ring = 0; ring + 1 < rings.Length; ring++)
            for (var i = 0; i < SideCount; i++)
                turret.AddFaceAwayFrom(new(0, 0.2f, 0),
                    Point(ring, i), Point(ring, i + 1), Point(ring + 1, i + 1), Point(ring + 1, i));

        var roof = new Vector3[SideCount];
        for (var i = 0; i < SideCount; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / SideCount);
            roof[i] = new(0.561f * sin, 0.66f, 0.55f * cos * 1.1f);
        }

        turret.AddFaceAwayFrom(Vector3.Zero, roof);
    }

    /// <summary>Adds two blocks of armour on each side of the gun.</summary>
    static void AddArmourBlocks(MeshBuilder turret)
    {
        foreach (var yaw in new[] { -62, -31, 31, 62 })
            turret.At(0, 0, 0, yaw).SetMaterial(0x7c7550, heat: 0.38f)
                .Box(0, 0.08f, 1.3f, 0.5f, 0.36f, 0.22f, topDepthFactor: 0.6f, shiftZ: -0.14f);

        turret.AtOrigin();
    }

    static void AddSmokeTubes(MeshBuilder turret)
    {
        turret.SetMaterial(0x2c2c26, Surface.Plain, heat: 0.4f);
        foreach (var side in Sides.Both)
            for (var i = 0; i < 4; i++)
                turret.Cylinder(
                    new(side * (0.85f + i * 0.1f), 0.4f, 0.75f - i * 0.14f),
                    new(side * (1.0f + i * 0.1f), 0.56f, 0.95f - i * 0.14f), 0.05f, 0.05f, sides: 5);
    }
}
