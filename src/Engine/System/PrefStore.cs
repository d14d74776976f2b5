namespace Engine;

/// <summary>
/// Keeps the preferences in a snapshot and a journal of the changes since. A change stands in the journal before
/// Set returns, so a killed process loses nothing. A new snapshot is written aside, flushed and swapped in; the one
/// before it stays, with its journal, until the next. On a full disk the game goes on with what is in memory, and writes
/// it as soon as there is room.
/// </summary>
public sealed class PrefStore : IDisposable
{
    const int MaxJournalBytes = 4 << 20;
    const int RetryDelayMs = 2000;

    readonly Dictionary<string, object> values = [];
    readonly string? folder;
    readonly GameLog log;
    FileStream? journal;
    int generation;
    long lastTry;

    public PrefStore(GameFolders folders, GameLog log)
    {
        this.log = log;
        if (folders.IsTemporary)
            return;

        folder = Path.Combine(folders.Player, "preferences");
        if (Directory.Exists(folder))
            Load();

        Try(WriteSnapshot);
    }

    /// <summary>The newest changes couldn't be written yet.</summary>
    public bool HasUnsavedChanges { get; private set; }

    public IReadOnlyCollection<string> Keys => values.Keys.ToArray();

    public object? Get(string key) => values.GetValueOrDefault(key);

    public void Set(string key, object? value)
    {
        if (Equals(Get(key), value))
            return;

        if (value is null)
            values.Remove(key);
        else
            values[key] = value;

        if (folder != null && !HasUnsavedChanges)
            Write(key, value);
    }

    public void Clear()
    {
        foreach (var key in Keys)
            Set(key, null);
    }

    /// <summary>Tries again to write what couldn't be written. Called in each frame, it does so every two seconds.</summary>
    internal void RetryWrite()
    {
        if (HasUnsavedChanges && Environment.TickCount64 - lastTry > RetryDelayMs)
            Try(WriteSnapshot);
    }

    public void Dispose()
    {
        if (HasUnsavedChanges)
            Try(WriteSnapshot);

        journal?.Dispose();
    }

    void Try(Action write)
    {
        lastTry = Environment.TickCount64;
        try
        {
            write();
            HasUnsavedChanges = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (!HasUnsavedChanges)
                log.Error($"The preferences can't be written: {error.Message}");

            HasUnsavedChanges = true;
        }
    }

    string GetSnapshotPath(int number) => Path.Combine(folder!, $"{number}.snapshot");
    string GetJournalPath(int number) => Path.Combine(folder!, $"{number}.journal");

    void Write(string key, object? value) => Try(() =>
    {
        journal!.Write(PrefRecord.ToBytes(key, value));
        if (journal.Length > MaxJournalBytes)
            WriteSnapshot();
    });

    void Load()
    {
        var snapshots = FindNumbers("*.snapshot").OrderDescending().ToArray();
        generation = snapshots.Concat(FindNumbers("*.journal")).DefaultIfEmpty(0).Max();
        var start = ReadWholeSnapshot(snapshots);
        if (snapshots.Length > 0 && start != snapshots[0])
            log.Warn("The newest preferences can't be read. The copy before them is used.");

        if (start == 0)   // none is whole: what can be read of each counts
            foreach (var number in snapshots.Reverse())
                TryRead(GetSnapshotPath(number), mustBeWhole: false);

        for (var number = start; number <= generation; number++)
            TryRead(GetJournalPath(number), mustBeWhole: false);
    }

    /// <summary>Reads the first snapshot that is whole. Returns its number; 0 if there is none.</summary>
    int ReadWholeSnapshot(int[] numbers)
    {
        foreach (var number in numbers)
            if (TryRead(GetSnapshotPath(number), mustBeWhole: true))
                return number;

        return 0;
    }

    IEnumerable<int> FindNumbers(string pattern) =>
        from file in Directory.EnumerateFiles(folder!, pattern)
        let number = int.TryParse(Path.GetFileNameWithoutExtension(file), out var found) ? found : 0
        where number > 0
        select number;

    /// <summary>Reads a file. With <paramref name="mustBeWhole"/> nothing of a damaged file counts.</summary>
    bool TryRead(string path, bool mustBeWhole)
    {
        if (!File.Exists(path))
            return false;

        var read = PrefRecord.ReadAll(SafeFile.ReadBytes(path), out var hasEnd, out var isDamaged);
        if (isDamaged)
            log.Warn($"{path} is damaged or cut off. What can't be read is left out.");

        if (mustBeWhole && (isDamaged || !hasEnd))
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
        using var all = new MemoryStream();
        foreach (var (key, value) in values)
            all.Write(PrefRecord.ToBytes(key, value));

        all.Write(PrefRecord.End);
        SafeFile.Write(GetSnapshotPath(next), all.GetBuffer().AsSpan(0, (int)all.Length));
        var previous = journal;
        journal = new(GetJournalPath(next), FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
        previous?.Dispose();
        generation = next;
        foreach (var number in FindNumbers("*.*").Where(number => number < next - 1).ToArray())
        {
            SafeFile.TryDelete(GetSnapshotPath(number));
            SafeFile.TryDelete(GetJournalPath(number));
        }
    }
}
