/*
 * Skips a test where no server is installed; a null Skip runs it.
 */
namespace Kestrova.Tests;

sealed class PostgresFactAttribute : FactAttribute
{
    public PostgresFactAttribute() => Skip = Postgres.IsInstalled ? null : "PostgreSQL isn't installed: all tests of this project run on SQLite";
}
