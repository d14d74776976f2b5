namespace Kestrova.Tests;

/// <summary>
/// A player's data as they had reached the disk at several moments of a game: all that the next start finds when the power
/// fails.
/// </summary>
sealed class DiskSnapshots : IDisposable
{
    const string Running = "running";

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    /// <summary>The folder in which the game goes on.</summary>
    public GameFolders LiveFolders => this[Running];

    public GameFolders this[string moment] => GameFolders.In(PathOf(moment));

    string PathOf(string moment) => folder.CreateSubdirectory(moment).FullName;

    public void Capture(string moment)
    {
        foreach (var file in Directory.GetFiles(PathOf(Running), "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(PathOf(moment), Path.GetRelativePath(PathOf(Running), file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    public void Dispose() => folder.Delete(recursive: true);
}
