namespace Kestrova.World.Shapes;

/// Twin barrels raised 35 degrees on a cross of legs, with two men.
static class AntiAirGun
{
    const uint Colour = 0x66684a;
    const float Rise = .62f;

    public static MeshParts Build()
    {
        var gun = new MeshBuilder();
        Carriage(gun);
        gun.At(Matrix4x4.CreateRotationX(-Rise) * Matrix4x4.CreateTranslation(0, 1.3f, 0));
        foreach (var side in Sides.Both)
            Barrel(gun, side);
        gun.Paint(Colour, heat: .33f).Box(0, -.35f, .55f, 1.5f, .85f, .05f, topWidth: .9f);
        gun.AtOrigin();
        foreach (var side in Sides.Both)
            Man(gun, side * .75f);
        return gun.Bake(new(40, 1.5f));
    }

    static void Carriage(MeshBuilder gun)
    {
        foreach (var side in Sides.Both)
        {
            TankParts.Wheel(gun, side * 1.0f, 0, radius: .4f, width: .22f);
            gun.Paint(Colour, heat: .33f).Box(side * .8f, .05f, 0, 1.9f, .12f, .18f);
        }
        gun.Box(0, .05f, 0, .2f, .12f, 3.6f)
            .Cylinder(new(0, .1f, 0), new(0, .75f, 0), .65f, .5f, sides: 10)
            .Box(-.55f, .7f, 0, .12f, .75f, .8f, topDepth: .6f).Box(.55f, .7f, 0, .12f, .75f, .8f, topDepth: .6f);
    }

    static void Barrel(MeshBuilder gun, int side) => gun
        .Paint(0x302f28, Surface.Plain, heat: .5f).Box(side * .25f, -.12f, .1f, .24f, .26f, 1.3f)
        .Paint(0x24231f, Surface.Plain, heat: .75f)
        .Cylinder(new(side * .25f, 0, .7f), new(side * .25f, 0, 3.1f), .06f, .045f)
        .Cylinder(new(side * .25f, 0, 3.1f), new(side * .25f, 0, 3.35f), .05f, .09f)
        .Paint(0x4c5a34, Surface.Plain, heat: .35f).Box(side * .5f, -.2f, 0, .22f, .4f, .5f);

    static void Man(MeshBuilder gun, float x) => gun
        .Paint(0x6d7050, Surface.Fabric, heat: .68f)
        .Box(x, .6f, -.55f, .32f, .6f, .26f, topWidth: 1.15f).Box(x, .6f, -.3f, .3f, .16f, .5f)
        .Paint(0x3c3f30, Surface.Fabric, heat: .75f)
        .Box(x, 1.2f, -.52f, .26f, .28f, .28f, topWidth: .75f, topDepth: .75f);
}
