namespace Kestrova.World.Shapes;

static class FlyingMissile
{
    public static MeshParts Build()
    {
        var missile = new MeshBuilder();
        missile.Paint(0xd9d6c8, Surface.Plain, heat: .5f)
            .Cylinder(new(0, 0, -1), new(0, 0, .8f), .09f, .09f, sides: 8, caps: false, smooth: true);
        missile.Paint(0x3a3c38, Surface.Plain, heat: .6f)
            .Cylinder(new(0, 0, .8f), new(0, 0, 1.15f), .09f, .015f, sides: 8, smooth: true);
        for (var i = 0; i < 4; i++)
            missile.At(Matrix4x4.CreateRotationZ(i * MathF.PI / 2 + .785f)).Paint(0x4a4c44, Surface.Plain, heat: .5f)
                .Hull(0, (-.6f, .08f, .012f), (-.85f, .32f, .008f), (-1.0f, .32f, .008f), (-1, .08f, .012f))
                .Hull(0, (.35f, .08f, .01f), (.2f, .2f, .008f), (.12f, .2f, .008f), (.1f, .08f, .01f));
        missile.AtOrigin().Paint(0xc03a20, Surface.Plain, heat: .5f)
            .Cylinder(new(0, 0, .45f), new(0, 0, .52f), .093f, .093f, sides: 8, caps: false, smooth: true);
        return missile.Bake();
    }
}
