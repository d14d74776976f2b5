namespace Kestrova;

/// <summary>Nothing in the game uses this. Where values can stand. Paths lead to members by their names, as MemberPath tells.</summary>
public sealed partial class ReferenceProperty
{
    public static ReferenceProperty Constant(FieldType type, string text)
    {
        var value = text.ToFieldValue(type);
        return new(() => value);
    }

    public static ReferenceProperty Of(object target, string path) => At(() => target, path);

    /// <summary>A value of an object that may come later.</summary>
    public static ReferenceProperty OfNamed(string sceneObject, string path)
    {
        SceneObject? found = null;
        return At(() => found = found.Live() ?? Scene.FindByPath(sceneObject), path);
    }

    static ReferenceProperty At(Func<object?> find, string path)
    {
        var way = new MemberPath(path);
        return new(() => way.Read(find()), value => way.Write(find(), value));
    }

    public static ReferenceProperty Cell(ModelContainer table, int row, string column) =>
        new(() => table[row, column], value => table[row, column] = value);

    /// <summary>A value of the item whose cell contains this part. For a table, the path is a column.</summary>
    public static ReferenceProperty OfItem(Component part, string path)
    {
        var way = new MemberPath(path);
        return new(
            () => Find() is (ModelContainer table, int row) ? table[row, path] : way.Read(Find().Item),
            value =>
            {
                if (Find() is (ModelContainer table, int row))
                    table[row, path] = value;
                else
                    way.Write(Find().Item, value);
            });

        (object? All, object? Item) Find()
        {
            var group = part.GetAbove<GroupConstructor>();
            return (group?.collection?.Value, group?.ItemOf(part.Owner));
        }
    }
}
