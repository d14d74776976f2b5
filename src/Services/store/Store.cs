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

    public static Store Open(string connection) =>
        connection.Contains("Host=", StringComparison.OrdinalIgnoreCase) ? new PostgresStore(connection) : new SqliteStore(connection);

    /// So many read at once.
    public abstract int Readers { get; }

    /// All that the work reads is of one moment.
    public abstract Task<T> Read<T>(Func<Db, T> work);

    /// All of the work or nothing, on disk before this ends, as if nobody else changed anything meanwhile. The work may run
    /// more than once, so it changes nothing but the store.
    public abstract Task<T> Write<T>(Func<Db, T> work);

    public abstract void Dispose();
}
