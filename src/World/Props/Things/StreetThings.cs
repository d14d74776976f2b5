namespace Kestrova.World.Shapes;

static class StreetThings
{
    const uint SupplyWood = 0x7d6a45;
    const uint SupplyLid = 0xd98a2b;

    /// <summary>A pole with two wires that reach the next one, 24 metres along +Z.</summary>
    public static MeshData Pole()
    {
        const float Spacing = 24;
        static float Wire(float z) => 7.05f - 0.0062f * z * (Spacing - z);

        var pole = new MeshBuilder();
        pole.SetMaterial(0x6b5a45, Surface.Wood)
            .Cylinder(new(0, 0, 0), new(0, 7.5f, 0), 0.13f, 0.1f, sides: 5, caps: false).Box(0, 6.9f, 0, 2, 0.12f, 0.12f);
        pole.BeginPartsWithoutShadow().SetMaterial(0x2a2a2a, Surface.Plain);
        foreach (var side in Sides.Both)
            for (var z = 0; z < Spacing; z += 4)
                pole.Cylinder(new(side * 0.9f, Wire(z), z), new(side * 0.9f, Wire(z + 4), z + 4),
                    0.028f, 0.028f, sides: 3, caps: false);

        return pole.Bake();
    }

    public static MeshData Lamp()
    {
        var lamp = new MeshBuilder();
        lamp.SetMaterial(0x3c4044, Surface.Plain)
            .Cylinder(new(0, 0, 0), new(0, 6.5f, 0), 0.1f, 0.06f, sides: 5).Box(0, 6.4f, 0.8f, 0.1f, 0.1f, 1.7f);
        lamp.SetMaterial(0xb9b4a0, Surface.Plain, heat: 0.4f).Box(0, 6.28f, 1.5f, 0.34f, 0.14f, 0.7f);
        return lamp.Bake();
    }

    /// <summary>Four horns on a pole, seven metres high.</summary>
    public static MeshData Siren()
    {
        var siren = new MeshBuilder();
        siren.SetMaterial(0xc9c4b4, Surface.Concrete).Box(0, 0, 0, 1.3f, 0.5f, 1.3f);
        siren.SetMaterial(0xb0382a, Surface.Plain, heat: 0.4f).Cylinder(new(0, 0.5f, 0), new(0, 6.6f, 0), 0.17f, 0.13f, sides: 6);
        foreach (var (x, z) in new[] { (1f, 0f), (-1f, 0f), (0f, 1f), (0f, -1f) })
            siren.SetMaterial(0xe0a02e, Surface.Plain, heat: 0.4f)
                .Cylinder(new(x * 0.2f, 6.2f, z * 0.2f), new(x * 1.3f, 6.3f, z * 1.3f), 0.16f, 0.55f, sides: 8);

        return siren.Bake(new(SkyRayCount: 20, Reach: 1.5f));
    }

    /// <summary>A column on three steps.</summary>
    public static MeshData Monument()
    {
        var monument = new MeshBuilder().SetMaterial(0xb5ae9f, Surface.Concrete, heat: 0.46f);
        for (var step = 0; step < 3; step++)
            monument.Box(0, step * 0.3f, 0, 6 - step * 1.3f, 0.3f, 6 - step * 1.3f);

        monument.Box(0, 0.9f, 0, 2, 2, 2).Box(0, 2.9f, 0, 1.3f, 8, 1.3f, topWidthFactor: 0.6f, topDepthFactor: 0.6f);
        monument.SetMaterial(0x5f8f7a, heat: 0.4f).Box(0, 10.9f, 0, 1, 1.4f, 1, topWidthFactor: 0.05f, topDepthFactor: 0.05f);
        return monument.Bake(new(SkyRayCount: 20, Reach: 2));
    }

    /// <summary>A sentry box, and a striped pole that reaches nine metres along +X.</summary>
    public static MeshData Barrier()
    {
        var barrier = new MeshBuilder();
        barrier.SetMaterial(0xd8d0bc, Surface.Plaster, heat: 0.5f).Box(-1.6f, 0, 0, 2.2f, 2.4f, 2.2f);
        barrier.SetMaterial(0x5c7258, Surface.Corrugated, heat: 0.42f).Box(-1.6f, 2.4f, 0, 2.9f, 0.6f, 2.9f, topWidthFactor: 0.2f, topDepthFactor: 0.2f);
        barrier.SetMaterial(0x1b2126, Surface.Glass, heat: 0.34f).Box(-1.6f, 1.3f, 0, 2.26f, 0.6f, 1.4f).Box(-1.6f, 1.3f, 0, 1.4f, 0.6f, 2.26f);
        for (var i = 0; i < 6; i++)
            barrier.SetMaterial(i % 2 == 0 ? 0xb0382au : 0xeee9dcu, Surface.Plain).Box(0.75f + i * 1.5f, 1, 0, 1.5f, 0.24f, 0.24f);

        return barrier.Bake(new(SkyRayCount: 20, Reach: 2));
    }

