namespace Kestrova.World.Shapes;

/// <summary>
/// Weapons, in their place before the right shoulder. They are 1.3 times too thick, so that they can be told apart at a height of 24 pixels. The
/// right hand closes at <see cref="Skeleton.RightGrip"/>, the left one at <see cref="Skeleton.LeftGrip"/>.
/// </summary>
static class HandWeapons
{
    const uint Gunmetal = 0x1c1d1e;
    const uint Grey = 0x3a3833;
    const uint Olive = 0x4c5a34;
    const uint Drab = 0x474a36;
    const uint Wood = 0x6e4326;
    const uint Brass = 0xb58a3c;

    /// <summary>Warmer than walls and roads: in the thermal sight, too, the weapon tells who carries it.</summary>
    const float Heat = 0.62f;

    /// <summary>The middle of every weapon, at the right shoulder.</summary>
    const float X = -0.12f;

    public static void Rifle(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(Gunmetal, Surface.Plain, heat: Heat)
        .Box(X, 1.33f, 0.32f, 0.055f, 0.085f, 0.56f)
        .Box(X, 1.355f, 0.78f, 0.032f, 0.034f, 0.4f)
        .AddDetails(details => AddFurniture(details, Grey, muzzle: 0.98f)
            .Box(X, 1.17f, 0.33f, 0.04f, 0.17f, 0.075f, topDepthFactor: 1.1f, shiftZ: -0.03f, hasBottom: true)
            .Box(X, 1.42f, 0.28f, 0.045f, 0.05f, 0.16f));

    /// <summary>Stock, grip, fore-end and sight.</summary>
    static MeshBuilder AddFurniture(MeshBuilder mesh, uint colour, float muzzle) => mesh
        .SetMaterial(colour, Surface.Plain, heat: 0.55f)
        .Box(X, 1.27f, 0.06f, 0.045f, 0.13f, 0.1f, topDepthFactor: 1.3f, shiftZ: 0.01f, hasBottom: true)
        .Box(X, 1.25f, 0.17f, 0.038f, 0.1f, 0.05f, shiftZ: 0.02f, hasBottom: true)
        .Box(X, 1.315f, 0.5f, 0.066f, 0.07f, 0.24f, hasBottom: true)
        .SetMaterial(Gunmetal, Surface.Plain, heat: Heat)
        .Box(X, 1.38f, muzzle - 0.06f, 0.014f, 0.05f, 0.02f)
        .Box(X, 1.347f, muzzle, 0.045f, 0.048f, 0.08f);

    /// <summary>The ghosts' rifle: long, with a large sight, and as cool as they are.</summary>
    public static void LongRifle(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(0x35382c, Surface.Plain, heat: 0.45f)
        .Box(X, 1.32f, 0.34f, 0.06f, 0.09f, 0.66f)
        .Box(X, 1.355f, 0.98f, 0.034f, 0.036f, 0.7f)
        .Box(X, 1.44f, 0.3f, 0.05f, 0.055f, 0.3f)
        .AddDetails(details => AddBipod(AddFurniture(details, Drab, muzzle: 1.36f), z: 0.72f, height: 0.2f));

    static MeshBuilder AddBipod(MeshBuilder mesh, float z, float height)
    {
        foreach (var side in Sides.Both)
            mesh.Cylinder(new(X, 1.33f, z), new(X + side * 0.08f, 1.33f - height, z + 0.06f), 0.01f, 0.008f, sides: 4);

        return mesh;
    }

    public static void Shotgun(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(Gunmetal, Surface.Plain, heat: Heat)
        .Box(X, 1.345f, 0.54f, 0.06f, 0.05f, 0.66f)
        .SetMaterial(Wood, Surface.Wood, heat: 0.42f)
        .Box(X, 1.27f, 0.1f, 0.05f, 0.1f, 0.22f, topDepthFactor: 0.9f, shiftZ: 0.03f, hasBottom: true)
        .AddDetails(details => details
            .Box(X, 1.31f, 0.5f, 0.066f, 0.055f, 0.2f, hasBottom: true)
            .SetMaterial(Gunmetal, Surface.Plain, heat: Heat)
            .Box(X, 1.3f, 0.24f, 0.05f, 0.09f, 0.16f, hasBottom: true));

    /// <summary>A machine gun with a box of rounds at its side.</summary>
    public static void MachineGun(MeshBuilder mesh, Outfit outfit) => mesh
        .SetMaterial(Gunmetal, Surface.Plain, heat: Heat)
        .Box(X, 1.3f, 0.34f, 0.085f, 0.13f, 0.62f)
        .Box(X, 1.35f, 0.93f, 0.045f, 0.046f, 0.6f)
        .SetMaterial(Olive, Surface.Plain, heat: 0.4f)
        .Box(X + 0.09f, 1.14f, 0.36f, 0.13f, 0.17f, 0.2f, hasBottom: true)
        .AddDetails(details => AddBipod(AddFurniture(details, Gunmetal, muzzle: 1.24f), z: 1, height: 0.16f)
            .Box(X, 1.43f, 0.42f, 0.03f, 0.06f, 0.2f)
            .SetMaterial(Brass, Surface.Paint, heat: 0.45f)
            .Box(X + 0.07f, 1.3f, 0.36f, 0.09f, 0.04f, 0.06f));

    /// <summary>A tube for rockets. It is above the hands, so that it comes to lie on the shoulder.</summary>
    public static void RocketTube(MeshBuilder mesh, Outfit outfit)
    {
        var sides = mesh.IsLowDetail ? 4 : 8;
        mesh.SetMaterial(0x3a4030, Surface.Plain, heat: Heat);
        AddTube(-0.55f, 0.82f, 0.05f, 0.05f);
        AddTube(-0.78f, -0.55f, 0.1f, 0.05f);
        mesh.SetMaterial(0x5b6b38, Surface.Plain, heat: Heat);
        AddTube(0.8f, 0.98f, 0.04f, 0.105f);
        AddTube(0.98f, 1.32f, 0.105f, 0.008f);
        mesh.AddDetails(_ =>
        {
            mesh.SetMaterial(Wood, Surface.Wood, heat: 0.45f);
            AddTube(-0.12f, 0.12f, 0.064f, 0.064f);
            AddTube(0.3f, 0.46f, 0.06f, 0.06f);
            mesh.SetMaterial(Gunmetal, Surface.Plain, heat: Heat)
                .Box(X, 1.25f, 0.19f, 0.035f, 0.17f, 0.05f, shiftZ: -0.01f, hasBottom: true)
                .Box(X, 1.28f, 0.5f, 0.035f, 0.13f, 0.045f, hasBottom: true)
                .Box(X + 0.07f, 1.49f, 0.3f, 0.04f, 0.1f, 0.12f)
                .Box(X, 1.5f, 0.62f, 0.014f, 0.07f, 0.02f);
        });

        void AddTube(float from, float to, float radius, float endRadius) =>
            mesh.Cylinder(new(X, 1.45f, from), new(X, 1.45f, to), radius, endRadius, sides, caps: !mesh.IsLowDetail);
    }
}
