namespace Kestrova.World.Shapes;

/// <summary>Small things of the fields and hills.</summary>
static class Growth
{
    public static MeshData Rock(int seed, uint colour, bool snow = false)
    {
        var rock = new MeshBuilder { BrightnessVariation = 0.1f };
        var random = new Random(seed);
        for (var i = 0; i < 3; i++)
        {
            var position = new Vector3(i * 1.1f - 1, 0.1f, random.NextSingle() * 1.4f);
            var size = new Vector3(1 + random.NextSingle(), 0.7f + random.NextSingle() * 0.7f, 0.9f + random.NextSingle())
                * (i == 1 ? 1.2f : 0.8f);
            rock.SetMaterial(colour, Surface.Rock, heat: snow ? 0.36f : 0.45f)
                .Blob(position, size, sides: snow ? 7 : 6, rings: snow ? 4 : 3, roughness: 0.3f, seed: seed + i);
        }

        if (snow)
            rock.CoverWithSnow();

        return rock.Bake(new(SkyRayCount: 24, Reach: 2));
    }

    /// <summary>What an avalanche leaves: lumps of snow, with rocks and trunks in it.</summary>
    public static MeshData SnowHeap()
    {
        var heap = new MeshBuilder { BrightnessVariation = 0.1f };
        var random = new Random(3);
        for (var i = 0; i < 30; i++)
        {
            var x = random.Between(-11, 11);
            var z = random.Between(-5, 5);
            var size = new Vector3(random.Between(2, 3.6f), random.Between(1, 2.6f) * (1.15f - MathF.Abs(z) / 7), random.Between(1.8f, 3.2f));
            heap.SetMaterial(0xeef2f6, Surface.Snow, heat: 0.2f).Blob(new(x, 0.1f, z), size, roughness: 0.2f, seed: i);
        }

        heap.BeginPartsWithoutShadow();
        for (var i = 0; i < 6; i++)
        {
            var position = new Vector3(random.Between(-8, 8), random.Between(0.8f, 1.8f), random.Between(-3, 3));
            if (i % 2 == 0)
                heap.SetMaterial(0x6d6a68, Surface.Rock, heat: 0.3f).Blob(position, new(random.Between(0.7f, 1.3f)), roughness: 0.35f, seed: i);
            else
                heap.SetMaterial(0x54402c, Surface.Wood, heat: 0.3f)
                    .Cylinder(position, position + new Vector3(random.Between(-3, 3), random.Between(0.2f, 1.6f), random.Between(-2, 2)), 0.22f, 0.12f, sides: 5);
        }

        return heap.Bake(new(SkyRayCount: 24, Reach: 3));
    }

    /// <summary>Leaf faces on half a ball.</summary>
    public static MeshData Bush(int seed, uint accentColour, uint mainColour)
    {
        var bush = new MeshBuilder();
        var random = new Random(seed);
        for (var i = 0; i < 24; i++)
        {
            var y = random.NextSingle();
            var (sin, cos) = MathF.SinCos(i * 2.4f);   // about the golden angle: leaves spread evenly
            var reach = MathF.Sqrt(1 - y * y);
            var outwards = new Vector3(reach * cos, y, reach * sin);
            var position = outwards * new Vector3(0.75f, 0.6f, 0.75f);
            var across = Vector3.Normalize(Vector3.Cross(outwards, new(0.1f, 1, 0.2f))) * 0.32f;
            var down = Vector3.Cross(outwards, across);
            bush.SetMaterial(i % 3 == 0 ? accentColour : mainColour, Surface.Leaf, heat: 0.26f)
                .AddCurvedFace([position + across, position + down, position - across, position - down], [outwards, outwards, outwards, outwards]);
        }

        return bush.WithoutShadow().Bake();
    }

    public static MeshData Bale()
    {
        var bale = new MeshBuilder();
        bale.SetMaterial(0xc9a95a, Surface.Fabric, heat: 0.42f)
            .Cylinder(new(-0.7f, 0.75f, 0), new(0.7f, 0.75f, 0), 0.75f, 0.75f, sides: 12);
        return bale.Bake(new(SkyRayCount: 16, Reach: 1));
    }
}
