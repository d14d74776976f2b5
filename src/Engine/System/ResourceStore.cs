/*
 * Finds shipped files by path and hands them out as text, bytes or pictures. Text, Bytes and
 * Picture look files up through FileOf, which lets a path omit its extension; FileOf and List
 * first have GetSafePath turn down paths that lead out of the data folder. Pictures stay in a
 * dictionary under the path asked for until they are unloaded, while text and bytes are read anew
 * each time.
 */
using System.Text;

namespace Engine;

public sealed class ResourceStore
{
    readonly string root;
    readonly GameLog log;
    readonly Dictionary<string, Picture> pictures = [];

    internal ResourceStore(GameFolders folders, GameLog log)
    {
        root = folders.Data;
        this.log = log;
    }

    public string? Text(string path) => Bytes(path) is { } bytes ? Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF') : null;

    public byte[]? Bytes(string path)
    {
        if (FileOf(path) is not { } file)
            return null;

        try
        {
            return File.ReadAllBytes(file);
        }
        catch (IOException error)
        {
            log.Error($"{path} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>A picture file or one that the game draws itself; made once and kept.</summary>
    public Picture? Picture(string path)
    {
        // A picture destroyed elsewhere counts as absent and is made again.
        if (pictures.GetValueOrDefault(path).NullIfDestroyed() is { } existing)
            return existing;

        var made = PictureRecipe.Find(path)?.Make()
            ?? (Bytes(path) is { } bytes ? Engine.Picture.FromFile(path, bytes) : null);
        if (made != null)
            pictures[path] = made;

        return made;
    }

    /// <summary>Whether there is such a picture; it needn't be made yet.</summary>
    public bool HasPicture(string path) => PictureRecipe.Find(path) != null || FileOf(path) != null;

    public IReadOnlyCollection<Picture> Pictures => pictures.Values;

    public IReadOnlyList<string> List(string folder)
    {
        var full = GetSafePath(folder);
        if (full is null || !Directory.Exists(full))
            return [];

        // With a.json and a.png in "ui", the path "ui/a" comes out once.
        return Directory.GetFiles(full)
            .Select(file => folder.TrimEnd('/') + "/" + Path.GetFileNameWithoutExtension(file))
            .Distinct().Order(StringComparer.Ordinal).ToArray();
    }

    public void Unload(Picture picture)
    {
        foreach (var path in pictures.Where(p => p.Value == picture).Select(p => p.Key).ToArray())
            pictures.Remove(path);

        picture.Dispose();
    }

    /// <summary>Unloads pictures that no object has, not even a hidden one.</summary>
    public void UnloadUnused()
    {
        // Only Image components count as use: a picture held just in a variable is disposed, too.
        var used = Game.Current.Scenes.All().SelectMany(o => o.GetAll<Image>()).Select(image => image.Picture).ToHashSet();
        foreach (var (path, picture) in pictures.Where(p => !used.Contains(p.Value)).ToArray())
        {
            pictures.Remove(path);
            picture.Dispose();
        }
    }

    string? FileOf(string path)
    {
        if (GetSafePath(path) is not { } full)
            return null;

        if (File.Exists(full))
            return full;

        var folder = Path.GetDirectoryName(full)!;
        // The file system promises no order, so sorting settles which file wins: for "a", a.jpg
        // comes before a.png.
        return Directory.Exists(folder)
            ? Directory.EnumerateFiles(folder, Path.GetFileName(full) + ".*").Order(StringComparer.Ordinal).FirstOrDefault()
            : null;
    }

    /// <summary>Names may come from downloaded data: nothing outside the shipped folder is ever read.</summary>
    string? GetSafePath(string path)
    {
        // FileOf uses the name as a search pattern, so wildcards must not get in. A rooted path
        // would make Combine drop the root.
        if (path.Length == 0 || path.IndexOfAny(['*', '?', '\0']) >= 0 || Path.IsPathRooted(path))
            return null;

        var full = Path.GetFullPath(Path.Combine(root, path));
        // GetFullPath has resolved each ".." by now. The separator keeps out neighbours such as
        // "../data2/x", whose full path also begins with the root's name.
        return full.StartsWith(Path.GetFullPath(root) + Path.DirectorySeparatorChar, StringComparison.Ordinal) ? full : null;
    }
}
