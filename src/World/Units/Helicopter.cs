namespace Kestrova.World.Shapes;

/// <summary>Engine pods above the cabin, five blades, and stub wings on those that fight.</summary>
static class Helicopter
{
    const uint Dark = 0x25251f;

    /// <summary>Where the rotor turns.</summary>
    public static readonly Vector3 RotorHead = new(0, 3.6f, 0);

    public static MeshData Gunship() => Build(0x50563f, Surface.Camouflage, isArmed: true);

    /// <summary>White with a red cross on top: nobody shoots at it by mistake.</summary>
    public static MeshData Ambulance() => Build(0xdcdcd4, Surface.Paint, isArmed: false);

    static MeshData Build(uint colour, Surface paint, bool isArmed)
    {
        var heli = new MeshBuilder();
        heli.SetMaterial(colour, paint, heat: 0.4f).Loft(sides: 10,
            new(4.2f, 1.5f, 0.05f, 0.05f, 2.4f), new(3.7f, 1.5f, 0.55f, 0.5f, 2.6f), new(2.6f, 1.65f, 0.85f, 0.85f, 3),
            new(1.2f, 1.85f, 1.0f, 1.05f, 3.2f), new(-1.2f, 1.9f, 1.0f, 1.0f, 3.2f), new(-2.6f, 2.1f, 0.6f, 0.65f, 2.6f),
            new(-7.2f, 2.6f, 0.18f, 0.25f, 2.2f), new(-7.8f, 2.65f, 0.05f, 0.1f, 2));
        heli.SetMaterial(0x22343c, Surface.Glass).Loft(sides: 8,
            new(3.5f, 2.0f, 0.2f, 0.1f, 2.4f), new(2.7f, 2.3f, 0.62f, 0.42f, 2.6f), new(1.6f, 2.7f, 0.62f, 0.4f, 2.8f),
            new(1.1f, 2.75f, 0.5f, 0.25f, 2.6f));
        foreach (var side in Sides.Both)
        {
            AddEngine(heli, side);
            VehicleParts.AddWheel(heli, side * 1.25f, 0.6f, radius: 0.32f, width: 0.2f);
            if (isArmed)
                AddWing(heli, side, colour);
            else
                heli.SetMaterial(0xc03a2a).ExtrudeOutline(side * 0.98f, (1.0f, 1.6f, 0.05f), (1.0f, 2.2f, 0.05f), (-1.2f, 2.2f, 0.05f), (-1.2f, 1.6f, 0.05f));

            heli.SetMaterial(colour, heat: 0.35f)
                .Cylinder(new(side * 0.8f, 1.2f, 0.3f), new(side * 1.15f, 0.35f, 0.6f), 0.07f, 0.07f, sides: 5)
                .ExtrudeOutline(side * 0.95f, (-6.3f, 2.5f, 0.8f), (-6.3f, 2.58f, 0.8f), (-7.1f, 2.58f, 0.8f), (-7.1f, 2.5f, 0.8f));
        }

        heli.SetMaterial(colour, paint, heat: 0.35f)
            .ExtrudeOutline(0, (-6.7f, 2.6f, 0.08f), (-7.5f, 4.4f, 0.06f), (-8.1f, 4.4f, 0.06f), (-7.8f, 2.5f, 0.08f));
        heli.SetMaterial(Dark, Surface.Plain, heat: 0.55f)
            .Cylinder(new(0, 2.8f, 0), new(0, 3.6f, 0), 0.22f, 0.14f, sides: 8)
            .Cylinder(new(0, 3.55f, 0), new(0, 3.72f, 0), 0.4f, 0.35f, sides: 8)
            .Cylinder(new(0.1f, 4.1f, -7.75f), new(0.3f, 4.1f, -7.75f), 0.1f, 0.1f)
            .Box(0, 0.95f, 3.2f, 0.3f, 0.3f, 0.4f);
        if (isArmed)
            heli.Cylinder(new(0, 1.0f, 3.3f), new(0, 0.95f, 4.5f), 0.04f, 0.04f, sides: 5);
        else
            heli.SetMaterial(0xc03a2a).Box(0, 2.62f, -3.2f, 0.26f, 0.12f, 1.5f).Box(0, 2.62f, -3.2f, 1.3f, 0.12f, 0.26f);

        return heli.Bake(new(SkyRayCount: 30, Reach: 2, OnGround: false));
    }

