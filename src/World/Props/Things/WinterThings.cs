namespace Kestrova.World.Shapes;

/// <summary>What stands around where it snows.</summary>
static class WinterThings
{
    /// <summary>Shows the edge of the road when snow hides it.</summary>
    public static MeshData Marker()
    {
        var marker = new MeshBuilder();
        for (var i = 0; i < 4; i++)
            marker.SetMaterial(i % 2 == 0 ? 0x2c2a2au : 0xd0642cu, Surface.Plain, heat: 0.3f).Box(0, i * 0.55f, 0, 0.11f, 0.55f, 0.11f, hasTop: i == 3);

        return marker.Bake();
    }

    /// <summary>Four metres along +X, with snow on its rails.</summary>
    public static MeshData Fence()
    {
        var fence = new MeshBuilder { BrightnessVariation = 0.1f };
        fence.SetMaterial(0x5a4a3a, Surface.Wood, heat: 0.3f);
        foreach (var x in new[] { 0.1f, 2.1f })
            fence.Box(x, 0, 0, 0.16f, 1.25f, 0.16f);

        foreach (var y in new[] { 0.45f, 0.95f })
            fence.Box(2, y, 0, 4, 0.14f, 0.1f);

        return fence.CoverWithSnow().Bake();
    }

    /// <summary>Trunks between posts.</summary>
    public static MeshData Logs()
    {
        var logs = new MeshBuilder { BrightnessVariation = 0.12f };
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 5 - row; i++)
                logs.SetMaterial(0x6d5238, Surface.Wood, heat: 0.32f)
                    .Cylinder(new(i * 0.62f + row * 0.31f, 0.3f + row * 0.52f, -2.6f + i * 0.07f), new(i * 0.62f + row * 0.31f, 0.3f + row * 0.52f, 2.6f), 0.31f, 0.29f, sides: 6);

        return logs.CoverWithSnow().Bake(new(SkyRayCount: 16, Reach: 1.5f));
    }
}
