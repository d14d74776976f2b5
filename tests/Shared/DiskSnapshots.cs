namespace Kestrova.Tests;

/// <summary>
/// A player's data as they had reached the disk at several moments of a game: all that the next start finds when the power
/// fails.
/// </summary>
sealed class DiskSnapshots : IDisposable
{
    const string Running = "running";

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    /// <summary>The folders of the running game, which <see cref="Capture"/> copies.</summary>
    public GameFolders LiveFolders => this[Running];

    public GameFolders this[string moment] => GameFolders.In(PathOf(moment));

    string PathOf(string moment) => folder.CreateSubdirectory(moment).FullName;

    public void Capture(string moment) => TestFolder.Copy(PathOf(Running), PathOf(moment));

    public void Dispose() => folder.Delete(recursive: true);
}
