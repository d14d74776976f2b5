namespace Kestrova.World.Shapes;

/// <summary>A bomb on its way down. Those that the hangar shows are <see cref="Bombs"/>.</summary>
static class Bomb
{
    public static MeshData Build()
    {
        const uint Green = 0x4c5438;
        var bomb = new MeshBuilder();
        bomb.SetMaterial(Green, Surface.Plain, heat: 0.35f).Loft(sides: 10,
            new(1.15f, 0, 0.02f, 0.02f, 2), new(0.9f, 0, 0.16f, 0.16f, 2), new(0.45f, 0, 0.23f, 0.23f, 2),
            new(-0.4f, 0, 0.22f, 0.22f, 2), new(-1, 0, 0.11f, 0.11f, 2), new(-1.15f, 0, 0.08f, 0.08f, 2));
        bomb.SetMaterial(0xd8b030, Surface.Plain, heat: 0.35f)
            .Cylinder(new(0, 0, 0.5f), new(0, 0, 0.58f), 0.235f, 0.232f, sides: 10, caps: false, smooth: true);
        for (var i = 0; i < 4; i++)
            bomb.At(Matrix4x4.CreateRotationZ(i * MathF.PI / 2 + 0.785f)).SetMaterial(0x363c2a, Surface.Plain, heat: 0.35f)
                .ExtrudeOutline(0, (-0.7f, 0.1f, 0.012f), (-0.95f, 0.36f, 0.01f), (-1.25f, 0.36f, 0.01f), (-1.25f, 0.06f, 0.012f));

        return bomb.Bake();
    }
}
