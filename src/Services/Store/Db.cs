using System.Data.Common;
using Dapper;

namespace Services;

/// <summary>
/// What one piece of work reads and changes, in one transaction. SQL texts stay in memory until the program ends, so there must be few different ones: what a
/// player sends, times and numbers belong into parameters.
/// </summary>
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

    /// <summary>Adds many rows at once. Existing rows stay as they are, unless <paramref name="conflict"/> says otherwise.</summary>
    public void InsertMany(string into, IEnumerable<object[]> rows, string conflict = "ON CONFLICT DO NOTHING")
    {
        const int AtOnce = 32;
        foreach (var part in rows.Chunk(AtOnce))
        {
            var rest = part.AsSpan();
            while (!rest.IsEmpty)
            {
                var count = 1 << BitOperations.Log2((uint)rest.Length);   // 1, 2, 4, 8, 16 or 32: each other number would be one more text to remember
                Insert(into, rest[..count], conflict);
                rest = rest[count..];
            }
        }
    }

    void Insert(string into, ReadOnlySpan<object[]> rows, string conflict)
    {
        using var command = connection.CreateCommand();
        var tuples = new List<string>();
        foreach (var row in rows)
            tuples.Add($"({string.Join(',', row.Select(value => AddParameter(command, value)))})");

        command.Transaction = transaction;
        command.CommandText = $"INSERT INTO {into} VALUES {string.Join(',', tuples)} {conflict}";
        command.ExecuteNonQuery();
    }

    /// <summary>Returns the parameter's name, as it stands in SQL.</summary>
    static string AddParameter(DbCommand command, object value)
    {
        var parameter = command.CreateParameter();
        parameter.ParameterName = $"@value{command.Parameters.Count}";
        parameter.Value = value;
        command.Parameters.Add(parameter);
        return parameter.ParameterName;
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