    static void AddEngine(MeshBuilder heli, int side)
    {
        heli.SetMaterial(0x3f4434, heat: 0.9f).Loft(sides: 8,
            new(1.1f, 3.0f, 0.1f, 0.1f, 3), new(0.9f, 3.0f, 0.36f, 0.36f, 3), new(-1.2f, 3.0f, 0.36f, 0.34f, 3),
            new(-1.7f, 2.95f, 0.2f, 0.2f, 3));
        heli.SetMaterial(0x151412, Surface.Plain, heat: 1).Cylinder(
            new(side * 0.65f, 3.0f, -1.5f), new(side * 0.83f, 3.0f, -1.95f), 0.2f, 0.2f, sides: 7);
    }

    /// <summary>Adds a stub wing with a rocket pod and a missile under it.</summary>
    static void AddWing(MeshBuilder heli, int side, uint colour)
    {
        heli.SetMaterial(colour, Surface.Camouflage, heat: 0.35f).ExtrudeOutline(side * 1.6f,
            (0.5f, 1.7f, 0.75f), (0.4f, 1.82f, 0.75f), (-0.6f, 1.82f, 0.75f), (-0.6f, 1.7f, 0.75f));
        heli.SetMaterial(0x33362a, Surface.Plain, heat: 0.4f)
            .Cylinder(new(side * 1.5f, 1.45f, -0.8f), new(side * 1.5f, 1.45f, 0.8f), 0.24f, 0.24f, sides: 8)
            .Cylinder(new(side * 2.15f, 1.5f, -0.7f), new(side * 2.15f, 1.5f, 0.95f), 0.09f, 0.02f);
    }

    public static MeshData Rotor()
    {
        var rotor = new MeshBuilder();
        for (var i = 0; i < 5; i++)
            rotor.At(Matrix4x4.CreateRotationY(i * MathF.Tau / 5))
                .SetMaterial(0x3a3b37, Surface.Plain, heat: 0.35f).ExtrudeOutline(0,
                    (0.3f, 0, 0.1f), (0.3f, 0.05f, 0.1f), (1.2f, 0.06f, 0.15f),
                    (7.4f, -0.05f, 0.15f), (7.4f, -0.1f, 0.15f), (1.2f, 0, 0.15f))
                .SetMaterial(0xd8c040, Surface.Plain, heat: 0.35f).ExtrudeOutline(0,
                    (7.0f, -0.09f, 0.16f), (7.0f, -0.03f, 0.16f), (7.45f, -0.04f, 0.16f), (7.45f, -0.1f, 0.16f));

        return rotor.Bake();
    }

    /// <summary>What a crash leaves of it: one blade hangs down to the ground, the others are stumps.</summary>
    public static MeshData BrokenRotor()
    {
        var rotor = new MeshBuilder();
        foreach (var (i, length, end) in new[] { (0, 1.3f, -0.1f), (1, 4.6f, -3.1f), (2, 0.8f, 0), (3, 2.4f, -0.5f), (4, 1, 0.1f) })
            rotor.At(Matrix4x4.CreateRotationY(i * MathF.Tau / 5)).SetMaterial(0x1e1f1c, Surface.Plain, heat: 0.35f).ExtrudeOutline(0,
                (0.3f, 0, 0.1f), (0.3f, 0.05f, 0.1f), (length * 0.5f, 0.05f + end * 0.2f, 0.24f),
                (length, end, 0.2f), (length, end - 0.05f, 0.2f), (length * 0.5f, end * 0.2f, 0.24f));

        return rotor.Bake();
    }
}
