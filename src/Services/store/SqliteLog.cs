namespace Services;

/// SQLite writes changes into a log beside its file, and begins it anew only when nobody reads. Strangers who always read something would fill
/// the disk with it.
sealed class SqliteLog(string file)
{
    /// Bytes.
    const long Longest = 64 << 20;

    long shortenedAt = Longest;

    long Length => new FileInfo(file + "-wal") is { Exists: true } log ? log.Length : 0;

    /// Waits for those who read now, but no longer than the connection's timeout. After that it tries again when the log has grown as much again.
    public void Shorten(SqliteLine own)
    {
        if (Length < shortenedAt)
            return;
        own.Do("PRAGMA wal_checkpoint(TRUNCATE)");
        shortenedAt = Length + Longest;
    }
}
