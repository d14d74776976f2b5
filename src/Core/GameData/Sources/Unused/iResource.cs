namespace Kestrova;

/// <summary>Nothing in the game uses this. What is shipped with the game: pictures, templates, sounds, and other objects as XML.</summary>
public sealed class iResource : ISynchronizeProtocol
{
    public object? GetObject(string path, Type type)
    {
        path = Path.ChangeExtension(path, null);
        if (type == typeof(Picture))
            return Resources.Picture(path);

        if (type == typeof(Template))
            return Resources.Template(path);

        if (type == typeof(Sound))
            return Resources.Sound(path);

        return Resources.Text(path) is { } text ? XmlForm.Read(text, type) : null;
    }

    public bool SetObject(object? obj, string path, Type type) =>
        throw new NotSupportedException("Updating in Resource is Not Possible");
}
