using System.Diagnostics;
using System.Text;

namespace Services;

/// <summary>
/// The time that a piece of work takes of the store. Others wait meanwhile, so a stranger's work is stopped after <paramref name="maxTime"/>. The services' own work
/// has no limit: it runs in small portions.
/// </summary>
public sealed class TimeBudget(Func<TimeSpan> readClock, TimeSpan? maxTime, bool countsBytes = false)
{
    /// <summary>Bytes of a row beside its texts.</summary>
    const int RowBytes = 200;

    readonly TimeSpan begun = readClock();
    readonly long startTimestamp = Stopwatch.GetTimestamp();
    bool isExceeded;

    public TimeSpan TimeUsed => readClock() - begun;

    /// <summary>Whether the work takes too much, or ever did. Reads the elapsed time first, which costs less: processor time is never longer.</summary>
    public bool IsExceeded()
    {
        if (!isExceeded)
            isExceeded = Stopwatch.GetElapsedTime(startTimestamp) > maxTime && TimeUsed > maxTime;

        return isExceeded;
    }

    /// <summary>Bytes of all rows that were added or rewritten. Counted for PostgreSQL only: SQLite tells how large its file is.</summary>
    public long WrittenBytes { get; private set; }

    /// <summary>Throws a Refusal when the work takes too much, and again whenever it goes on: work that catches the Refusal changes nothing more.</summary>
    public void Check()
    {
        if (IsExceeded())
            throw Refusal.TooMuch();
    }

    /// <summary>Begins a statement. Returns what is left for it, in seconds.</summary>
    public int? BeginStatement(string sql, object? values)
    {
        Check();
        if (countsBytes && (sql.StartsWith("INSERT") || sql.StartsWith("UPDATE")))
            WrittenBytes += RowBytes + CountTextBytes(sql, values);

        return maxTime == null ? null : 1 + (int)(maxTime - TimeUsed).Value.TotalSeconds;   // never 0, which would mean no limit
    }

    /// <summary>Bytes of the texts that the statement uses as parameters.</summary>
    static int CountTextBytes(string sql, object? values)
    {
        if (values == null)
            return 0;

        var parameters = values.GetType().GetProperties().Where(property => sql.Contains("@" + property.Name));
        return parameters.Sum(parameter => parameter.GetValue(values) is string text ? Encoding.UTF8.GetByteCount(text) : 0);
    }
}
