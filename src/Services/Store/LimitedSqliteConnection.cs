using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Services;

/// <summary>A connection to an SQLite file. It stops a stranger's work that takes more than <see cref="maxTime"/> of a processor (<see cref="TimeBudget"/>).</summary>
sealed class LimitedSqliteConnection : IDisposable
{
    const int PageSize = 4096;

    /// <summary>Steps of SQLite after which it looks at the time.</summary>
    const int StepsPerCheck = 1000;

    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> commands = [];   // SQLite parses each statement only once
    readonly TimeSpan maxTime;
    TimeBudget? timeBudget;   // of the work that runs

    public LimitedSqliteConnection(string path, TimeSpan maxTime)
    {
        this.maxTime = maxTime;
        connection = new(path);
        connection.Open();
        raw.sqlite3_progress_handler(connection.Handle, StepsPerCheck, _ => timeBudget?.IsExceeded() == true ? 1 : 0, null);
    }

    /// <summary>What the file holds, including all that this connection has changed so far.</summary>
    public long UsedFileBytes => ((long)GetCommand("PRAGMA page_count").ExecuteScalar()! - (long)GetCommand("PRAGMA freelist_count").ExecuteScalar()!) * PageSize;

    public bool IsInTransaction => raw.sqlite3_get_autocommit(connection.Handle) == 0;

    SqliteCommand GetCommand(string sql)
    {
        if (commands.TryGetValue(sql, out var knownCommand))
            return knownCommand;

        var command = new SqliteCommand(sql, connection);
        commands[sql] = command;
        return command;
    }

    public void Execute(string sql) => GetCommand(sql).ExecuteNonQuery();

    /// <summary>Does a job. Throws a Refusal when its work was stopped. SQLite may have ended the transaction then.</summary>
    public void Run(Job job)
    {
        timeBudget = new(() => ProcessorTime.ThreadTime, job.Sender.IsExternal ? maxTime : null);
        try
        {
            job.Do(connection, timeBudget);
        }
        finally
        {
            timeBudget = null;
        }
    }

    public void Dispose()
    {
        foreach (var command in commands.Values)
            command.Dispose();

        connection.Dispose();
    }
}
