namespace Kestrova;

/// <summary>A data file of matches that is read once a game, when it is first needed.</summary>
sealed class LoadedMatchFile<T>(string path) where T : class
{
    sealed class Slot
    {
        public T? Data;
    }

    readonly string path = path;
    readonly PerGame<Slot> slot = new();

    /// <summary>Null until the file is loaded, and if it can't be read.</summary>
    public T? Data => slot.Value.Data;

    public void Load() => slot.Value.Data ??= MatchFile.Read<T>(path);
}
