namespace Kestrova.World.Shapes;

/// <summary>An armoured carrier: eight wheels, sloped nose, small round turret.</summary>
static class TroopCarrier
{
    const uint Olive = 0x7c7a58;
    const uint Glass = 0x2a2f30;

    public static readonly Vector3 TurretRing = new(0, 1.88f, 0.1f);

    public static MeshData Hull(uint colour = Olive)
    {
        var carrier = new MeshBuilder();
        for (var i = 0; i < 4; i++)
            foreach (var side in Sides.Both)
                VehicleParts.AddWheel(carrier, side * 1.38f, 2.25f - i * 1.45f, radius: 0.56f, width: 0.38f);

        AddBody(carrier, colour);
        carrier.BeginPartsWithoutShadow();

        carrier.SetMaterial(0x26241f, Surface.Corrugated, heat: 0.95f).Box(0.6f, 1.8f, 1.5f, 0.8f, 0.06f, 1.0f);
        carrier.SetMaterial(0x191816, Surface.Plain, heat: 1)
            .Cylinder(new(1.36f, 1.5f, 1.4f), new(1.36f, 1.5f, 0.3f), 0.1f, 0.1f);
        carrier.SetMaterial(0x6a6848, heat: 0.42f)
            .Box(-0.4f, 1.9f, -1.9f, 0.7f, 0.08f, 0.9f).Box(0.45f, 1.9f, -1.9f, 0.7f, 0.08f, 0.9f);
        return carrier.Bake(new(SkyRayCount: 40, Reach: 2.5f));
    }

    static void AddBody(MeshBuilder carrier, uint colour)
    {
        carrier.SetMaterial(colour, Surface.Camouflage, heat: 0.4f).ExtrudeOutline(0,
            (3.55f, 0.95f, 1.0f), (2.5f, 1.72f, 1.1f), (-3.3f, 1.95f, 1.1f),
            (-3.4f, 0.8f, 1.2f), (-2.8f, 0.55f, 1.1f), (2.8f, 0.55f, 1.0f));
        foreach (var side in Sides.Both)
        {
            carrier.SetMaterial(colour, Surface.Camouflage, heat: 0.4f).ExtrudeOutline(side * 1.12f,
                (3.1f, 1.08f, 0.3f), (2.3f, 1.5f, 0.22f), (-3.2f, 1.55f, 0.22f), (-3.3f, 1.08f, 0.3f));
            carrier.SetMaterial(0x4e4c38, heat: 0.36f).Box(side * 1.35f, 1.35f, -1.4f, 0.25f, 0.3f, 1.6f);
            carrier.SetMaterial(Glass, Surface.Glass).Box(side * 0.55f, 1.48f, 2.6f, 0.5f, 0.16f, 0.22f);
        }
    }

    public static MeshData Turret(uint colour = Olive) => new MeshBuilder()
        .SetMaterial(colour, Surface.Camouflage, heat: 0.45f)
        .Cylinder(new(0, 0, 0), new(0, 0.47f, 0), 0.85f, 0.62f, sides: 9)
        .SetMaterial(0x34322a, Surface.Plain, heat: 0.5f).Box(0, 0.17f, 0.75f, 0.3f, 0.22f, 0.5f)
        .Cylinder(new(0, 0.28f, 0.9f), new(0, 0.28f, 2.8f), 0.055f, 0.045f)
        .BeginPartsWithoutShadow()
        .SetMaterial(0x3b4630, Surface.Plain, heat: 0.4f).Box(-0.75f, 0.27f, 0.1f, 0.2f, 0.22f, 1.1f)
        .SetMaterial(Glass, Surface.Glass, heat: 0.4f).Box(0.3f, 0.47f, 0.3f, 0.25f, 0.2f, 0.25f)
        .Bake(new(SkyRayCount: 30, Reach: 1.5f, OnGround: false));
}
