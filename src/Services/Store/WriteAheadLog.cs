using Microsoft.Data.Sqlite;

namespace Services;

/// <summary>
/// Keeps SQLite's log short. SQLite writes changes into a log beside its file, and begins it anew only when nobody reads: strangers who always read
/// something would fill the disk with it.
/// </summary>
sealed class WriteAheadLog(string file)
{
    /// <summary>Bytes by which the log may grow before it is shortened.</summary>
    const long MaxGrowthBytes = 64 << 20;

    /// <summary>Bytes from which on the log is shortened.</summary>
    long maxLength = MaxGrowthBytes;

    long Length => new FileInfo(file + "-wal") is { Exists: true } log ? log.Length : 0;

    /// <summary>
    /// Empties a long log. Waits for running reads, but no longer than the connection's timeout; then the next try comes after <see cref="MaxGrowthBytes"/>
    /// more bytes.
    /// </summary>
    public void Shorten(LimitedSqliteConnection sqlite)
    {
        if (Length < maxLength)
            return;

        try
        {
            sqlite.Execute("PRAGMA wal_checkpoint(TRUNCATE)");
        }
        catch (SqliteException)
        {
            // the disk is full: changes fail, and reads go on
        }

        maxLength = Length + MaxGrowthBytes;
    }
}
