using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Services;

/// <summary>A connection to an SQLite file. It stops a stranger's work that takes more than <see cref="longest"/> of a processor (<see cref="Effort"/>).</summary>
sealed class SqliteLine : IDisposable
{
    const int BytesOfPage = 4096;

    /// <summary>Steps of SQLite after which it looks at the time.</summary>
    const int StepsAtOnce = 1000;

    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> known = [];   // SQLite parses each statement only once
    readonly TimeSpan longest;
    Effort? effort;   // of the work that runs

    public SqliteLine(string path, TimeSpan longest)
    {
        this.longest = longest;
        connection = new(path);
        connection.Open();
        raw.sqlite3_progress_handler(connection.Handle, StepsAtOnce, _ => effort?.IsTooMuch == true ? 1 : 0, null);
    }

    /// <summary>What the file holds, including all that this connection has changed so far.</summary>
    public long Bytes => ((long)Known("PRAGMA page_count").ExecuteScalar()! - (long)Known("PRAGMA freelist_count").ExecuteScalar()!) * BytesOfPage;

    public bool IsInTransaction => raw.sqlite3_get_autocommit(connection.Handle) == 0;

    SqliteCommand Known(string sql) => known.TryGetValue(sql, out var command) ? command : known[sql] = new(sql, connection);

    public void Do(string sql) => Known(sql).ExecuteNonQuery();

    /// <summary>Does a job. Throws a Refusal when its work was stopped. SQLite may have ended the transaction then.</summary>
    public void Do(Job job)
    {
        effort = new(() => ProcessorTime.OfThread, job.Sender.IsStranger ? longest : null);
        try
        {
            job.Do(connection, effort);
        }
        finally
        {
            effort = null;
        }
    }

    public void Dispose()
    {
        foreach (var command in known.Values)
            command.Dispose();

        connection.Dispose();
    }
}
