namespace Kestrova.World.Shapes;

/// <summary>A village's chapel with the tower that can be seen from the whole valley.</summary>
static class BellTower
{
    const float Width = 4.8f;
    const float BelfryHeight = 11.5f;
    const float OpeningHeight = 2.6f;
    const float EavesHeight = BelfryHeight + OpeningHeight + 0.5f;
    const uint WallColour = 0xe9e2d2;
    const uint Stone = 0xb3a78e;
    const uint Tiles = 0x8f452d;
    const uint Bronze = 0x8a6a34;

    public static MeshData Build()
    {
        var mesh = new MeshBuilder { BrightnessVariation = 0.02f };
        mesh.SetMaterial(WallColour, Surface.Plaster, heat: 0.5f).Box(0, 0, 0, Width, BelfryHeight, Width);
        AddBells(mesh);
        mesh.SetMaterial(Tiles, Surface.Tiles, heat: 0.42f)
            .Box(0, EavesHeight, 0, Width + 0.8f, 4.6f, Width + 0.8f, topWidthFactor: 0.02f, topDepthFactor: 0.02f);
        mesh.At(0, 0, -Width / 2 - 5.5f);
        new PitchedRoofBuilding(6.6f, 4.4f, 11, RoofHeight: 3).Add(mesh, WallColour, Tiles, Surface.Plaster);
        mesh.AtOrigin();

        mesh.BeginPartsWithoutShadow().SetMaterial(Stone, Surface.Concrete, heat: 0.47f);
        mesh.Box(0, 0, 0, Width + 0.25f, 0.9f, Width + 0.25f).Box(0, 6, 0, Width + 0.2f, 0.25f, Width + 0.2f);
        AddClocks(mesh);
        mesh.SetMaterial(Bronze, Surface.Plain).Cylinder(new(0, EavesHeight + 4.5f, 0), new(0, EavesHeight + 5.7f, 0), 0.07f, 0.03f, sides: 4)
            .Blob(new(0, EavesHeight + 4.8f, 0), new(0.22f), sides: 6, rings: 4, roughness: 0);
        mesh.At(0, 0, -Width / 2 - 5.5f);
        Openings.Add(mesh, new(4), 6.6f, 11, 4.4f, frameColour: 0xcfc3a8, doorWall: 1);
        return mesh.Bake(new(SkyRayCount: 36, Reach: 5));
    }

    /// <summary>The bells, between four pillars and over a dark floor.</summary>
    static void AddBells(MeshBuilder tower)
    {
        tower.SetMaterial(0x2b2622, Surface.Plain, heat: 0.4f).Box(0, BelfryHeight, 0, Width - 0.6f, 0.06f, Width - 0.6f);
        tower.SetMaterial(WallColour, Surface.Plaster, heat: 0.48f);
        foreach (var x in Sides.Both)
            foreach (var z in Sides.Both)
                tower.Box(x * (Width / 2 - 0.55f), BelfryHeight, z * (Width / 2 - 0.55f), 1.1f, OpeningHeight, 1.1f);

        tower.Box(0, BelfryHeight + OpeningHeight, 0, Width, 0.5f, Width);
        tower.SetMaterial(Bronze, Surface.Plain, heat: 0.36f)
            .Cylinder(new(0, BelfryHeight + 0.9f, 0), new(0, BelfryHeight + 2.2f, 0), 0.85f, 0.4f, sides: 9);
    }

    static void AddClocks(MeshBuilder tower)
    {
        for (var side = 0; side < 4; side++)
            tower.AddTransformed(Matrix4x4.CreateRotationY(side * MathF.PI / 2), wall => wall
                .SetMaterial(0xf2ecdc, Surface.Plain, heat: 0.42f)
                .Cylinder(new(0, 9.4f, Width / 2), new(0, 9.4f, Width / 2 + 0.08f), 0.95f, 0.95f, sides: 12)
                .SetMaterial(0x26221e, Surface.Plain)
                .Box(0, 9.35f, Width / 2 + 0.09f, 0.1f, 0.75f, 0.03f).Box(0.22f, 9.35f, Width / 2 + 0.09f, 0.5f, 0.1f, 0.03f));
    }
}
