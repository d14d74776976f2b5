using SkiaSharp;

namespace Kestrova;

/// <summary>Scene objects as records of a mission's layout: D template, N name, T tag, L layer, P position, R rotation, S scale.</summary>
public static partial class Utility
{
    /// <summary>Places a copy of the template that the record names. Null if it names none, or one that doesn't exist.</summary>
    public static SceneObject? ParseDictToPrefab(SceneObject? parent, Dictionary<string, object?>? record)
    {
        if (record?.GetValueOrDefault("D") is not string path || Resources.Template(path) is not { } template)
            return null;

        return Place(template.New(parent: parent), record, name: "");
    }

    public static SceneObject ParseDictToTransform(SceneObject? parent, Dictionary<string, object?> record) =>
        Place(new("", parent), record, name: "UNKNOWN");

    static SceneObject Place(SceneObject o, Dictionary<string, object?> record, string name)
    {
        object? Value(string key) => record.GetValueOrDefault(key);

        o.Name = Value("N")?.ToString() ?? name;
        o.Tag = Value("T") as string ?? o.Tag;
        o.Layer = ParseStrToInt(Value("L")?.ToString(), 0);
        o.Position = ParseListToVector3(Value("P"));
        o.Rotation = ParseListToQuaternion(Value("R"));
        o.LocalScale = record.ContainsKey("S") ? ParseListToVector3(Value("S")) : Vector3.One;
        return o;
    }

    /// <summary>Leaves out what a new object has anyway.</summary>
    public static Dictionary<string, object?> ParseTransformToDict(SceneObject o)
    {
        var record = new Dictionary<string, object?>
        {
            ["N"] = o.Name,
            ["L"] = o.Layer,
            ["P"] = ParseVector3ToList(o.Position),
        };
        if (o.Tag is not ("" or "Untagged"))
            record["T"] = o.Tag;

        if (o.Rotation != Quaternion.Identity)
            record["R"] = ParseQuaternionToList(o.Rotation);

        if (o.LocalScale != Vector3.One)
            record["S"] = ParseVector3ToList(o.LocalScale);

        return record;
    }

    public static Dictionary<string, object?> ParsePrefabToDict(string path, SceneObject o) =>
        new(ParseTransformToDict(o)) { ["D"] = path };

    public static Vector3 ParseListToVector3(object? list) =>
        ReadNumbers(list) is [var x, var y, var z] ? new(x, y, z) : Vector3.Zero;

    public static Quaternion ParseListToQuaternion(object? list) =>
        ReadNumbers(list) is [var x, var y, var z, var w] ? new(x, y, z, w) : Quaternion.Identity;

    /// <summary>Red, green, blue and alpha from 0 to 1; else white.</summary>
    public static SKColor ParseListToColor(object? list) => ReadNumbers(list) is [var r, var g, var b, var a]
        ? (SKColor)new SKColorF(r, g, b, a)
        : SKColors.White;

    public static List<object?> ParseVector3ToList(Vector3 v) => [v.X, v.Y, v.Z];
    public static List<object?> ParseQuaternionToList(Quaternion q) => [q.X, q.Y, q.Z, q.W];

    public static List<object?> ParseColorToList(SKColorF c) => [c.Red, c.Green, c.Blue, c.Alpha];

    static float[] ReadNumbers(object? list) =>
        list is List<object?> values ? [.. values.Select(value => ParseStrToFloat(value?.ToString(), 0))] : [];
}
