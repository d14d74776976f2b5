using System.Text;

namespace Services;

/// Counts what one piece of work takes of the store: statements, and steps of SQLite. Others wait meanwhile, so a stranger's work is stopped when
/// it takes too much. Time isn't counted: a busy machine would refuse honest players.
public sealed class Effort(bool isBounded, bool countsBytes = false)
{
    /// Steps after which SQLite calls 'CountSteps' again.
    public const int StepsAtOnce = 1000;

    /// Work that takes more is stopped. The most expensive change of an honest player takes 16,000 steps, a place among 100,000 players 400,000.
    const int MostStatements = 2500, MostSteps = 5_000_000;

    /// Bytes of a row beside its texts.
    const int Row = 200;

    int statements;
    long steps;

    /// Bytes of all rows that were added or rewritten. Counted for PostgreSQL only: SQLite tells how large its file is.
    public long Written { get; private set; }

    /// Whether the work is expensive: no honest player asks for as much many times at once.
    public bool IsMuch => isBounded && (statements > MostStatements / 5 || steps > MostSteps / 25);

    public bool IsTooMuch => isBounded && (statements > MostStatements || steps > MostSteps);

    /// Throws a Refusal when the work takes too much, and again for each further statement: work that catches the Refusal changes nothing more.
    public void CountStatement(string sql, object? values)
    {
        statements++;
        Check();
        if (countsBytes && (sql.StartsWith("INSERT") || sql.StartsWith("UPDATE")))
            Written += Row + (values?.GetType().GetProperties().Where(value => sql.Contains("@" + value.Name))
                .Sum(value => value.GetValue(values) is string text ? Encoding.UTF8.GetByteCount(text) : 0) ?? 0);
    }

    /// Counts 'StepsAtOnce' steps. False when SQLite must stop the work.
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
