namespace Kestrova.World.Shapes;

/// What falls.
static class Bombs
{
    const uint Lug = 0x3c4043;

    public static void Anvil(MeshBuilder bomb, Livery paint)
    {
        bomb.Paint(paint.Body, Surface.Plain).Loft(30,
                new(1.02f, 0, .03f, .03f, 2), new(.98f, 0, .06f, .06f, 2), new(.78f, 0, .15f, .15f, 2), new(.42f, 0, .22f, .22f, 2),
                new(.05f, 0, .235f, .235f, 2),
                new(-.4f, 0, .21f, .21f, 2), new(-.85f, 0, .12f, .12f, 2), new(-1.1f, 0, .085f, .085f, 2))
            .Paint(0xa5a9ac, Surface.Glass).Cylinder(new(0, 0, 1), new(0, 0, 1.07f), .03f, .018f, 14, smooth: true);
        Band(bomb, .5f, .06f, .208f, .215f, paint.Accent);
        Missiles.Fins(bomb, Lug, .785f, (-.62f, .15f, .012f), (-.86f, .3f, .008f), (-1.18f, .3f, .008f), (-1.18f, .07f, .012f));
        bomb.Paint(Lug, Surface.Plain).Cylinder(new(0, 0, -1.18f), new(0, 0, -1.02f), .3f, .3f, 30, caps: false, smooth: true);
        Lugs(bomb, .235f);
    }

    /// Three shells that spring open. The small bombs show through the windows.
    public static void Scatter(MeshBuilder bomb, Livery paint)
    {
        bomb.Paint(paint.Body, Surface.Plain).Loft(30,
            new(1, 0, .05f, .05f, 2), new(.94f, 0, .11f, .11f, 2), new(.74f, 0, .19f, .19f, 2), new(.6f, 0, .205f, .205f, 2),
            new(-.6f, 0, .205f, .205f, 2), new(-.95f, 0, .13f, .13f, 2), new(-1.05f, 0, .12f, .12f, 2));
        for (var i = 0; i < 3; i++)
            bomb.Within(Matrix4x4.CreateRotationZ(i * MathF.Tau / 3), third =>
            {
                third.Paint(0x15171a, Surface.Plain).Box(0, .2f, 0, .012f, .012f, 1.3f);
                for (var z = -.42f; z < .5f; z += .28f)
                    third.Within(Matrix4x4.CreateRotationZ(MathF.PI / 3), window => window
                        .Paint(0x0e1012, Surface.Plain).Box(0, .196f, z, .15f, .012f, .2f)
                        .Paint(paint.Accent, Surface.Plain)
                        .Blob(new(0, .185f, z), new(.05f, .04f, .05f), 10, 5, roughness: 0, smooth: true));
            });
        Band(bomb, .66f, .05f, .2f, .19f, paint.Accent);
        Missiles.Fins(bomb, Lug, 0, (-.72f, .16f, .01f), (-.86f, .36f, .006f), (-1.05f, .36f, .006f), (-1.05f, .1f, .01f));
        Lugs(bomb, .205f);
    }

    /// Blunt and huge; a grid at its tail holds it straight.
    public static void Sundown(MeshBuilder bomb, Livery paint)
    {
        bomb.Paint(paint.Body).Loft(36,
            new(1.2f, 0, .1f, .1f, 2), new(1.14f, 0, .2f, .2f, 2), new(.96f, 0, .31f, .31f, 2), new(.62f, 0, .37f, .37f, 2),
            new(-.55f, 0, .37f, .37f, 2), new(-1, 0, .27f, .27f, 2), new(-1.2f, 0, .22f, .22f, 2));
        Band(bomb, .55f, .1f, .372f, .372f, paint.Accent);
        Band(bomb, .38f, .04f, .372f, .372f, paint.Accent);
        bomb.Paint(0x1c1e20, Surface.Plain).Cylinder(new(0, 0, 1.18f), new(0, 0, 1.24f), .09f, .07f, 20);
        for (var i = 0; i < 4; i++)
            bomb.Within(Matrix4x4.CreateRotationZ(i * MathF.PI / 2 + .785f), Grid);
        Lugs(bomb, .37f);
    }

    static void Grid(MeshBuilder fin)
    {
        fin.Paint(Lug, Surface.Plain).Box(0, .22f, -1.12f, .34f, .02f, .08f, bottom: true)
            .Box(0, .46f, -1.12f, .34f, .02f, .08f, bottom: true);
        for (var i = -2; i <= 2; i++)
            fin.Box(i * .083f, .22f, -1.12f, .012f, .25f, .08f);
        fin.Box(0, .34f, -1.12f, .34f, .012f, .08f, bottom: true);
    }

    static void Band(MeshBuilder bomb, float z, float width, float back, float front, uint colour) => bomb.Paint(colour, Surface.Plain)
        .Cylinder(new(0, 0, z), new(0, 0, z + width), back + .002f, front + .002f, 30, caps: false, smooth: true);

    /// The lugs by which the bomb hangs.
    static void Lugs(MeshBuilder bomb, float radius)
    {
        foreach (var z in new[] { -.18f, .18f })
            bomb.Paint(Lug, Surface.Plain).Box(0, radius - .01f, z, .04f, .05f, .07f);
    }
}
