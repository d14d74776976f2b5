namespace Kestrova.World.Shapes;

/// What stands around where it snows.
static class WinterThings
{
    /// Shows the edge of the road when snow hides it.
    public static MeshParts Marker()
    {
        var marker = new MeshBuilder();
        for (var i = 0; i < 4; i++)
            marker.Paint(i % 2 == 0 ? 0x2c2a2au : 0xd0642cu, Surface.Plain, heat: .3f).Box(0, i * .55f, 0, .11f, .55f, .11f, top: i == 3);
        return marker.Bake();
    }

    /// Four metres along +X, with snow on its rails.
    public static MeshParts Fence()
    {
        var fence = new MeshBuilder { Unevenness = .1f };
        fence.Paint(0x5a4a3a, Surface.Wood, heat: .3f);
        foreach (var x in new[] { .1f, 2.1f })
            fence.Box(x, 0, 0, .16f, 1.25f, .16f);
        foreach (var y in new[] { .45f, .95f })
            fence.Box(2, y, 0, 4, .14f, .1f);
        return fence.SnowOver().Bake();
    }

    /// Trunks between posts.
    public static MeshParts Logs()
    {
        var logs = new MeshBuilder { Unevenness = .12f };
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 5 - row; i++)
                logs.Paint(0x6d5238, Surface.Wood, heat: .32f)
                    .Cylinder(new(i * .62f + row * .31f, .3f + row * .52f, -2.6f + i * .07f), new(i * .62f + row * .31f, .3f + row * .52f, 2.6f), .31f, .29f, sides: 6);
        return logs.SnowOver().Bake(new(16, 1.5f));
    }
}
