namespace Services;

/// <summary>All that must last. The same SQL serves a file of SQLite, and a PostgreSQL that several of these programs share.</summary>
public abstract class Store : IDisposable
{
    protected static string Schema
    {
        get
        {
            using var text = new StreamReader(typeof(Store).Assembly.GetManifestResourceStream("schema.sql")!);
            return text.ReadToEnd();
        }
    }

    public static Store Open(string connection, TimeProvider? time = null)
    {
        var disk = new DiskBudget(time ?? TimeProvider.System);
        return connection.Contains("Host=", StringComparison.OrdinalIgnoreCase) ? new PostgresStore(connection, disk) : new SqliteStore(connection, disk);
    }

    /// <summary>Runs work that changes nothing. All that it reads is of one moment. Work that hasn't begun when <paramref name="end"/> is cancelled never begins.</summary>
    public abstract Task<T> Read<T>(Func<Db, T> work, Sender? sender = null, CancellationToken end = default);

    /// <summary>
    /// Does all of the work or nothing, as if nobody else changed anything meanwhile, and ends once that is on disk. The work may run more than
    /// once, so it must change nothing but the store. Throws a Refusal when the work takes more than its sender may (<see cref="TimeBudget"/>, <see cref="DiskBudget"/>).
    /// Work that hasn't begun when <paramref name="end"/> is cancelled never begins.
    /// </summary>
    public abstract Task<T> Write<T>(Func<Db, T> work, Sender? sender = null, CancellationToken end = default);

    public abstract void Dispose();
}
