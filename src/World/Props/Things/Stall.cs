namespace Kestrova.World.Shapes;

/// <summary>A market stall under a striped cloth.</summary>
static class Stall
{
    static readonly uint[] cloth = [0x9c4a3a, 0x45687a, 0xb89456, 0x547260];
    static readonly uint[] goods = [0xc8582a, 0x7f9a3a, 0xc9a23a, 0x8a5a38];

    public static MeshData Build(int kind)
    {
        var stall = new MeshBuilder();
        stall.SetMaterial(0x5a4632, Surface.Plain);
        for (var i = 0; i < 4; i++)
            stall.Box((i & 1) * 3.2f - 1.6f, 0, (i >> 1) * 2.2f - 1.1f, 0.1f, 2.3f, 0.1f);

        for (var i = 0; i < 5; i++)
            stall.SetMaterial(i % 2 == 0 ? cloth[kind % 4] : 0xe8dcc0, Surface.Fabric, heat: 0.32f).ExtrudeOutline(-1.44f + i * 0.72f,
                (1.4f, 2.1f, 0.36f), (1.4f, 2.15f, 0.36f), (-1.3f, 2.6f, 0.36f), (-1.3f, 2.55f, 0.36f));

        stall.SetMaterial(0x7d6242, Surface.Wood).Box(0, 0.7f, 0.3f, 2.8f, 0.12f, 1);
        stall.BeginPartsWithoutShadow();
        for (var i = 0; i < 4; i++)
            stall.SetMaterial(goods[(i + kind) % 4], Surface.Plain).Box(-1.05f + i * 0.7f, 0.8f, -0.2f, 0.6f, 0.2f, 0.8f);

        return stall.Bake(new(SkyRayCount: 24, Reach: 3));
    }
}
