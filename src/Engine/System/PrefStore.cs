namespace Engine;

/// Keeps the preferences in a snapshot and a journal of the changes since. A change stands in the journal before
/// Set returns, so a killed process loses nothing. A new snapshot is written aside, flushed and swapped in; the one
/// before it stays, with its journal, until the next.
public sealed class PrefStore : IDisposable
{
    const int JournalLimit = 4 << 20;

    readonly Dictionary<string, object> values = [];
    readonly string? folder;
    readonly GameLog log;
    FileStream? journal;
    int generation;

    public PrefStore(GameFolders folders, GameLog log)
    {
        this.log = log;
        if (folders.KeepsNothing)
            return;
        folder = Path.Combine(folders.Player, "preferences");
        Directory.CreateDirectory(folder);
        Load();
        WriteSnapshot();
    }

    public IReadOnlyCollection<string> Keys => values.Keys.ToArray();

    public object? Get(string key) => values.GetValueOrDefault(key);

    public void Set(string key, object? value)
    {
        if (value is null ? !values.Remove(key) : values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        if (value != null)
            values[key] = value;
        Write(key, value);
    }

    public void Clear()
    {
        foreach (var key in Keys)
            Set(key, null);
    }

    public void Dispose() => journal?.Dispose();

    string Snapshot(int number) => Path.Combine(folder!, $"{number}.snapshot");
    string Journal(int number) => Path.Combine(folder!, $"{number}.journal");

    void Write(string key, object? value)
    {
        if (journal is null)
            return;
        PrefRecord.Write(journal, key, value);
        journal.Flush();
        if (journal.Length > JournalLimit)
            WriteSnapshot();
    }

    void Load()
    {
        var snapshots = Numbers("*.snapshot").OrderDescending().ToArray();
        generation = snapshots.Concat(Numbers("*.journal")).DefaultIfEmpty(0).Max();
        var from = snapshots.FirstOrDefault(number => TryRead(Snapshot(number), whole: true), 0);
        if (snapshots.Length > 0 && from != snapshots[0])
            log.Warn("The newest preferences can't be read. The copy before them is used.");
        for (var number = from; number <= generation; number++)
            TryRead(Journal(number), whole: false);
    }

    IEnumerable<int> Numbers(string pattern) =>
        from file in Directory.EnumerateFiles(folder!, pattern)
        let number = int.TryParse(Path.GetFileNameWithoutExtension(file), out var found) ? found : 0
        where number > 0
        select number;

    /// A snapshot counts only when it is whole; a journal up to its last whole record.
    bool TryRead(string path, bool whole)
    {
        if (!File.Exists(path))
            return false;
        var read = PrefRecord.ReadAll(File.ReadAllBytes(path), out var complete);
        if (whole && !complete)
            return false;
        foreach (var (key, value) in read)
            if (value is null)
                values.Remove(key);
            else
                values[key] = value;
        return true;
    }

    void WriteSnapshot()
    {
        var next = generation + 1;
        var aside = Snapshot(next) + ".new";
        using (var file = File.Create(aside))
        {
            foreach (var (key, value) in values)
                PrefRecord.Write(file, key, value);
            PrefRecord.WriteEnd(file);
            file.Flush(flushToDisk: true);
        }
        File.Move(aside, Snapshot(next), true);
        journal?.Dispose();
        journal = new(Journal(next), FileMode.Create, FileAccess.Write, FileShare.Read, 1 << 16);
        generation = next;
        foreach (var number in Numbers("*.*").Where(number => number < next - 1).ToArray())
        {
            File.Delete(Snapshot(number));
            File.Delete(Journal(number));
        }
    }
}
