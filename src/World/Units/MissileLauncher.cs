namespace Kestrova.World.Shapes;

/// Four white missiles on tracks, and a radar panel.
static class MissileLauncher
{
    const uint Colour = 0x7c7a58;

    /// Where it turns, and where the rails rise.
    public static readonly Vector3 Ring = new(0, 1.5f, -.5f), Trunnions = new(0, .85f, .15f);

    public static MeshParts Hull()
    {
        var launcher = new MeshBuilder();
        TankParts.Tracks(launcher, 1.25f, length: 6.4f, height: .95f, width: .5f, wheels: 6);
        return launcher.Paint(Colour, Surface.Camouflage, heat: .42f)
            .Hull(0, (3.2f, .9f, 1.3f), (2.6f, 1.55f, 1.4f), (-3.1f, 1.55f, 1.4f),
                (-3.2f, .7f, 1.3f), (-2.6f, .45f, 1), (2.7f, .45f, 1))
            .SmallPartsFollow()
            .Paint(0x26241f, Surface.Corrugated, heat: .95f).Box(.6f, 1.55f, 1.9f, 1.1f, .05f, .8f)
            .Paint(0x22292c, Surface.Glass).Box(-.7f, 1.3f, 2.78f, .8f, .2f, .1f, shiftZ: -.1f)
            .Bake(new(40, 2.5f));
    }

    public static MeshParts Mount() => new MeshBuilder()
        .Paint(Colour, Surface.Camouflage, heat: .42f)
        .Cylinder(new(0, 0, 0), new(0, .35f, 0), 1.05f, .9f, sides: 10)
        .Box(0, .3f, .1f, 1.1f, .9f, 1.4f, topWidth: .9f, topDepth: .8f)
        .Paint(0x4a4d3c, Surface.Plain, heat: .4f).Cylinder(new(0, 1.25f, -.25f), new(0, 1.55f, -.3f), .1f, .1f, sides: 5)
        .Paint(0x8a8870, Surface.Corrugated, heat: .45f).Box(0, 1.5f, -.25f, 2.0f, .75f, .14f, topWidth: .85f, shiftZ: -.25f)
        .Bake(new(30, 2, OnGround: false));

    public static MeshParts Rails()
    {
        var rails = new MeshBuilder();
        foreach (var side in Sides.Both)
        {
            rails.Paint(0x55543c, heat: .4f).Box(side * 1.0f, -.35f, -.2f, .8f, .1f, 2.6f);
            for (var i = 0; i < 2; i++)
                Missile(rails, side * (.8f + i * .42f));
        }
        return rails.Bake(new(30, 1.5f, OnGround: false));
    }

    static void Missile(MeshBuilder rails, float x) => rails
        .Paint(0xe2ddcc, Surface.Plain, heat: .38f)
        .Cylinder(new(x, -.05f, -1.5f), new(x, -.05f, 1.5f), .15f, .15f, sides: 7)
        .Cylinder(new(x, -.05f, 1.5f), new(x, -.05f, 2.15f), .15f, .02f, sides: 7)
        .Paint(0xa03a28, Surface.Plain, heat: .38f)
        .Box(x, -.28f, -1.25f, .05f, .46f, .4f).Box(x, -.08f, -1.25f, .46f, .05f, .4f);
}
