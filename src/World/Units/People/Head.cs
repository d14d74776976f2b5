namespace Kestrova.World.Shapes;

static class Head
{
    public static void Add(MeshBuilder on, Outfit outfit) => on
        .Paint(outfit.Skin, Surface.Plain, .95f * outfit.Warmth)
        .Column(8, .15f,
        [
            new(1.49f, .054f, .056f, Z: -.01f),
            new(1.57f, .053f, .06f, IsFine: true),
            new(1.585f, .054f, .08f, Z: .02f, IsFine: true),
            new(1.64f, .078f, .098f, Z: .01f, IsFine: true),
            new(1.73f, .086f, .104f),
            new(1.79f, .06f, .075f, Z: -.005f, IsFine: true),
        ], top: true)
        .Trim(face => AddFace(face, outfit));

    static void AddFace(MeshBuilder on, Outfit outfit)
    {
        void Paint(float brightness) => on.Paint(Tint.Of(outfit.Skin, brightness), Surface.Plain, .92f * outfit.Warmth);

        on.Pair(.087f, 1.64f, -.004f, .022f, .06f, .036f, topDepth: 1.2f, bottom: true);   // ears
        on.Box(0, 1.628f, .114f, .034f, .06f, .036f, topWidth: .5f, topDepth: .3f, shiftZ: -.008f, bottom: true);
        Paint(.35f);   // eyes and the shade over them
        on.Pair(.036f, 1.668f, .091f, .032f, .02f, .024f);
        Paint(.62f);
        on.Box(0, 1.604f, .098f, .046f, .01f, .016f);
    }
}
