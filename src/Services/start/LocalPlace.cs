namespace Services;

/// The folder in which the games of this machine and their services find each other.
public static class LocalPlace
{
    const string ClaimFile = "running", AddressFile = "address";

    /// Throws where the user's home can't be written.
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

    /// Claims the folder until this process ends, even by a crash. Null when another process has claimed it.
    public static FileStream? Claim(string folder)
    {
        var file = Path.Combine(Directory.CreateDirectory(folder).FullName, ClaimFile);
        try
        {
            return new(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException) when (File.Exists(file))
        {
            return null;
        }
    }

    /// Tells games where the services answer. Null until they do: another user's services may answer at the former address.
    internal static void WriteAddress(string folder, string? url)
    {
        var file = Path.Combine(folder, AddressFile);
        File.WriteAllLines(file + ".new", url is null ? [] : [url, $"{Environment.ProcessId}"]);
        File.Move(file + ".new", file, overwrite: true);
    }

    /// Where the services of this folder answer, and in which process. Null when they don't run: killed services leave their address behind.
    public static (string Url, int Process)? Address(string folder)
    {
        var file = Path.Combine(folder, AddressFile);
        return File.Exists(file) && IsClaimed(folder) && File.ReadAllLines(file) is [var url, var process] ? (url, int.Parse(process)) : null;
    }

    /// Only reads the file: games that ask at the same moment would otherwise take each other for the services.
    static bool IsClaimed(string folder)
    {
        try
        {
            using var free = File.OpenRead(Path.Combine(folder, ClaimFile));
            return false;
        }
        catch (IOException problem)
        {
            return problem is not FileNotFoundException;
        }
    }
}
