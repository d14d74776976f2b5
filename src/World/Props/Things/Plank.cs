namespace Kestrova.World.Shapes;

/// <summary>What people cross from a quay to a deck: it rises by two metres.</summary>
static class Plank
{
    const float Length = 5.8f;
    const float Rise = 2.1f;

    public static MeshData Build()
    {
        var plank = new MeshBuilder();
        plank.At(Matrix4x4.CreateRotationX(-MathF.Asin(Rise / Length))).SetMaterial(0x9a9184, Surface.Plain).Box(0, -0.05f, Length / 2, 1.5f, 0.12f, Length);
        foreach (var side in Sides.Both)
            plank.SetMaterial(0xd9d4c2, Surface.Plain).Box(side * 0.75f, 0.9f, Length / 2, 0.08f, 0.08f, Length)
                .Box(side * 0.75f, 0, 0.2f, 0.08f, 0.95f, 0.08f).Box(side * 0.75f, 0, Length - 0.2f, 0.08f, 0.95f, 0.08f);

        return plank.Bake();
    }
}
