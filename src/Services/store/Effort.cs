using System.Text;

namespace Services;

/// What one piece of work takes of the store. Others wait meanwhile, so a stranger's work is stopped when it takes too much. Steps are counted,
/// and no time: a busy machine refuses nobody.
public sealed class Effort(bool isBounded, bool countsBytes = false)
{
    /// SQLite counts so many of its steps at once.
    public const int StepsAtOnce = 1000;

    /// The most expensive change of an honest player takes 16,000 steps, a place among 100,000 players 400,000.
    const int MostStatements = 2500, MostSteps = 5_000_000;

    /// Bytes of a row beside its texts.
    const int Row = 200;

    int statements;
    long steps;

    /// Bytes of all rows that were added or rewritten, where they are counted.
    public long Written { get; private set; }

    /// No honest player changes as much many times at once.
    public bool IsMuch => isBounded && (statements > MostStatements / 5 || steps > MostSteps / 25);

    public bool IsTooMuch => isBounded && (statements > MostStatements || steps > MostSteps);

    /// Throws when it is too much, and does so for each further statement: work that goes on all the same changes nothing more.
    public void CountStatement(string sql, object? values)
    {
        statements++;
        Check();
        if (countsBytes && (sql.StartsWith("INSERT") || sql.StartsWith("UPDATE")))
            Written += Row + (values?.GetType().GetProperties().Where(value => sql.Contains("@" + value.Name))
                .Sum(value => value.GetValue(values) is string text ? Encoding.UTF8.GetByteCount(text) : 0) ?? 0);
    }

    /// Whether SQLite may go on.
    public bool CountSteps()
    {
        steps += StepsAtOnce;
        return !IsTooMuch;
    }

    public void Check()
    {
        if (IsTooMuch)
            throw Refusal.TooMuch();
    }
}
