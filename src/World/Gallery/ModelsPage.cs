namespace Kestrova.World;

/// All units and things in rows, with the names by which templates ask for them.
[Templates]
static class ModelsPage
{
    const float Row = 64;

    public static readonly Scene
        Units = new("Gallery/units", () => Show([.. Looks.All.Select(look => look.Name)])),
        Things = new("Gallery/things", () => Show([.. Looks.Still]));

    static void Show(string[] names)
    {
        Game.Current.Drawing.Ground = new();
        var (x, z) = (0f, 0f);
        foreach (var name in names)
        {
            var size = MathF.Max(2, Looks.Find(name)!.Mesh.Radius * 1.9f);
            if (x + size > Row)
                (x, z) = (0, z - 12);
            var thing = new SceneObject(name) { Position = new(Row / 2 - x - size / 2, 0, z), Rotation = Turn.Yaw(200) };
            thing.Look(name);
            x += size;
        }
        Stand.Camera(new(0, 0, z / 2), height: 300, away: 300, azimuth: 180, fieldOfView: 8);
    }
}
