namespace Services;

/// <summary>
/// Counts what waits in one player's queue. The entry counts only what exceeds <see cref="UncountedBytes"/>: the oldest entries are cut off first, and a
/// player who reads slowly, but reads, mustn't be among them.
/// </summary>
public sealed class QueueMemory(AddressQuota.Entry entry)
{
    const int UncountedBytes = 8 << 10;

    /// <summary>Bytes that a message takes beside its text.</summary>
    const int MessageOverheadBytes = 50;

    readonly Lock gate = new();
    long total;

    /// <summary>The bytes of all messages.</summary>
    public long Total => Interlocked.Read(ref total);

    /// <summary>Counts a message before it enters the queue: afterwards, it may have been sent already. Returns <see cref="Total"/>.</summary>
    public long Add(byte[] message) => Change(message.Length + MessageOverheadBytes);

    /// <summary>Forgets a message that has left the queue.</summary>
    public void Remove(byte[] message) => Change(-message.Length - MessageOverheadBytes);

    long Change(int change)
    {
        lock (gate)
        {
            var countedBefore = Math.Max(0, total - UncountedBytes);
            total += change;
            var more = Math.Max(0, total - UncountedBytes) - countedBefore;
            if (more > 0)
                entry.Add(more);
            else if (more < 0)
                entry.Remove(-more);

            return total;
        }
    }
}