    /// <summary>Drums and crates.</summary>
    public static MeshData Clutter(int seed)
    {
        uint[] drums = [0x3d5a6e, 0x8a3b2c, 0x5b5f50];
        var random = new Random(seed);
        var clutter = new MeshBuilder();
        for (var i = 0; i < 7; i++)
        {
            var x = random.NextSingle() * 3 - 1.5f;
            var z = random.NextSingle() * 2.4f - 1.2f;
            if (random.Next(2) == 0)
                clutter.SetMaterial(drums[random.Next(3)], Surface.Rust, heat: 0.35f)
                    .Cylinder(new(x, 0, z), new(x, 0.88f, z), 0.29f, 0.29f, sides: 8);
            else
                clutter.SetMaterial(0x8a6f4a, Surface.Wood, heat: 0.36f).Box(x, 0, z, 0.9f, 0.6f, 0.7f);
        }

        return clutter.Bake(new(SkyRayCount: 20, Reach: 1.5f));
    }

    /// <summary>What makes a block of flats a hospital: a green cross on a white roof.</summary>
    public static MeshData HospitalRoof()
    {
        var roof = new MeshBuilder();
        roof.SetMaterial(0xe8e6de, Surface.Concrete, heat: 0.46f).Box(0, 0, 0, 7.6f, 0.9f, 7.6f);
        roof.SetMaterial(0x2f8f5b, Surface.Plain, heat: 0.42f).Box(0, 0.9f, 0, 1.9f, 0.08f, 6).Box(0, 0.9f, 0, 6, 0.08f, 1.9f);
        return roof.Bake(new(SkyRayCount: 20, Reach: 2));
    }

    /// <summary>Small enough for two arms, with a bright lid like the rest of the supplies.</summary>
    public static MeshData Crate() => new MeshBuilder()
        .SetMaterial(SupplyWood, Surface.Wood, heat: 0.36f).Box(0, -0.17f, 0, 0.56f, 0.3f, 0.38f, hasBottom: true)
        .SetMaterial(SupplyLid, Surface.Plain, heat: 0.36f).Box(0, 0.13f, 0, 0.6f, 0.06f, 0.42f, hasBottom: true)
        .Bake();

    /// <summary>Crates with bright lids, half under a tarpaulin: what technicians look for.</summary>
    public static MeshData Supplies()
    {
        var supplies = new MeshBuilder();
        (float, float, float, float)[] crates = [(-0.8f, 0, -0.5f, 1.5f), (0.9f, 0, -0.6f, 1.4f), (0.1f, 0, 0.8f, 1.6f), (0, 0.95f, -0.3f, 1.3f)];
        foreach (var (x, y, z, wide) in crates)
        {
            supplies.SetMaterial(SupplyWood, Surface.Wood, heat: 0.38f).Box(x, y, z, wide, 0.85f, 1.1f);
            supplies.SetMaterial(SupplyLid, Surface.Plain, heat: 0.38f).Box(x, y + 0.85f, z, wide + 0.06f, 0.1f, 1.16f);
        }

        supplies.SetMaterial(0x3f5a4a, Surface.Plain, heat: 0.36f).Box(1.5f, 0, 0.9f, 1.1f, 0.7f, 1);
        return supplies.Bake(new(SkyRayCount: 20, Reach: 1.5f));
    }

    public static MeshData Rubble(int seed, uint colour)
    {
        var random = new Random(seed);
        var rubble = new MeshBuilder();
        for (var i = 0; i < 11; i++)
        {
            var (sin, cos) = MathF.SinCos(random.NextSingle() * 6.28f);
            var distance = random.NextSingle();
            var size = 0.95f - distance * 0.55f;
            rubble.SetMaterial(random.Next(3) == 0 ? 0x8a5a44 : colour, Surface.Concrete, heat: 0.42f).Blob(
                new(cos * distance * 2.6f, 0.1f, sin * distance * 2.1f), size * new Vector3(1.1f, 0.75f, 1), sides: 5, rings: 3, roughness: 0.35f, random.Next());
        }

        return rubble.Bake(new(SkyRayCount: 20, Reach: 1.5f));
    }
}
