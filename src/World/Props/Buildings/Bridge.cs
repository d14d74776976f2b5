namespace Kestrova.World.Shapes;

/// <summary>A concrete road bridge, 48 metres along Z; its deck is at Y = 0.</summary>
static class Bridge
{
    /// <summary>Metres of the deck, from its middle to either side, that break away when it is blown up.</summary>
    public const float GapHalfLength = 12;

    const float HalfLength = 24;

    public static MeshData Build()
    {
        var bridge = new MeshBuilder();
        AddDeck(bridge, -HalfLength, HalfLength);
        AddPiers(bridge, -15, 0, 15);
        return bridge.Bake(new(SkyRayCount: 24, Reach: 4));
    }

    /// <summary>Both ends, with their edges torn.</summary>
    public static MeshData Stumps()
    {
        var stumps = new MeshBuilder();
        AddDeck(stumps, -HalfLength, -GapHalfLength);
        AddDeck(stumps, GapHalfLength, HalfLength);
        AddPiers(stumps, -15, 15);
        stumps.SetMaterial(0x3d3a36, Surface.Gravel, heat: 0.8f);
        foreach (var side in Sides.Both)
            for (var i = -2; i <= 2; i++)
                stumps.Box(i * 1.8f, -0.6f, side * (GapHalfLength - 0.5f + i * i % 3 * 0.3f), 1.5f, 0.5f, 1.4f);

        return stumps.Bake(new(SkyRayCount: 24, Reach: 4));
    }

    /// <summary>Half of what broke away. It hangs on Z = 0 and reaches to the middle of the river.</summary>
    public static MeshData Span()
    {
        var span = new MeshBuilder();
        AddDeck(span, 0, GapHalfLength);
        return span.Bake(new(SkyRayCount: 24, Reach: 4));
    }

    static void AddDeck(MeshBuilder bridge, float from, float to)
    {
        const float Slab = 4;
        for (var z = from; z < to; z += Slab)
            bridge.SetMaterial(0x5b5a58, Surface.Gravel, heat: 0.37f).Box(0, -0.6f, z + Slab / 2, 9, 0.6f, Slab);

        bridge.SetMaterial(0xa39c8c, Surface.Concrete, heat: 0.42f);
        foreach (var side in Sides.Both)
        {
            bridge.Box(side * 4.6f, -1, (from + to) / 2, 0.6f, 1.1f, to - from);
            for (var z = from; z <= to; z += 2)
                bridge.Box(side * 4.6f, 0, z, 0.3f, 1, 0.3f);

            bridge.Box(side * 4.6f, 1, (from + to) / 2, 0.4f, 0.18f, to - from);
        }
    }

    static void AddPiers(MeshBuilder bridge, params ReadOnlySpan<float> positions)
    {
        foreach (var z in positions)
            foreach (var side in Sides.Both)
                bridge.Box(side * 2.6f, -9, z, 2.6f, 8.2f, 2, topWidthFactor: 0.85f, topDepthFactor: 0.85f);
    }
}
