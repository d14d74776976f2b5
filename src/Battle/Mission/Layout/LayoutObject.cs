using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Makes the objects that records of layout files describe. Places there are in the world, not relative to the parent.</summary>
static class LayoutObject
{
    /// <summary>Makes an empty object, to which <paramref name="build"/> adds something.</summary>
    public static SceneObject CreateObject(this JsonElement record, SceneObject holder, Action<SceneObject>? build = null) =>
        holder.Child("UNKNOWN", build: made =>
        {
            record.RequireRecord().ApplyTo(made, holder);
            build?.Invoke(made);
        });

    /// <summary>Null when there is no such template.</summary>
    public static SceneObject? MakeFromTemplate(this JsonElement record, SceneObject holder, Action<SceneObject> set) =>
        Resources.Template(record.Text("D") ?? "")?.New(parent: holder, configure: made =>
        {
            made.Name = "";
            record.ApplyTo(made, holder);
            set(made);
        });

    static void ApplyTo(this JsonElement record, SceneObject made, SceneObject holder)
    {
        made.Name = record.Text("N") ?? made.Name;
        made.Tag = record.Text("T") ?? made.Tag;
        var layer = record.GetInt("L", 0);
        if (layer is < 0 or >= Layers.Count)
            throw new InvalidDataException($"there is no layer {record.Text("L")}");

        made.Layer = layer;
        made.LocalPosition = holder.ToLocal(record.TryGetProperty("P", out var position) ? position.Vector() : default);
        made.LocalRotation = Quaternion.Inverse(holder.Rotation)
            * (record.TryGetProperty("R", out var turn) ? turn.Rotation() : Quaternion.Identity);
        made.LocalScale = record.TryGetProperty("S", out var size) ? size.Vector() : Vector3.One;
    }

    /// <summary>Moves an object that is there already to a place and rotation in the world.</summary>
    public static void ApplyTransformTo(this JsonElement[] transform, SceneObject? thing)
    {
        if (thing != null)
        {
            thing.Position = transform[0].Vector();
            thing.Rotation = transform[1].Rotation();
        }
    }

    /// <summary>Moves an object that is there already to a place and rotation relative to its parent.</summary>
    public static void ApplyLocalTransformTo(this JsonElement[] transform, SceneObject? thing)
    {
        if (thing != null)
        {
            thing.LocalPosition = transform[0].Vector();
            thing.LocalRotation = transform[1].Rotation();
        }
    }

    /// <summary>Adds a box from a list: whether units can go into it, where its middle is, and how large it is.</summary>
    public static void AddBox(this JsonElement record, SceneObject target, bool addsDefaultBox = false)
    {
        var size = record.GetItems("COL") is { Length: > 2 } list ? list : null;
        if (size != null || addsDefaultBox)
            target.Add<BoxCollider>(box =>
            {
                if (size != null)
                {
                    box.IsTrigger = size[0].AsInt(0) == 1;
                    box.Centre = size[1].Vector();
                    box.Size = size[2].Vector();
                }
            });
    }

    public static SceneObject? FindPart(this SceneObject root, string? name) => root.GetSelfAndDescendants().FirstOrDefault(o => o.Name == name);
}
