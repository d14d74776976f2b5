namespace Kestrova.World.Shapes;

/// What people work with: a ladder of seven metres, a hole in a wall with a beam across it, and a crane's ropes.
static class Ladder
{
    const float Height = 7, Width = .7f;

    public static MeshParts Build()
    {
        var ladder = new MeshBuilder().Paint(0xb08a55, Surface.Wood);
        foreach (var side in Sides.Both)
            ladder.Box(side * Width / 2, 0, 0, .1f, Height, .1f);
        for (var y = .4f; y < Height; y += .4f)
            ladder.Box(0, y, 0, Width, .07f, .07f);
        return ladder.Bake();
    }

    /// One metre of the ropes that lead up from a container's corners.
    public static MeshParts Ropes()
    {
        var ropes = new MeshBuilder().Paint(0x1f2022, Surface.Plain);
        foreach (var x in Sides.Both)
            foreach (var z in Sides.Both)
                ropes.Cylinder(new(x * .9f, 0, z * 2), new(x * .9f, 1, z * 2), .05f, .05f, sides: 3, caps: false);
        return ropes.Bake();
    }

    public static MeshParts Breach() => new MeshBuilder()
        .Paint(0x2b2622, Surface.Plain).Box(0, -1, -.1f, 2.2f, 2, .12f, topWidth: .8f)
        .Paint(0xb08a55, Surface.Wood).Box(0, -.2f, .05f, 3, .3f, .22f).Box(-.5f, -.9f, .03f, .25f, 1.8f, .12f)
        .Bake();
}
