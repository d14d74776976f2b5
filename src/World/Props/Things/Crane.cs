namespace Kestrova.World.Shapes;

/// <summary>A container crane on rails: four legs, a lattice boom over the water, a container on its hook.</summary>
static class Crane
{
    const uint Colour = 0xb98a35;

    public static MeshData Build()
    {
        var crane = new MeshBuilder();
        foreach (var side in Sides.Both)
        {
            AddLegs(crane, side);
            AddBoom(crane, side);
        }

        AddLattice(crane);
        AddHouses(crane);
        AddHook(crane);
        return crane.Bake(new(SkyRayCount: 24, Reach: 5));
    }

    static void AddRod(MeshBuilder crane, Vector3 from, Vector3 to, float radius) =>
        crane.Cylinder(from, to, radius, radius, sides: 4, caps: false);

    static void AddLegs(MeshBuilder crane, int side)
    {
        var x = side * 7.5f;
        foreach (var end in Sides.Both)
        {
            crane.SetMaterial(Colour, heat: 0.4f)
                .Box(x, 1, end * 6, 0.75f, 21, 0.75f, topWidthFactor: 0.9f, topDepthFactor: 0.9f, shiftZ: -end * 0.8f);
            crane.SetMaterial(0x35363a, Surface.Plain, heat: 0.45f).Box(x, 0, end * 6, 1.1f, 1.1f, 3.6f);
            crane.SetMaterial(0x1f2022, Surface.Plain);
            for (var z = end * 6 - 1.2f; z < end * 6 + 1.3f; z += 1.2f)
                crane.Cylinder(new(x - 0.3f, 0.35f, z), new(x + 0.3f, 0.35f, z), 0.35f, 0.35f);
        }

        crane.SetMaterial(Colour, heat: 0.4f).Box(x, 9.5f, 0, 0.5f, 0.7f, 11);
        AddRod(crane, new(x, 10, -5.7f), new(x, 21.5f, 5.2f), 0.16f);
        AddRod(crane, new(x, 10, 5.7f), new(x, 21.5f, -5.2f), 0.16f);
        crane.Box(0, 21.5f, side * 5.2f, 15.6f, 0.8f, 0.7f);
    }

    /// <summary>Beam, mast and the stays between them.</summary>
    static void AddBoom(MeshBuilder crane, int side)
    {
        crane.Box(side * 1.9f, 22.3f, 7, 0.42f, 1.1f, 50);
        crane.Box(side * 1.9f, 23.4f, -4, 0.4f, 10, 0.5f, topWidthFactor: 0.8f, topDepthFactor: 0.8f, shiftX: -side * 0.9f);
        var top = new Vector3(side * 1.0f, 33.2f, -4);
        var foot = new Vector3(side * 1.9f, 23.4f, 0);
        AddRod(crane, top, foot with { Z = 29 }, 0.11f);
        AddRod(crane, top, foot with { Z = 14 }, 0.09f);
        AddRod(crane, top, foot with { Z = -17 }, 0.11f);
    }

    static void AddLattice(MeshBuilder crane)
    {
        for (var i = 0; i < 17; i++)
        {
            var z = -17 + i * 3f;
            var x = i % 2 * 3.6f - 1.8f;
            crane.Box(0, 22.5f, z, 3.6f, 0.2f, 0.2f);
            if (i < 16)
                AddRod(crane, new(x, 22.6f, z), new(-x, 22.6f, z + 3), 0.08f);
        }
    }

    static void AddHouses(MeshBuilder crane) => crane
        .SetMaterial(0xd8d9d6, heat: 0.45f).Box(0, 23.4f, -12, 4.6f, 2.8f, 6.5f)
        .SetMaterial(0x7d3328, Surface.Corrugated, heat: 0.4f).Box(0, 26.2f, -12, 4.8f, 0.2f, 6.7f)
        .SetMaterial(0xd8d9d6, heat: 0.4f).Box(0, 20.2f, 17, 2.4f, 1.9f, 2.2f)
        .SetMaterial(0x22343c, Surface.Glass).Box(0, 20.5f, 18.05f, 2.2f, 1.2f, 0.1f);

    static void AddHook(MeshBuilder crane)
    {
        const float Z = 20.5f;
        crane.SetMaterial(0x2a2b2d, Surface.Plain, heat: 0.45f).Box(0, 22.4f, Z, 4.2f, 0.6f, 3);
        foreach (var x in Sides.Both)
            foreach (var z in Sides.Both)
                AddRod(crane, new(x, 12.2f, Z + z * 0.9f), new(x, 22.4f, Z + z * 0.9f), 0.04f);

        crane.SetMaterial(Colour, heat: 0.4f).Box(0, 11.7f, Z, 2.5f, 0.45f, 6);
        crane.SetMaterial(0x8a3a2a, Surface.Corrugated, heat: 0.4f).Box(0, 9.05f, Z, 2.44f, 2.6f, 6.1f);
    }
}
