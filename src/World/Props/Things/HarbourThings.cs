namespace Kestrova.World.Shapes;

/// <summary>What stands around on a quay.</summary>
static class HarbourThings
{
    const uint Steel = 0x34363a;
    const uint Wood = 0x9a7c50;

    /// <summary>A flat railway wagon. Containers lie 1.2 m above the ground on it.</summary>
    public static MeshData Wagon()
    {
        var wagon = new MeshBuilder();
        wagon.SetMaterial(0x6d4034, Surface.Rust, heat: 0.36f).Box(0, 0.85f, 0, 2.6f, 0.35f, 13.4f);
        wagon.SetMaterial(Steel, Surface.Plain, heat: 0.36f);
        foreach (var end in Sides.Both)
            wagon.Box(0, 0.15f, end * 4.4f, 1.9f, 0.7f, 3).Box(0, 0.8f, end * 7, 0.5f, 0.3f, 0.7f);

        return wagon.Bake(new(SkyRayCount: 20, Reach: 1.5f));
    }

    /// <summary>A trailer without its tractor. Its container lies as high as on a wagon.</summary>
    public static MeshData Trailer()
    {
        var trailer = new MeshBuilder();
        trailer.SetMaterial(Steel, Surface.Plain, heat: 0.36f).Box(0, 0.95f, 0, 1.2f, 0.25f, 12.4f).Box(0, 0, 3.4f, 1.7f, 0.95f, 0.15f);
        foreach (var z in new[] { -2.6f, -3.8f, -5 })
            foreach (var side in Sides.Both)
                VehicleParts.AddWheel(trailer, side * 1.2f, z, radius: 0.5f, width: 0.4f);

        return trailer.Bake(new(SkyRayCount: 20, Reach: 1.5f));
    }

    public static MeshData Forklift()
    {
        var forklift = new MeshBuilder();
        foreach (var z in new[] { 0.8f, -0.8f })
            foreach (var side in Sides.Both)
                VehicleParts.AddWheel(forklift, side * 0.75f, z, radius: 0.38f, width: 0.25f);

        forklift.SetMaterial(0xd9952a, heat: 0.42f).Box(0, 0.4f, -0.35f, 1.3f, 0.9f, 2.1f, topDepthFactor: 0.9f).Box(0, 2.2f, -0.2f, 1.25f, 0.1f, 1.5f);
        forklift.SetMaterial(Steel, Surface.Plain, heat: 0.36f).Box(0, 0.1f, 1.55f, 1.1f, 0.1f, 1.3f);
        foreach (var side in Sides.Both)
            forklift.Box(side * 0.45f, 0.1f, 1, 0.14f, 2.9f, 0.2f).Box(side * 0.55f, 1.3f, -0.8f, 0.09f, 0.9f, 0.09f);

        return forklift.Bake(new(SkyRayCount: 20, Reach: 1.5f));
    }

    /// <summary>Two rows of pallets with goods under foil and tarpaulins.</summary>
    public static MeshData Pallets(int seed)
    {
        uint[] covers = [0xc9c7bd, 0x5d7f94, 0x9a8a66, 0xb5b09c, 0x6f7f5a];
        var random = new Random(seed);
        var pallets = new MeshBuilder();
        for (var i = 0; i < 6; i++)
        {
            var x = i % 3 * 1.5f - 1.5f;
            var z = i / 3 * 1.5f - 0.75f;
            var height = 0.5f + random.Next(3) * 0.45f;
            pallets.SetMaterial(Wood, Surface.Wood, heat: 0.36f).Box(x, 0, z, 1.25f, 0.15f, 1.25f);
            if (random.Next(5) > 0)
                pallets.SetMaterial(covers[random.Next(covers.Length)], Surface.Fabric, heat: 0.36f)
                    .Box(x, 0.15f, z, 1.15f, height, 1.15f, topWidthFactor: 0.94f, topDepthFactor: 0.94f);
        }

        return pallets.Bake(new(SkyRayCount: 20, Reach: 1.5f));
    }

    /// <summary>Cable drums, one of them on its side.</summary>
    public static MeshData Reels()
    {
        var reels = new MeshBuilder();
        AddDrum(new(-1.2f, 0.9f, 0), Vector3.UnitX, 0x2c3034);
        AddDrum(new(1.3f, 0.9f, 0.4f), Vector3.UnitX, 0x8a3b2c);
        AddDrum(new(0, 0.52f, -1.6f), Vector3.UnitY, 0x2c3034);
        return reels.Bake(new(SkyRayCount: 20, Reach: 1.5f));

        void AddDrum(Vector3 centre, Vector3 axle, uint cable)
        {
            reels.SetMaterial(cable, Surface.Plain, heat: 0.36f).Cylinder(centre - axle * 0.4f, centre + axle * 0.4f, 0.6f, 0.6f, sides: 8, caps: false);
            foreach (var side in Sides.Both)
                reels.SetMaterial(Wood, Surface.Wood, heat: 0.36f).Cylinder(centre + axle * side * 0.4f, centre + axle * side * 0.52f, 0.9f, 0.9f, sides: 10);
        }
    }

    /// <summary>Three layers of pipes between posts.</summary>
    public static MeshData Pipes()
    {
        var pipes = new MeshBuilder().SetMaterial(0x7f8a8c, Surface.Rust, heat: 0.38f);
        for (var layer = 0; layer < 3; layer++)
            for (var i = 0; i < 5 - layer; i++)
            {
                var middle = new Vector3((i - (4 - layer) / 2f) * 0.62f, 0.35f + layer * 0.54f, 0);
                pipes.Cylinder(middle - 4 * Vector3.UnitZ, middle + 4 * Vector3.UnitZ, 0.3f, 0.3f, sides: 7);
            }

        pipes.SetMaterial(Steel, Surface.Plain);
        foreach (var end in Sides.Both)
            pipes.Box(0, 0, end * 2.6f, 3.4f, 0.12f, 0.2f);

        return pipes.Bake(new(SkyRayCount: 20, Reach: 1.5f));
    }

    /// <summary>A post to which ships are made fast.</summary>
    public static MeshData Bollard() => new MeshBuilder()
        .SetMaterial(0xc9a23a, Surface.Plain, heat: 0.36f).Cylinder(Vector3.Zero, new(0, 0.55f, 0), 0.3f, 0.26f, sides: 7)
        .SetMaterial(Steel, Surface.Plain).Cylinder(new(0, 0.55f, 0), new(0, 0.75f, 0), 0.42f, 0.36f, sides: 7).Bake();
}
