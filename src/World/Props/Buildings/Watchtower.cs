namespace Kestrova.World.Shapes;

/// <summary>Four leaning posts, a platform with canvas walls, a tin roof.</summary>
static class Watchtower
{
    const uint PostColour = 0x5d4c38;

    public static MeshData Build()
    {
        var tower = new MeshBuilder();
        tower.SetMaterial(PostColour, Surface.Wood);
        foreach (var x in Sides.Both)
            foreach (var z in Sides.Both)
                tower.Box(x * 1.6f, 0, z * 1.6f, 0.22f, 6.5f, 0.22f, shiftX: -x * 0.3f, shiftZ: -z * 0.3f);

        foreach (var y in new[] { 0.4f, 3.4f })
            foreach (var side in Sides.Both)
                tower
                    .Cylinder(new(-1.5f, y, side * 1.5f), new(1.5f, y + 2.6f, side * 1.45f), 0.06f, 0.06f, sides: 4)
                    .Cylinder(new(side * 1.5f, y, -1.5f), new(side * 1.45f, y + 2.6f, 1.5f), 0.06f, 0.06f, sides: 4);

        tower.SetMaterial(0x6f5c42, Surface.Wood).Box(0, 6.2f, 0, 3.6f, 0.2f, 3.6f);
        tower.SetMaterial(0x8f8566, Surface.Fabric, heat: 0.4f);
        foreach (var side in Sides.Both)
            tower.Box(side * 1.65f, 6.4f, 0, 0.35f, 1, 3.6f).Box(0, 6.4f, side * 1.65f, 3, 1, 0.35f);

        tower.SetMaterial(PostColour, Surface.Wood);
        foreach (var x in Sides.Both)
            foreach (var z in Sides.Both)
                tower.Box(x * 1.6f, 7.3f, z * 1.6f, 0.14f, 1.5f, 0.14f);

        tower.SetMaterial(0x5f6a58, Surface.Corrugated, heat: 0.42f)
            .Box(0, 8.8f, 0, 4.4f, 0.7f, 4.4f, topWidthFactor: 0.1f, topDepthFactor: 0.1f);
        return tower.Bake(new(SkyRayCount: 24, Reach: 3));
    }
}
