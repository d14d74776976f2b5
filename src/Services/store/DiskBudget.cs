namespace Services;

/// Limits what strangers add to the disk. All players behind an address share its budget. Before that, each uses a small budget of their own: they can
/// log in, be paid and save, even if somebody behind their address has used up the shared one. New players have their own budgets of both kinds, so
/// that guests, who cost nothing, take nothing from players who were there before.
sealed class DiskBudget(TimeProvider time)
{
    const int Megabyte = 1 << 20;

    /// Bytes: the small budget of each player, what all small budgets of an address may take together (more than 300 new guests can at once), and the
    /// budget that its players share.
    readonly Allowance ofPlayer = new(time, Megabyte / 16, Megabyte / 64), ofPlayers = new(time, 24 * Megabyte, 8 * Megabyte),
        ofAddress = new(time, 64 * Megabyte, 4 * Megabyte);

    /// Counts the bytes that a job has added; removed ones are negative and given back. Throws a Refusal when no budget has enough left.
    public void Count(Job job, long bytes)
    {
        if (!job.Sender.IsStranger || job.IsCounted || bytes == 0)
            return;
        var (id, isNew) = job.Sender.Player;
        var (address, player) = (job.Sender.Address + (isNew ? " new" : ""), $"{job.Sender.Address} {id}");
        if (bytes > 0 && Math.Min(ofPlayer.Left(player), ofPlayers.Left(address)) >= bytes)
        {
            ofPlayer.Take(player, bytes);
            ofPlayers.Take(address, bytes);
        }
        else if (ofAddress.Left(address) >= bytes)
            ofAddress.Take(address, bytes);
        else
            throw Refusal.Limit("Your address has stored too much. Wait a minute.");
        job.IsCounted = true;
    }
}
