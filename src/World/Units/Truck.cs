namespace Kestrova.World.Shapes;

/// <summary>A lorry with a bonnet, three axles and a tarpaulin on bows.</summary>
static class Truck
{
    const uint Olive = 0x6b6b4c;
    const uint Tarpaulin = 0x7d7757;

    /// <summary>A bow, seen from the front: up from one side board, over the ridge and down to the other.</summary>
    static readonly Vector2[] bow =
        [new(-1.2f, 1.6f), new(-1.16f, 2.35f), new(-0.75f, 2.78f), new(0, 2.9f), new(0.75f, 2.78f), new(1.16f, 2.35f), new(1.2f, 1.6f)];

    public static MeshData Build(uint colour = Olive, uint cloth = Tarpaulin)
    {
        var truck = CreateChassis(colour);
        truck.SetMaterial(0x55523c, Surface.Wood, heat: 0.32f)
            .Box(0, 1.0f, -1.55f, 2.4f, 0.16f, 4.5f).Box(0, 1.1f, -1.55f, 2.45f, 0.5f, 4.5f);
        AddCover(truck, cloth);
        return truck.Bake(new(SkyRayCount: 40, Reach: 2.5f));
    }

    /// <summary>Carries fuel: when it burns, its neighbours burn too.</summary>
    public static MeshData Tanker() => CreateChassis(Olive)
        .SetMaterial(0xb9b7a8, heat: 0.38f)
        .Cylinder(new(0, 1.95f, -3.7f), new(0, 1.95f, 0.6f), 0.98f, 0.98f, sides: 12)
        .BeginPartsWithoutShadow()
        .SetMaterial(0x9c3d2a, heat: 0.38f).Cylinder(new(0, 1.95f, -1.9f), new(0, 1.95f, -1.3f), 1.0f, 1.0f, sides: 12, caps: false)
        .SetMaterial(0x3a3a36, Surface.Plain).Box(0, 2.88f, -1.55f, 0.5f, 0.08f, 3.4f)
        .Cylinder(new(0, 2.9f, -0.6f), new(0, 3.08f, -0.6f), 0.26f, 0.26f, sides: 7)
        .Cylinder(new(0, 2.9f, -2.6f), new(0, 3.08f, -2.6f), 0.26f, 0.26f, sides: 7)
        .Bake(new(SkyRayCount: 40, Reach: 2.5f));

    static MeshBuilder CreateChassis(uint colour)
    {
        var truck = new MeshBuilder();
        foreach (var z in new[] { 2.35f, -1.3f, -2.55f })
            foreach (var side in Sides.Both)
                VehicleParts.AddWheel(truck, side * 1.2f, z, radius: 0.55f, width: 0.36f);

        AddFront(truck, colour);
        Cab.Add(truck, colour, z: 1.65f, width: 2.2f, y: 0.85f, height: 1.65f, depth: 1.5f);
        return truck.SetMaterial(0x1b1a18, Surface.Plain, heat: 0.95f)
            .Cylinder(new(1.15f, 1.1f, 0.75f), new(1.15f, 2.7f, 0.7f), 0.08f, 0.08f);
    }

    static void AddFront(MeshBuilder truck, uint colour)
    {
        truck.SetMaterial(0x2a2925, Surface.Plain, heat: 0.5f).Box(0, 0.6f, -0.2f, 1.1f, 0.25f, 7.0f);
        truck.SetMaterial(colour, heat: 0.85f).Box(0, 0.85f, 2.95f, 1.75f, 0.75f, 1.2f, topWidthFactor: 0.92f, topDepthFactor: 0.95f);
        truck.SetMaterial(0x1c1b18, Surface.Corrugated, heat: 0.9f).Box(0, 0.95f, 3.56f, 1.2f, 0.5f, 0.05f);
        foreach (var side in Sides.Both)
        {
            truck.SetMaterial(colour, heat: 0.5f).Box(side * 1.0f, 0.95f, 2.4f, 0.5f, 0.2f, 1.4f, topWidthFactor: 0.9f, topDepthFactor: 0.7f);
            truck.SetMaterial(0xe8e0c0, Surface.Plain, heat: 0.35f).Box(side * 0.8f, 1.1f, 3.55f, 0.2f, 0.2f, 0.08f);
        }
    }

    /// <summary>The cloth sags a little between the bows.</summary>
    static void AddCover(MeshBuilder truck, uint cloth)
    {
        const float Rear = -3.78f;
        const float HalfBowSpacing = 1.12f;
        const float Sag = 0.05f;
        truck.SetMaterial(cloth, Surface.Fabric);
        for (var i = 0; i < 4; i++)
        {
            var from = Rear + i * HalfBowSpacing;
            var to = Rear + (i + 1) * HalfBowSpacing;
            var sagFrom = i % 2 == 0 ? 0 : Sag;
            var sagTo = i % 2 == 0 ? Sag : 0;
            for (var j = 0; j + 1 < bow.Length; j++)
                truck.AddFaceAwayFrom(new(0, 1.5f, -1.5f),
                    new(bow[j].X, bow[j].Y - sagFrom, from), new(bow[j + 1].X, bow[j + 1].Y - sagFrom, from),
                    new(bow[j + 1].X, bow[j + 1].Y - sagTo, to), new(bow[j].X, bow[j].Y - sagTo, to));
        }

        AddEnd(0.7f);
        truck.SetMaterial(0x2b2922, Surface.Fabric, heat: 0.35f);
        AddEnd(-3.76f);

        void AddEnd(float z) => truck.AddFaceAwayFrom(new(0, 2, -1), bow.Select(p => new Vector3(p, z)).ToArray());
    }
}
