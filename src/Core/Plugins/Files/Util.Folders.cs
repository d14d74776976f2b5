namespace HVPlugins;

/// <summary>Small helpers that all plugins share. Here: files and folders as such.</summary>
public static partial class Util
{
    /// <summary>A file without content doesn't count.</summary>
    public static bool IsFileExist(string? filePath) =>
        !string.IsNullOrEmpty(filePath) && new FileInfo(filePath) is { Exists: true, Length: > 0 };

    public static bool IsDirectoryExist(string? dirPath) => Directory.Exists(dirPath);

    /// <summary>Creates the folder that the file lies in, not a folder at the path itself.</summary>
    public static void CreateDirectory(string filePath)
    {
        if (Path.GetDirectoryName(filePath) is { Length: > 0 } folder)
            Try($"Can't make {folder}", () => Directory.CreateDirectory(folder));
    }

    public static bool DeleteFile(string filePath) =>
        File.Exists(filePath) && Try($"Can't delete {filePath}", () => File.Delete(filePath));

    /// <summary>Sets the file's last access time, which many systems don't do by themselves.</summary>
    public static void Touch(string filePath) =>
        Try($"Can't touch {filePath}", () => File.SetLastAccessTimeUtc(filePath, DateTime.UtcNow));

    /// <summary>Deletes all files whose path begins with the text. It isn't a regular expression, despite the name.</summary>
    public static bool DeleteFileRegex(string fileRegex) => Try($"Can't delete {fileRegex}", () =>
    {
        var namePrefix = Path.GetFileName(fileRegex);
        foreach (var file in Directory.GetFiles(Path.GetDirectoryName(fileRegex)!))
            if (Path.GetFileName(file).StartsWith(namePrefix, StringComparison.Ordinal))
                File.Delete(file);
    });

    /// <summary>Empties a folder, which itself stays. What can't be deleted is left out; false when there is no such folder.</summary>
    public static bool DeleteDirectory(string directoryPath) => Try($"Can't empty {directoryPath}", () =>
    {
        foreach (var file in Directory.GetFiles(directoryPath))
            DeleteFile(file);

        foreach (var folder in Directory.GetDirectories(directoryPath))
        {
            if (new DirectoryInfo(folder).LinkTarget is null)   // what a link leads to isn't ours
                DeleteDirectory(folder);

            Try($"Can't delete {folder}", () => Directory.Delete(folder));
        }
    });

    /// <summary>
    /// Copies over what is there already. What can't be copied is left out, and so are the source folder's own files
    /// with the ignored ending.
    /// </summary>
    public static void CopyDirectory(string source, string destination, bool copySubDirs, string ignoreExtension = "") =>
        Try($"Can't copy {source}", () =>
        {
            var folders = Directory.GetDirectories(source);
            Directory.CreateDirectory(destination);
            foreach (var file in Directory.GetFiles(source))
                if (ignoreExtension.Length == 0 || !file.EndsWith(ignoreExtension, StringComparison.Ordinal))
                    Try($"Can't copy {file}", () => File.Copy(file, GetPathIn(destination, file), overwrite: true));

            if (copySubDirs)
                foreach (var folder in folders)
                    CopyDirectory(folder, GetPathIn(destination, folder), copySubDirs);
        });

    static string GetPathIn(string folder, string path) => Path.Combine(folder, Path.GetFileName(path));

    public static string[]? SearchDirectoriesAtPath(string path, string dirNameToSearch, SearchOption searchOption) =>
        Directory.Exists(path) && dirNameToSearch.Length > 0
            ? Directory.GetDirectories(path, dirNameToSearch, searchOption)
            : null;

    public static string[]? SearchFileAtPath(string path, string fileNameToSearch, SearchOption searchOption) =>
        Directory.Exists(path) && fileNameToSearch.Length > 0
            ? Directory.GetFiles(path, fileNameToSearch, searchOption)
            : null;

    /// <summary>Runs what may fail on the player's machine; a failure stands in the log.</summary>
    static bool Try(string failure, Action work) => Try(failure, false, () =>
    {
        work();
        return true;
    });

    static T Try<T>(string failure, T defaultValue, Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception error)
        {
            Game.Current.Log.Warn($"{failure}: {error.Message}");
            return defaultValue;
        }
    }
}
