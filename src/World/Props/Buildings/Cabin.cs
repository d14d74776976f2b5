namespace Kestrova.World.Shapes;

/// <summary>A wooden hut under snow, half of its windows lit.</summary>
static class Cabin
{
    public static MeshData Build(int seed)
    {
        var cabin = new MeshBuilder();
        new PitchedRoofBuilding(7, 3.2f, 9, RoofHeight: 3.4f).Add(cabin, 0x7a5a3e, 0xeef2f6, Surface.Wood, Surface.Snow);
        Openings.Add(cabin, new(seed), 7, 9, 3.2f, frameColour: 0xd8d0c0, litShare: 0.5f);
        cabin.SetMaterial(0x6d6058, Surface.Brick, heat: 0.8f).Box(1.8f, 4, 2, 0.9f, 3.2f, 0.9f);
        cabin.SetMaterial(0xf2f5f8, Surface.Snow).Box(1.8f, 7.2f, 2, 1, 0.15f, 1);
        return cabin.Bake(new(SkyRayCount: 30, Reach: 4));
    }
}
