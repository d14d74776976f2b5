namespace Kestrova.World.Shapes;

static class Bomb
{
    public static MeshParts Build()
    {
        const uint Green = 0x4c5438;
        var bomb = new MeshBuilder();
        bomb.Paint(Green, Surface.Plain, heat: .35f).Loft(10,
            new(1.15f, 0, .02f, .02f, 2), new(.9f, 0, .16f, .16f, 2), new(.45f, 0, .23f, .23f, 2),
            new(-.4f, 0, .22f, .22f, 2), new(-1, 0, .11f, .11f, 2), new(-1.15f, 0, .08f, .08f, 2));
        bomb.Paint(0xd8b030, Surface.Plain, heat: .35f)
            .Cylinder(new(0, 0, .5f), new(0, 0, .58f), .235f, .232f, sides: 10, caps: false, smooth: true);
        for (var i = 0; i < 4; i++)
            bomb.At(Matrix4x4.CreateRotationZ(i * MathF.PI / 2 + .785f)).Paint(0x363c2a, Surface.Plain, heat: .35f)
                .Hull(0, (-.7f, .1f, .012f), (-.95f, .36f, .01f), (-1.25f, .36f, .01f), (-1.25f, .06f, .012f));
        return bomb.Bake();
    }
}
