namespace Kestrova.World;

/// <summary>All units and things in rows from small to large, with the names by which templates ask for them.</summary>
[InitializedAtStart]
static class ModelsPage
{
    /// <summary>Metres from one to the next.</summary>
    const float Gap = 1.5f;

    /// <summary>How much wider than deep the page is.</summary>
    const float AspectRatio = 1.5f;

    const float CameraHeight = 300;
    const float CameraDistance = 300;

    public static readonly Scene Units = new("Gallery/units", () => Show([.. Appearances.Units.Select(appearance => appearance.Name)]));
    public static readonly Scene Things = new("Gallery/things", () => Show([.. Appearances.Still]));

    static void Show(string[] names)
    {
        Game.Current.Drawing.Ground = new();
        var sizes = names.ToDictionary(name => name, name => 2 * GetRadius(Appearances.Find(name)!) + Gap);
        var width = MathF.Sqrt(sizes.Values.Sum(size => size * size) * AspectRatio);
        var x = 0f;
        var z = 0f;
        var rowDepth = 0f;
        foreach (var (name, size) in sizes.OrderBy(thing => thing.Value))
        {
            if (x + size > width)
            {
                x = 0;
                z -= rowDepth;
                rowDepth = 0;
            }

            rowDepth = MathF.Max(rowDepth, size);
            new SceneObject(name) { Position = new(width / 2 - x - size / 2, 0, z - size / 2), Rotation = Turn.Yaw(200) }.AddModel(name);
            x += size;
        }

        // The field of view spans the height, which is 0.56 of the width. Half of that and a margin are 0.33.
        var angle = 2 * MathF.Atan(width * 0.33f / MathF.Sqrt(CameraHeight * CameraHeight + CameraDistance * CameraDistance));
        GalleryCamera.Create(new(0, 0, (z - rowDepth) / 2), CameraHeight, CameraDistance, azimuth: 180, fieldOfView: float.RadiansToDegrees(angle));
    }

    /// <summary>Metres over the ground from the middle of a model to its outermost corner, or that of its parts.</summary>
    static float GetRadius(Appearance appearance) =>
        appearance.Parts.Select(part => part.At.Length() + (part.Mesh is { } mesh ? GetRadius(mesh) : 0)).Append(GetRadius(appearance.Mesh)).Max();

    static float GetRadius(Mesh mesh) => mesh.Vertices.Max(corner => new Vector2(corner.Position.X, corner.Position.Z).Length());
}
