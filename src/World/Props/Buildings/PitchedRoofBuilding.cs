namespace Kestrova.World.Shapes;

/// <summary>A house or hall under a pitched roof that runs along Z.</summary>
sealed record PitchedRoofBuilding(float Width, float Height, float Depth, float RoofHeight)
{
    const float EavesOverhang = 0.5f;
    const float RoofThickness = 0.18f;

    public void Add(MeshBuilder mesh, uint wallColour, uint roofColour, Surface wallSurface, Surface roofSurface = Surface.Tiles)
    {
        mesh.SetMaterial(wallColour, wallSurface, heat: 0.5f).Box(0, 0, 0, Width, Height, Depth);
        foreach (var side in Sides.Both)
        {
            mesh.SetMaterial(wallColour, wallSurface, heat: 0.5f).AddFaceAwayFrom(new(0, Height, 0),
                new(-Width / 2, Height, side * Depth / 2), new(Width / 2, Height, side * Depth / 2),
                new(0, Height + RoofHeight, side * Depth / 2));
            AddSlope(mesh, side, roofColour, roofSurface);
        }

        mesh.SetMaterial(roofColour, Surface.Plain, heat: 0.4f).Box(0, Height + RoofHeight + 0.12f, 0, 0.3f, 0.16f, Depth + 1);
    }

    /// <summary>One half of the roof with its three visible edges.</summary>
    void AddSlope(MeshBuilder mesh, int side, uint roofColour, Surface roofSurface)
    {
        var low = Height - RoofHeight * EavesOverhang * 2 / Width;
        var x = side * (Width / 2 + EavesOverhang);
        var z = Depth / 2 + EavesOverhang;
        var ridge = Height + RoofHeight;
        var lowBack = new Vector3(x, low, -z);
        var lowFront = new Vector3(x, low, z);
        var topFront = new Vector3(0, ridge, z);
        var topBack = new Vector3(0, ridge, -z);
        var up = new Vector3(0, RoofThickness, 0);
        var inside = new Vector3(0, Height, 0);
        mesh.SetMaterial(roofColour, roofSurface, heat: 0.42f)
            .AddFaceAwayFrom(Vector3.Zero, lowBack + up, lowFront + up, topFront + up, topBack + up);
        mesh.SetMaterial(0x6b5a48, Surface.Plain, heat: 0.4f)
            .AddFaceAwayFrom(inside, lowBack, lowFront, lowFront + up, lowBack + up)
            .AddFaceAwayFrom(inside, lowFront, topFront, topFront + up, lowFront + up)
            .AddFaceAwayFrom(inside, lowBack, topBack, topBack + up, lowBack + up);
    }
}
