namespace Services;

/// <summary>The folder in which the games of this machine and their services find each other.</summary>
public static class ServicesFolder
{
    const string ClaimFileName = "running";
    const string AddressFileName = "address";

    /// <summary>The folder in the user's home. Throws where that can't be written.</summary>
    public static string Standard =>
        In(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create));

    public static string In(string folder) => Path.Combine(folder, "Zuvez Kestrova Services");

    public static bool CanWriteStandard()
    {
        try
        {
            var file = Path.Combine(Directory.CreateDirectory(Standard).FullName, Path.GetRandomFileName());
            File.Create(file, 1, FileOptions.DeleteOnClose).Dispose();
            return true;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Claims the folder until this process ends, even by a crash. Null when another process has claimed it.</summary>
    public static FileStream? Claim(string folder)
    {
        var file = Path.Combine(Directory.CreateDirectory(folder).FullName, ClaimFileName);
        try
        {
            return new(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException) when (File.Exists(file))
        {
            return null;
        }
    }

    /// <summary>Tells games where the services answer. Null until they do: another user's services may answer at the former address.</summary>
    internal static void WriteAddress(string folder, string? url)
    {
        var file = Path.Combine(folder, AddressFileName);
        File.WriteAllLines(file + ".new", url is null ? [] : [url, $"{Environment.ProcessId}"]);
        File.Move(file + ".new", file, overwrite: true);
    }

    /// <summary>Where the services of this folder answer, and in which process. Null when they don't run: killed services leave their address behind.</summary>
    public static (string Url, int Process)? ReadAddress(string folder)
    {
        var file = Path.Combine(folder, AddressFileName);
        return File.Exists(file) && IsClaimed(folder) && File.ReadAllLines(file) is [var url, var process] ? (url, int.Parse(process)) : null;
    }

    /// <summary>Only reads the file: games that ask at the same moment would otherwise take each other for the services.</summary>
    static bool IsClaimed(string folder)
    {
        try
        {
            using var free = File.OpenRead(Path.Combine(folder, ClaimFileName));
            return false;
        }
        catch (IOException problem)
        {
            return problem is not FileNotFoundException;
        }
    }
}
