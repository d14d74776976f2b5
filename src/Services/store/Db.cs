using System.Data.Common;
using Dapper;

namespace Services;

/// What one piece of work reads and changes, in one transaction.
public sealed class Db(DbConnection connection, DbTransaction? transaction = null)
{
    /// Nothing, or zero, when no row fits.
    public T? One<T>(string sql, object? values = null) => connection.QueryFirstOrDefault<T>(sql, values, transaction);

    public List<T> All<T>(string sql, object? values = null) => connection.Query<T>(sql, values, transaction).AsList();

    /// How many rows were changed.
    public int Do(string sql, object? values = null) => connection.Execute(sql, values, transaction);
}
