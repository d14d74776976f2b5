namespace Kestrova.World.Shapes;

/// <summary>A rocket or missile in flight. Those that the hangar shows are <see cref="Missiles"/>.</summary>
static class FlyingMissile
{
    public static MeshData Build()
    {
        var missile = new MeshBuilder();
        missile.SetMaterial(0xd9d6c8, Surface.Plain, heat: 0.5f)
            .Cylinder(new(0, 0, -1), new(0, 0, 0.8f), 0.09f, 0.09f, sides: 8, caps: false, smooth: true);
        missile.SetMaterial(0x3a3c38, Surface.Plain, heat: 0.6f)
            .Cylinder(new(0, 0, 0.8f), new(0, 0, 1.15f), 0.09f, 0.015f, sides: 8, smooth: true);
        for (var i = 0; i < 4; i++)
            missile.At(Matrix4x4.CreateRotationZ(i * MathF.PI / 2 + 0.785f)).SetMaterial(0x4a4c44, Surface.Plain, heat: 0.5f)
                .ExtrudeOutline(0, (-0.6f, 0.08f, 0.012f), (-0.85f, 0.32f, 0.008f), (-1.0f, 0.32f, 0.008f), (-1, 0.08f, 0.012f))
                .ExtrudeOutline(0, (0.35f, 0.08f, 0.01f), (0.2f, 0.2f, 0.008f), (0.12f, 0.2f, 0.008f), (0.1f, 0.08f, 0.01f));

        missile.AtOrigin().SetMaterial(0xc03a20, Surface.Plain, heat: 0.5f)
            .Cylinder(new(0, 0, 0.45f), new(0, 0, 0.52f), 0.093f, 0.093f, sides: 8, caps: false, smooth: true);
        return missile.Bake();
    }
}
