namespace Kestrova.World.Shapes;

/// What the drones have in common.
static class DroneParts
{
    const uint Black = 0x17181a, Steel = 0xb9bdc0, Dark = 0x2a2d30;

    /// The eye below the nose.
    public static void Eye(this MeshBuilder drone, Vector3 at, float radius)
    {
        drone.Paint(0x24272a, Surface.Plain, heat: .5f)
            .Cylinder(at + new Vector3(0, radius * .6f, 0), at + new Vector3(0, radius * 1.5f, 0), radius * .8f, radius * .9f, 20, caps: false, smooth: true);
        drone.Paint(0x34383c, Surface.Plain, heat: .5f).Blob(at, new(radius), 22, 12, roughness: 0, smooth: true);
        drone.Paint(0x101a26, Surface.Glass, heat: .5f)
            .Cylinder(at + new Vector3(0, -.12f, .7f) * radius, at + new Vector3(0, -.14f, 1.03f) * radius, radius * .46f, radius * .42f, 18);
        drone.Paint(0x3a1612, Surface.Glass, heat: .5f);
        foreach (var side in Sides.Both)
            drone.Cylinder(at + new Vector3(side * .5f, .3f, .6f) * radius, at + new Vector3(side * .54f, .3f, .86f) * radius,
                radius * .17f, radius * .15f, 12);
    }

    /// A leg with twin wheels; it leans towards the body.
    public static void Leg(this MeshBuilder drone, float x, float top, float z, float wheel, float lean = 0)
    {
        drone.Paint(Steel, Surface.Plain).Cylinder(new(x - lean, top, z), new(x, wheel + .05f, z), .045f, .035f, 12, caps: false, smooth: true);
        drone.Paint(0xd8dadb, Surface.Glass)
            .Cylinder(new(x - lean * .4f, top * .55f + wheel * .3f, z), new(x, wheel + .1f, z), .026f, .026f, 10, caps: false, smooth: true);
        drone.Paint(0x8d9397, Surface.Plain).Cylinder(new(x, wheel * 1.35f, z), new(x, wheel * 1.5f, z + .3f), .016f, .016f);
        foreach (var side in Sides.Both)
        {
            drone.Paint(Black, Surface.Plain)
                .Cylinder(new(x + side * .035f, wheel, z), new(x + side * .14f, wheel, z), wheel * .93f, wheel, 24, smooth: true)
                .Cylinder(new(x + side * .14f, wheel, z), new(x + side * .16f, wheel, z), wheel, wheel * .86f, 24, caps: false, smooth: true);
            drone.Paint(0xa3a9ad, Surface.Plain)
                .Cylinder(new(x + side * .12f, wheel, z), new(x + side * .168f, wheel, z), wheel * .52f, wheel * .4f, 14);
        }
    }

    /// A pylon that hangs from a wing. Weapons go to its lower edge, which is .26 below.
    public static void Pylon(this MeshBuilder drone, float x, float y, float z, uint colour)
    {
        drone.Paint(colour).Hull(x, (z + .45f, y, .035f), (z - .4f, y, .035f), (z - .3f, y - .2f, .03f), (z + .3f, y - .2f, .03f));
        drone.Paint(0x3c4043, Surface.Plain)
            .Hull(x, (z + .42f, y - .2f, .05f), (z - .42f, y - .2f, .05f), (z - .38f, y - .26f, .05f), (z + .38f, y - .26f, .05f));
    }

    /// A propeller that pushes: its hub points back.
    public static void Propeller(this MeshBuilder drone, float y, float z, float radius, int blades, float turn)
    {
        drone.Paint(Dark, Surface.Plain).Cylinder(new(0, y, z), new(0, y, z - .34f), .15f, .02f, 18, caps: false, smooth: true);
        for (var i = 0; i < blades; i++)
            drone.Within(Matrix4x4.CreateRotationZ(i * MathF.Tau / blades + turn) * Matrix4x4.CreateTranslation(0, y, z - .08f),
                blade => Blade(blade, radius));
    }

    static void Blade(MeshBuilder blade, float radius)
    {
        Vector3[] inner = [new(-.05f, .1f, .03f), new(.05f, .1f, -.03f), new(.085f, radius * .6f, -.02f), new(-.07f, radius * .6f, .02f)],
            outer = [inner[3], inner[2], new(.05f, radius, -.01f), new(-.03f, radius, .01f)];
        blade.Paint(0x1b1d1f, Surface.Plain);
        foreach (var side in Sides.Both)   // it is thin: one face looks forwards, one back
            blade.Face(new(0, 0, side * 9), inner).Face(new(0, 0, side * 9), outer);
        blade.Paint(0xc9a227, Surface.Plain).Face(new(0, 0, -9),
            new(-.034f, radius * .92f, .012f), new(.056f, radius * .92f, -.012f), new(.05f, radius, -.012f), new(-.03f, radius, .012f));
    }

    public static void Lamp(this MeshBuilder drone, Vector3 at, uint colour) =>
        drone.Paint(colour, Surface.Plain, heat: .5f, glow: .9f).Blob(at, new(.035f, .035f, .07f), 10, 6, roughness: 0, smooth: true);

    /// Green on the right wing tip, red on the left.
    public static uint LampColour(int side) => side < 0 ? 0x30ff60u : 0xff3020u;

    public static MeshBuilder NewDrone(float height) => new MeshBuilder { Unevenness = 0 }.At(0, height, 0);

    public static MeshParts Finish(this MeshBuilder drone) => drone.Bake(new(48, 1.6f));
}
