namespace Kestrova.World.Shapes;

/// What people cross from a quay to a deck: it rises by two metres.
static class Plank
{
    const float Length = 5.8f, Rise = 2.1f;

    public static MeshParts Build()
    {
        var plank = new MeshBuilder();
        plank.At(Matrix4x4.CreateRotationX(-MathF.Asin(Rise / Length))).Paint(0x9a9184, Surface.Plain).Box(0, -.05f, Length / 2, 1.5f, .12f, Length);
        foreach (var side in Sides.Both)
            plank.Paint(0xd9d4c2, Surface.Plain).Box(side * .75f, .9f, Length / 2, .08f, .08f, Length)
                .Box(side * .75f, 0, .2f, .08f, .95f, .08f).Box(side * .75f, 0, Length - .2f, .08f, .95f, .08f);
        return plank.Bake();
    }
}
