namespace Kestrova.World.Shapes;

/// Doctor Reck behind a lit window, from the sill up.
static class Silhouette
{
    const float Thin = .02f;

    public static MeshParts Build() => new MeshBuilder().Paint(0x20140a, Surface.Plain, heat: .8f)
        .Box(0, 0, 0, .62f, .24f, Thin, topWidth: .9f)
        .Box(0, .24f, 0, .56f, .1f, Thin, topWidth: .4f)
        .Box(0, .3f, 0, .13f, .12f, Thin)
        .Cylinder(new(0, .52f, -Thin / 2), new(0, .52f, Thin / 2), .13f, .13f, sides: 14)
        .Cylinder(new(.1f, .64f, -Thin / 2), new(.1f, .64f, Thin / 2), .065f, .065f, sides: 9)   // her hair, put up
        .WithoutShadow().Bake();
}
