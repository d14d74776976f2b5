namespace Kestrova.World.Shapes;

static class Barn
{
    public static MeshData Build()
    {
        var barn = new MeshBuilder();
        new PitchedRoofBuilding(11, 5, 20, RoofHeight: 4).Add(barn, 0x8a3a2c, 0x8f8c86, Surface.Wood, Surface.Corrugated);
        barn.SetMaterial(0xe8e2d4, Surface.Wood).Box(0, 0, 10.03f, 4, 4, 0.08f);
        barn.SetMaterial(0x5f2a20, Surface.Wood).Box(0, 0.1f, 10.1f, 3.5f, 3.6f, 0.06f);
        return barn.Bake(new(SkyRayCount: 30, Reach: 5));
    }
}
