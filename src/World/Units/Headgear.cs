namespace Kestrova.World.Shapes;

static class Headgear
{
    public static void Helmet(MeshBuilder on, Outfit outfit) => on
        .Paint(outfit.Vest, Surface.Fabric, heat: .72f)
        .Cylinder(new(0, 1.64f, -.01f), new(0, 1.86f, -.01f), .18f, .1f)
        .Box(0, 1.66f, .13f, .26f, .05f, .12f, topWidth: .9f);

    public static void Scarf(MeshBuilder on, Outfit outfit) => on
        .Paint(0x2b2622, Surface.Fabric, heat: .75f)
        .Box(0, 1.64f, -.01f, .25f, .17f, .27f, topWidth: .8f, topDepth: .8f);

    public static void HardHat(MeshBuilder on, Outfit outfit) => on
        .Paint(0xf0c020, Surface.Plain, heat: .6f)
        .Box(0, 1.7f, .02f, .3f, .14f, .36f, topWidth: .7f, topDepth: .65f);
}
