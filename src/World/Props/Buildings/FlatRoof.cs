namespace Kestrova.World.Shapes;

/// <summary>Houses with a flat roof behind a parapet, and what people leave up there.</summary>
static class FlatRoof
{
    const float ParapetHeight = 0.55f;
    const float ParapetWidth = 0.22f;

    public static void AddHouse(MeshBuilder mesh, float width, float height, float depth, uint walls, uint roof)
    {
        mesh.SetMaterial(walls, Surface.Plaster, heat: 0.5f).Box(0, 0, 0, width, height, depth);
        mesh.SetMaterial(roof, Surface.Gravel, heat: 0.46f).Box(0, height, 0, width - 0.4f, 0.02f, depth - 0.4f);
        mesh.SetMaterial(walls, Surface.Plaster, heat: 0.48f);
        foreach (var side in Sides.Both)
            mesh.Box(side * (width - ParapetWidth) / 2, height, 0, ParapetWidth, ParapetHeight, depth)
                .Box(0, height, side * (depth - ParapetWidth) / 2, width - 2 * ParapetWidth, ParapetHeight, ParapetWidth);

        mesh.SetMaterial(walls, Surface.Concrete, heat: 0.47f).Box(0, 0, 0, width + 0.12f, 0.5f, depth + 0.12f);
    }

    public static void AddClutter(MeshBuilder mesh, Random random, float width, float depth, float height)
    {
        Action<MeshBuilder>[] things = [AddWaterTank, AddAirConditioner, AddDish, o => AddRug(o, random), AddBricks];
        for (var i = 0; i < 4; i++)
        {
            var x = (random.NextSingle() - 0.5f) * (width - 2.4f);
            var z = (random.NextSingle() - 0.5f) * (depth - 2.4f);
            mesh.AddTransformed(Matrix4x4.CreateTranslation(x, height, z), things[random.Next(things.Length)]);
        }
    }

    static void AddWaterTank(MeshBuilder mesh) => mesh
        .SetMaterial(0x39404a, Surface.Plain, heat: 0.4f)
        .Cylinder(new(0, 0.35f, 0), new(0, 1.35f, 0), 0.55f, 0.55f, sides: 7, caps: false)
        .Cylinder(new(0, 1.35f, 0), new(0, 1.5f, 0), 0.55f, 0.2f, sides: 7)
        .SetMaterial(0x6b6355, Surface.Plain).Box(0, 0, 0, 0.9f, 0.35f, 0.9f);

    static void AddAirConditioner(MeshBuilder mesh) => mesh
        .SetMaterial(0xc9c7bd, Surface.Corrugated, heat: 0.55f).Box(0, 0, 0, 1.1f, 0.7f, 0.8f)
        .SetMaterial(0x2a2a2a, Surface.Plain, heat: 0.6f).Cylinder(new(0, 0.7f, 0), new(0, 0.74f, 0), 0.32f, 0.32f, sides: 8);

    static void AddDish(MeshBuilder mesh) => mesh
        .SetMaterial(0xd8d6cf, Surface.Plain, heat: 0.35f)
        .Cylinder(new(0, 0.6f, 0), new(0.15f, 0.8f, 0.2f), 0.12f, 0.5f, sides: 8)
        .SetMaterial(0x555555, Surface.Plain).Cylinder(new(0, 0, 0), new(0, 0.7f, 0), 0.05f, 0.05f, sides: 4);

    static void AddRug(MeshBuilder mesh, Random random) => mesh
        .SetMaterial(random.Next(2) == 0 ? 0x9a3a2cu : 0x2f5f86u, Surface.Fabric).Box(0, 0.02f, 0, 1.6f, 0.03f, 0.9f);

    static void AddBricks(MeshBuilder mesh) => mesh
        .SetMaterial(0x8c8272, Surface.Brick, heat: 0.36f)
        .Box(0, 0, 0, 0.5f, 0.25f, 0.9f).Box(0.4f, 0, 0.3f, 0.3f, 0.18f, 0.5f);
}
