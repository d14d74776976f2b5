using System.Text;

namespace HVPlugins;

/// What stands in files. Failures are logged and answer null or false.
public static partial class Util
{
    /// Replaces the whole file, or leaves it as it was.
    public static bool WriteFile(string filePath, byte[]? bytes) =>
        bytes is { Length: > 0 } && Try($"Can't write {filePath}", () => SafeFile.Write(filePath, bytes));

    public static bool WriteFile(string filePath, string? dataToWrite, bool append) =>
        Try($"Can't write {filePath}", () =>
        {
            CreateDirectory(filePath);
            if (append)
                File.AppendAllText(filePath, dataToWrite);
            else
                SafeFile.Write(filePath, Encoding.UTF8.GetBytes(dataToWrite ?? ""));
        });

    public static string? ReadFile(string filePath) =>
        ReadFile_Bytes(filePath) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// None for a missing or empty file.
    public static byte[]? ReadFile_Bytes(string filePath) =>
        IsFileExist(filePath) ? Try($"Can't read {filePath}", null, () => File.ReadAllBytes(filePath)) : null;

    public static string[]? ReadLines(string filePath) =>
        IsFileExist(filePath) ? Try($"Can't read {filePath}", null, () => File.ReadAllLines(filePath)) : null;

    /// Reads aside; the callback comes with a later frame, for a missing file at once.
    public static void ReadFile_Asynchronous_Bytes(string filePath, Action<byte[]?> callback)
    {
        if (IsFileExist(filePath))
            HVMainThreadHelper.RunAside(() => ReadIfPossible(filePath), callback);
        else
            callback(null);
    }

    public static void ReadFile_Asynchronous(string filePath, Action<string?> callback) =>
        ReadFile_Asynchronous_Bytes(filePath, b => callback(b is null ? null : Encoding.UTF8.GetString(b)));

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

    /// A text shipped with the game, trimmed. The path may have an extension; it doesn't count.
    public static string? ReadFileFromResourceFolder(string filePath) =>
        Resources.Text(WithoutExtension(filePath))?.Trim();

    public static byte[]? ReadFileFromResourceFolder_Bytes(string filePath) =>
        Resources.Bytes(WithoutExtension(filePath));

    static string WithoutExtension(string path) => path.LastIndexOf('.') is > 0 and var dot ? path[..dot] : path;
}
