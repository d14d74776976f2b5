namespace Kestrova.World.Shapes;

/// Holds a weapon by its lugs, which are at height 0.
static class Hoists
{
    const float Roof = 9.6f;

    public static MeshParts Build()
    {
        var hoist = new MeshBuilder().Paint(0xb98a24, Surface.Plain).Box(0, .1f, 0, .09f, .1f, .7f, bottom: true)
            .Paint(0x1c1e20, Surface.Plain);
        foreach (var end in Sides.Both)
            hoist.Box(0, -.02f, end * .18f, .05f, .13f, .06f)
                .Cylinder(new(0, .2f, end * .3f), new(0, .75f, 0), .01f, .01f);
        return hoist.Box(0, .73f, 0, .12f, .16f, .12f, bottom: true)
            .Paint(0x8d9397, Surface.Plain).Cylinder(new(0, .85f, 0), new(0, Roof, 0), .012f, .012f, caps: false)
            .Bake();
    }
}
