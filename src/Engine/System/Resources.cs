namespace Engine;

/// <summary>Shipped files and templates by path, without extension. What is missing or of another kind gives null.</summary>
public static class Resources
{
    static ResourceStore Store => Game.Current.Resources;

    public static Template? Template(string path) => Engine.Template.Find(path);
    public static string? Text(string path) => Store.Text(path);
    public static byte[]? Bytes(string path) => Store.Bytes(path);
    public static Picture? Picture(string path) => Store.Picture(path);
    public static bool HasPicture(string path) => Store.HasPicture(path);
    public static Sound? Sound(string path) => Engine.Sound.Find(path);

    /// <summary>The paths of the files in a folder, in order of name.</summary>
    public static IReadOnlyList<string> List(string folder) => Store.List(folder);

    /// <summary>Pictures that are in memory.</summary>
    public static IReadOnlyCollection<Picture> Pictures => Store.Pictures;

    public static void Unload(Picture picture) => Store.Unload(picture);
    public static void UnloadUnused() => Store.UnloadUnused();
}
