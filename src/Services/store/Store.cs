namespace Services;

/// All that must last. The same SQL serves a file of SQLite, and a PostgreSQL that several of these programs share.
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

    /// All that the work reads is of one moment.
    public abstract Task<T> Read<T>(Func<Db, T> work, Sender? sender = null);

    /// All of the work or nothing, on disk before this ends, as if nobody else changed anything meanwhile. The work may run
    /// more than once, so it changes nothing but the store. Throws a Refusal when it takes more than its sender may take from others.
    public abstract Task<T> Write<T>(Func<Db, T> work, Sender? sender = null);

    public abstract void Dispose();
}
