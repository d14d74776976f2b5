using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Services;

/// A connection to an SQLite file. It stops a stranger's work that takes too much ('Effort').
sealed class SqliteLine : IDisposable
{
    const int BytesOfPage = 4096;

    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> known = [];   // SQLite parses each statement only once
    Effort? effort;   // of the work that runs

    public SqliteLine(string path)
    {
        connection = new(path);
        connection.Open();
        raw.sqlite3_progress_handler(connection.Handle, Effort.StepsAtOnce, _ => effort?.CountSteps() == false ? 1 : 0, null);
    }

    /// What the file holds, including all that this connection has changed so far.
    public long Bytes => ((long)Known("PRAGMA page_count").ExecuteScalar()! - (long)Known("PRAGMA freelist_count").ExecuteScalar()!) * BytesOfPage;

    public bool IsInTransaction => raw.sqlite3_get_autocommit(connection.Handle) == 0;

    SqliteCommand Known(string sql) => known.TryGetValue(sql, out var command) ? command : known[sql] = new(sql, connection);

    public void Do(string sql) => Known(sql).ExecuteNonQuery();

    /// Does a job. Throws a Refusal when its work was stopped, even if the work has caught that itself. SQLite may have ended the transaction then.
    public void Do(Job job)
    {
        var own = effort = new(job.Sender.IsStranger);
        try
        {
            job.Do(new(connection, own));
        }
        catch (Exception) when (own.IsTooMuch)
        {
            // refused below
        }
        finally
        {
            effort = null;
            job.WasMuch = own.IsMuch;
        }
        own.Check();
    }

    public void Dispose()
    {
        foreach (var command in known.Values)
            command.Dispose();
        connection.Dispose();
    }
}
