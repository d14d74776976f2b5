namespace Engine;

/// <summary>Where files live. <paramref name="Data"/> is shipped with the game and only read; <paramref name="Player"/> belongs to the player.</summary>
public sealed record GameFolders(string Data, string Player, bool IsTemporary = false)
{
    static readonly string shipped = Path.Combine(AppContext.BaseDirectory, "data");

    /// <summary>Folders for games that remember nothing: tests, benchmarks.</summary>
    public static GameFolders CreateTemporary() =>
        new(shipped, Path.Combine(Path.GetTempPath(), "kestrova-" + Guid.NewGuid().ToString("N")), true);

    public static GameFolders In(string player) => new(shipped, Path.GetFullPath(player));

    /// <summary>Deletes what was written by a game that remembers nothing.</summary>
    internal void DeleteTemporary()
    {
        if (IsTemporary && Directory.Exists(Player))
            Directory.Delete(Player, recursive: true);
    }
}
