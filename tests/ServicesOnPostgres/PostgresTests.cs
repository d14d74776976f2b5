namespace Services.Tests;

public sealed class PostgresTests
{
    /// <summary>The other tests of this project don't tell on which store they run. This one is reported as skipped where it's SQLite.</summary>
    [PostgresFact]
    public void The_store_is_PostgreSQL()
    {
        using var services = new LocalServices();
        services.UseDatabase(db => Assert.StartsWith("PostgreSQL", db.One<string>("SELECT version()")));
    }
}
