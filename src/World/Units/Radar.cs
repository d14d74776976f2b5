namespace Kestrova.World.Shapes;

/// A large dish on a lorry.
static class Radar
{
    public static readonly Vector3 Mast = new(0, 3.2f, 0);

    public static MeshParts Trailer()
    {
        var trailer = new MeshBuilder();
        foreach (var z in new[] { 2.9f, -.4f, -1.7f })
            foreach (var side in Sides.Both)
                TankParts.Wheel(trailer, side * 1.2f, z, radius: .48f, width: .3f);
        trailer.Paint(0x6a6c4c, Surface.Camouflage, heat: .42f).Box(0, .7f, 0, 2.4f, .4f, 6)
            .Box(0, 1.1f, -1.6f, 2.3f, 1.5f, 2.4f)
            .Box(0, .6f, 3, 2.2f, .5f, 1.6f)
            .Paint(0x55574a, heat: .45f).Cylinder(new(0, 1.1f, .6f), new(0, 3.2f, 0), .55f, .3f, sides: 8);
        Cab.Add(trailer, 0x6a6c4c, z: 3, width: 2.2f, y: .95f, height: 1.5f, depth: 1.5f);
        trailer.SmallPartsFollow();
        foreach (var side in Sides.Both)
            trailer.Paint(0x3a3b34, Surface.Plain).Box(side * 1.9f, .05f, 1.2f, 1.6f, .12f, .16f)
                .Box(side * 1.9f, .05f, -2.2f, 1.6f, .12f, .16f);
        return trailer.Paint(0x26241f, Surface.Corrugated, heat: .95f).Box(0, 2.6f, -1.6f, 1.5f, .06f, 1.3f).Bake(new(30, 2.5f));
    }

    /// Looks along +Z, a little upwards.
    public static MeshParts Dish()
    {
        const int Sides = 10;
        var dish = new MeshBuilder().At(Matrix4x4.CreateRotationX(-.35f) * Matrix4x4.CreateTranslation(0, .9f, 0));
        Vector3 Rim(int i, float radius, float z) =>
            new(MathF.Cos(i * MathF.Tau / Sides) * radius * 1.35f, MathF.Sin(i * MathF.Tau / Sides) * radius, z);
        for (var i = 0; i < Sides; i++)
        {
            dish.Paint(0xcfd0c6, heat: .44f)
                .Face(new(0, 0, -9), Rim(i, 1.9f, .7f), Rim(i + 1, 1.9f, .7f), Rim(i + 1, .9f, .16f), Rim(i, .9f, .16f))
                .Face(new(0, 0, -9), Rim(i, .9f, .16f), Rim(i + 1, .9f, .16f), Vector3.Zero);
            dish.Paint(0x77786c, heat: .4f)
                .Face(new(0, 0, 9), Rim(i, 1.9f, .7f), Rim(i + 1, 1.9f, .7f), Rim(i + 1, .9f, .1f), Rim(i, .9f, .1f))
                .Face(new(0, 0, 9), Rim(i, .9f, .1f), Rim(i + 1, .9f, .1f), new(0, 0, -.06f));
        }
        return dish.Paint(0x3a3b34, Surface.Plain, heat: .6f).Cylinder(new(0, -.5f, .1f), new(0, 0, 1.7f), .05f, .05f, sides: 4)
            .Box(0, -.12f, 1.6f, .3f, .3f, .3f)
            .AtOrigin().Paint(0x55574a).Box(0, 0, -.2f, .7f, .9f, .5f)
            .Bake(new(20, 1.5f, OnGround: false));
    }
}
