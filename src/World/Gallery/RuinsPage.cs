namespace Kestrova.World;

/// <summary>Buildings that break: whole, hit and fallen.</summary>
[InitializedAtStart]
static class RuinsPage
{
    const int Columns = 6;
    const float Spacing = 23;

    public static readonly Scene Scene = new("Gallery/ruins", () =>
    {
        var ground = new Ground();
        Game.Current.Drawing.Ground = ground;
        string[] names = [.. Ruins.BreakableBuildings.SelectMany(kind => (string[])[kind, .. Ruins.GetMeshes(kind).Select(mesh => mesh.Name)])];
        for (var i = 0; i < names.Length; i++)
            new SceneObject(names[i])
            {
                Position = new((Columns / 2f - i % Columns - 0.5f) * Spacing, 0, -i / Columns * Spacing), Rotation = Turn.Yaw(205),
            }.AddModel(names[i]);

        GalleryCamera.Create(ground.PointAt(0, -names.Length / Columns * Spacing / 2), height: 300, distance: 300, azimuth: 180, fieldOfView: 18);
    });
}
