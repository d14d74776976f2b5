namespace Engine;

/// Files that survive a crash at any moment: new content is written aside, flushed and swapped in.
public static class SafeFile
{
    const string Aside = ".new", Before = ".old";

    /// With 'keepBefore' the content before this one stays beside the file, for when the newest can't be read.
    public static void Write(string path, ReadOnlySpan<byte> content, bool keepBefore = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var file = File.Create(path + Aside))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        if (keepBefore && File.Exists(path))
            File.Replace(path + Aside, path, path + Before);
        else
            File.Move(path + Aside, path, overwrite: true);
    }

    /// What 'read' makes of the newest content that it can read: it answers null or fails for damaged content.
    public static T? Read<T>(string path, Func<byte[], T?> read) where T : class
    {
        if (Try(path, read) is { } newest)
            return newest;
        if (Try(path + Before, read) is not { } before)
            return null;
        File.Move(path + Before, path, overwrite: true);   // or the next write would keep the damaged one
        return before;
    }

    static T? Try<T>(string path, Func<byte[], T?> read) where T : class
    {
        try
        {
            return File.Exists(path) ? read(File.ReadAllBytes(path)) : null;
        }
        catch (Exception error)
        {
            Game.Current.Log.Warn($"{path} can't be read: {error.Message}");
            return null;
        }
    }

    /// Together with the content before.
    public static void Delete(string path)
    {
        File.Delete(path);
        File.Delete(path + Before);
    }
}
