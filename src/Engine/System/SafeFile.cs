namespace Engine;

/// <summary>Files that survive a crash at any moment: new content is written aside, flushed and swapped in.</summary>
public static class SafeFile
{
    const string NewSuffix = ".new";
    const string OldSuffix = ".old";
    const int MaxTries = 100;
    const int RetryDelayMs = 50;

    /// <summary>Writes a file. <paramref name="keepPrevious"/> keeps the previous content beside it, for when the newest can't be read.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content, bool keepPrevious = false)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        try
        {
            using (var file = new FileStream(path + NewSuffix, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }

            if (keepPrevious && File.Exists(path))
                File.Replace(path + NewSuffix, path, path + OldSuffix);
            else
                File.Move(path + NewSuffix, path, overwrite: true);
        }
        catch (IOException)
        {
            TryDelete(path + NewSuffix);   // a full disk needs the room
            throw;
        }
    }

    /// <summary>
    /// Reads a file. Tries again while another program holds it, such as a backup or a virus scanner. The limit is a number of tries and not a
    /// time, as both programs may stand still together.
    /// </summary>
    public static byte[] ReadBytes(string path)
    {
        for (var tries = 1; tries < MaxTries; tries++)
            try
            {
                return File.ReadAllBytes(path);
            }
            catch (IOException) when (File.Exists(path))
            {
                Thread.Sleep(RetryDelayMs);
            }

        return File.ReadAllBytes(path);
    }

    /// <summary>Reads a file with <paramref name="read"/>. If that returns null or throws, it gets the previous content. Null if neither can be read.</summary>
    public static T? Read<T>(string path, Func<byte[], T?> read) where T : class
    {
        if (Try(path, read, out var isLocked) is { } newest)
            return newest;

        if (Try(path + OldSuffix, read, out _) is { } previous)
        {
            if (!isLocked)
                TryDelete(path);   // or the next write would keep the damaged one

            return previous;
        }

        return null;
    }

    static T? Try<T>(string path, Func<byte[], T?> read, out bool isLocked) where T : class
    {
        isLocked = false;
        try
        {
            return File.Exists(path) ? read(ReadBytes(path)) : null;
        }
        catch (Exception error)
        {
            Game.Current.Log.Warn($"{path} can't be read: {error.Message}");
            isLocked = error is IOException;
            return null;
        }
    }

    public static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // it only takes room
        }
    }

    /// <summary>Deletes the file and its previous content.</summary>
    public static void Delete(string path)
    {
        File.Delete(path);
        File.Delete(path + OldSuffix);
    }
}
