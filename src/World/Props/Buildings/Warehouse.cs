namespace Kestrova.World.Shapes;

/// <summary>Three halls side by side, with skylights.</summary>
static class Warehouse
{
    public static MeshData Build()
    {
        var warehouse = new MeshBuilder();
        for (var hall = 0; hall < 3; hall++)
        {
            warehouse.At(hall * 12 - 12, 0, 0);
            new PitchedRoofBuilding(12, 7, 34, RoofHeight: 2.6f).Add(
                warehouse, hall == 1 ? 0xa8a294u : 0x9aa3a6u, 0x6f7a80, Surface.Corrugated, Surface.Corrugated);
            warehouse.SetMaterial(0x39566a, Surface.Corrugated, heat: 0.4f).Box(0, 0, 17.05f, 5, 5, 0.1f);
            warehouse.SetMaterial(0xbfd0d4, Surface.Glass, heat: 0.5f);
            for (var i = -12; i < 20; i += 8)
                warehouse.ExtrudeOutline(3, (i, 8.72f, 1.2f), (i + 3, 8.72f, 1.2f), (i + 3, 8.5f, 1.2f), (i, 8.5f, 1.2f));
        }

        return warehouse.Bake(new(SkyRayCount: 24, Reach: 6));
    }
}
