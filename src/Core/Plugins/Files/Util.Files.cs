using System.Diagnostics;
using System.Text;

namespace HVPlugins;

/// <summary>Reads and writes files. A failure is logged and returns null or false. 'logPrefix' begins each line of the log.</summary>
public static partial class Util
{
    /// <summary>
    /// Replaces the whole file, or leaves it as it was. Nothing to write counts as a failure. <paramref name="keepPrevious"/> also keeps the
    /// previous file, for when the new one is damaged.
    /// </summary>
    public static bool WriteFile(string filePath, byte[]? bytes, string logPrefix = "", bool keepPrevious = false)
    {
        if (bytes is { Length: > 0 })
            return RunTimed(logPrefix, filePath, () => Try($"{logPrefix}Can't write {filePath}", () => SafeFile.Write(filePath, bytes, keepPrevious)));

        HVPluginsLogs.Log($"{logPrefix}bytes are null or empty not writing file, path={filePath}");
        return false;
    }

    public static bool WriteFile(string filePath, string? dataToWrite, bool append, string logPrefix = "") =>
        RunTimed(logPrefix, filePath, () => Try($"{logPrefix}Can't write {filePath}", () =>
        {
            CreateDirectory(filePath);   // the folder that the file lies in
            if (append)
                File.AppendAllText(filePath, dataToWrite);
            else
                SafeFile.Write(filePath, Encoding.UTF8.GetBytes(dataToWrite ?? ""));
        }));

    public static string? ReadFile(string filePath, string logPrefix = "") => ToText(ReadFile_Bytes(filePath, logPrefix));

    /// <summary>Null for a missing or empty file.</summary>
    public static byte[]? ReadFile_Bytes(string filePath, string logPrefix = "") => LogAndCheckExists(filePath, logPrefix)
        ? RunTimed(logPrefix, filePath, () => Try($"{logPrefix}Can't read {filePath}", null, () => File.ReadAllBytes(filePath)))
        : null;

    public static string[]? ReadLines(string filePath, string logPrefix = "") => LogAndCheckExists(filePath, logPrefix)
        ? RunTimed(logPrefix, filePath, () => Try($"{logPrefix}Can't read {filePath}", null, () => File.ReadAllLines(filePath)))
        : null;

    /// <summary>Reads on another thread. The callback comes in a later frame; for a missing file it comes at once.</summary>
    public static void ReadFile_Asynchronous_Bytes(string filePath, Action<byte[]?> callback, string logPrefix = "")
    {
        if (LogAndCheckExists(filePath, logPrefix))
            HVMainThreadHelper.RunInBackground(() => ReadIfPossible(filePath), callback);
        else
            callback(null);
    }

    public static void ReadFile_Asynchronous(string filePath, Action<string?> callback, string logPrefix = "") =>
        ReadFile_Asynchronous_Bytes(filePath, bytes => callback(ToText(bytes)), logPrefix);

    static byte[]? ReadIfPossible(string filePath)
    {
        try
        {
            return File.ReadAllBytes(filePath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public static byte[] ReadAllBytesFromStream(Stream inputStream)
    {
        using var all = new MemoryStream();
        inputStream.CopyTo(all);
        return all.ToArray();
    }

    /// <summary>Reads a text shipped with the game, and trims it. Ignores the path's extension.</summary>
    public static string? ReadFileFromResourceFolder(string filePath) =>
        Resources.Text(WithoutExtension(filePath))?.Trim();

    public static byte[]? ReadFileFromResourceFolder_Bytes(string filePath) =>
        Resources.Bytes(WithoutExtension(filePath));

    static string WithoutExtension(string path)
    {
        var dot = path.LastIndexOf('.');
        return dot > 0 ? path[..dot] : path;
    }

    static string? ToText(byte[]? bytes) => bytes is null ? null : Encoding.UTF8.GetString(bytes);

    static bool LogAndCheckExists(string filePath, string logPrefix)
    {
        var isThere = IsFileExist(filePath);
        HVPluginsLogs.Log($"{logPrefix}File path : {filePath}{(isThere ? "" : ", File Not Exist")}");
        return isThere;
    }

    static T RunTimed<T>(string logPrefix, string filePath, Func<T> work)
    {
        var start = Stopwatch.GetTimestamp();
        var result = work();
        HVPluginsLogs.Log($"{logPrefix}TimeTaken Seconds: {Stopwatch.GetElapsedTime(start).TotalSeconds}, File: {filePath}");
        return result;
    }
}
