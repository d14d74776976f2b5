using System.Data.Common;
using Dapper;

namespace Services;

/// <summary>What one piece of work reads and changes, in one transaction.</summary>
public sealed class Db(DbConnection connection, TimeBudget timeBudget, DbTransaction? transaction = null)
{
    /// <summary>The first row. Null, or zero, when no row fits.</summary>
    public T? One<T>(string sql, object? values = null) => connection.QueryFirstOrDefault<T>(sql, values, transaction, commandTimeout: timeBudget.BeginStatement(sql, values));

    public List<T> All<T>(string sql, object? values = null) =>
        connection.Query<T>(sql, values, transaction, buffered: true, commandTimeout: timeBudget.BeginStatement(sql, values)).AsList();

    /// <summary>Reads row by row, for callers that keep few of the rows. No other statement can run before the last row is read.</summary>
    public IEnumerable<T> Each<T>(string sql, object? values = null)
    {
        foreach (var row in connection.Query<T>(sql, values, transaction, buffered: false, commandTimeout: timeBudget.BeginStatement(sql, values)))
        {
            timeBudget.Check();
            yield return row;
        }
    }

    /// <summary>Adds many rows of texts and whole numbers at once. Existing rows stay as they are, unless <paramref name="conflict"/> says otherwise.</summary>
    public void InsertMany(string into, IEnumerable<object[]> rows, string conflict = "ON CONFLICT DO NOTHING")
    {
        static string Literal(object value) => value is string text ? $"'{text.Replace("'", "''")}'" : $"{value}";
        foreach (var part in rows.Chunk(500))
        {
            var tuples = part.Select(row => $"({string.Join(',', row.Select(Literal))})");
            connection.Execute($"INSERT INTO {into} VALUES {string.Join(',', tuples)} {conflict}", null, transaction);
        }
    }

    /// <summary>Deletes rows whose time has passed, as <see cref="DeleteBatch"/> does.</summary>
    public bool Expire(string table, string key, string time, long before) => DeleteBatch(table, key, $"{time} < @before", new { before });

    /// <summary>Deletes rows that meet the condition, by their key: 500 at once, since others wait meanwhile. Returns whether there may be more.</summary>
    public bool DeleteBatch(string table, string key, string condition, object values)
    {
        const int AtOnce = 500;
        return Execute($"DELETE FROM {table} WHERE ({key}) IN (SELECT {key} FROM {table} WHERE {condition} LIMIT {AtOnce})", values) == AtOnce;
    }

    /// <summary>Runs a statement, and returns how many rows it changed.</summary>
    public int Execute(string sql, object? values = null) => connection.Execute(sql, values, transaction, commandTimeout: timeBudget.BeginStatement(sql, values));
}
