namespace Kestrova.World.Shapes;

/// A concrete road bridge, 48 metres along Z; its deck is at Y = 0.
static class Bridge
{
    public static MeshParts Build()
    {
        var bridge = new MeshBuilder();
        for (var i = -3; i < 3; i++)
            bridge.Paint(0x5b5a58, Surface.Gravel, heat: .37f).Box(0, -.6f, i * 8 + 4, 9, .6f, 8);
        bridge.Paint(0xa39c8c, Surface.Concrete, heat: .42f);
        foreach (var side in Sides.Both)
        {
            bridge.Box(side * 4.6f, -1, 0, .6f, 1.1f, 48);
            for (var i = -12; i <= 12; i++)
                bridge.Box(side * 4.6f, 0, i * 2, .3f, 1, .3f);
            bridge.Box(side * 4.6f, 1, 0, .4f, .18f, 48);
            for (var i = -1; i < 2; i++)
                bridge.Box(side * 2.6f, -9, i * 15, 2.6f, 8.2f, 2, topWidth: .85f, topDepth: .85f);
        }
        return bridge.Bake(new(24, 4));
    }
}
