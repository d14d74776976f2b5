namespace Kestrova;

/// <summary>Nothing in the game uses this. Where values can stand. Paths lead to members by their names, as MemberPath tells.</summary>
public sealed partial class ReferenceProperty
{
    public static ReferenceProperty Constant(FieldType type, string text)
    {
        var value = text.ToFieldValue(type);
        return new(() => value);
    }

    public static ReferenceProperty FromObject(object target, string path) => Create(() => target, path);

    /// <summary>A value of an object that may come later.</summary>
    public static ReferenceProperty FromNamedObject(string sceneObject, string path)
    {
        SceneObject? found = null;
        return Create(() => found = found.NullIfDestroyed() ?? Scene.FindByPath(sceneObject), path);
    }

    static ReferenceProperty Create(Func<object?> find, string path)
    {
        var memberPath = new MemberPath(path);
        return new(() => memberPath.Read(find()), value => memberPath.Write(find(), value));
    }

    public static ReferenceProperty Cell(ModelContainer table, int row, string column) =>
        new(() => table[row, column], value => table[row, column] = value);

    /// <summary>A value of the item whose cell contains this part. For a table, the path is a column.</summary>
    public static ReferenceProperty FromItem(Component part, string path)
    {
        var memberPath = new MemberPath(path);
        return new(
            () => Find() is (ModelContainer table, int row) ? table[row, path] : memberPath.Read(Find().Item),
            value =>
            {
                if (Find() is (ModelContainer table, int row))
                    table[row, path] = value;
                else
                    memberPath.Write(Find().Item, value);
            });

        (object? All, object? Item) Find()
        {
            var group = part.GetAbove<GroupConstructor>();
            return (group?.collection?.Value, group?.ItemOf(part.Owner));
        }
    }
}
