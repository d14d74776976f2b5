namespace HVPlugins;

/// A random id made at the first start. Guest accounts hang on it, so it has a file that no reset and no update clears.
static class InstallationId
{
    sealed class Known
    {
        public string? Id;
    }

    static readonly PerGame<Known> known = new();

    public static string Get() => known.Value.Id ??= Find(Game.Current.Folders);

    static string Find(GameFolders folders)
    {
        var made = Guid.NewGuid().ToString("N");
        if (folders.KeepsNothing)
            return made;
        var file = Path.Combine(folders.Player, "installation-id");
        if (File.Exists(file) && Guid.TryParse(File.ReadAllText(file), out var kept))
            return kept.ToString("N");
        Directory.CreateDirectory(folders.Player);
        var aside = file + ".new";
        using (var writer = new FileStream(aside, FileMode.Create))
        {
            writer.Write(System.Text.Encoding.ASCII.GetBytes(made));
            writer.Flush(flushToDisk: true);
        }
        File.Move(aside, file, true);
        return made;
    }
}
