namespace Services;

/// <summary>
/// Limits what strangers add to the disk. All players behind an address share its budget. Before that, each uses a small budget of their own: they can
/// log in, be paid and save, even if somebody behind their address has used up the shared one. New players have their own budgets of both kinds, so
/// that guests, who cost nothing, take nothing from players who were there before.
/// </summary>
sealed class DiskBudget(TimeProvider time)
{
    const double Megabyte = 1 << 20;

    readonly RateLimiter rateLimiter = new(time);

    /// <summary>Counts the bytes that a job has added; removed ones are negative and given back. Throws a Refusal when no budget has enough left.</summary>
    public void Take(Job job, long bytes)
    {
        if (!job.Sender.IsExternal || job.IsCounted || bytes == 0)
            return;

        var (player, isNew) = job.Sender.Player;
        var address = job.Sender.Address + (isNew ? " new" : "");
        bool TryTake(string budget, double megabytes, double perMinute) => rateLimiter.TryTake($"{address} {budget}", perMinute * Megabyte, bytes, megabytes * Megabyte);
        // The small budget of a player has 64 KB. Those behind an address have 24 MB together: more than 300 new guests can use at once.
        var fitsSmallBudget = bytes > 0 && TryTake("player " + player, megabytes: 1 / 16.0, perMinute: 1 / 64.0) && TryTake("players", megabytes: 24, perMinute: 8);
        if (!fitsSmallBudget && !TryTake("all", megabytes: 64, perMinute: 4))
            throw Refusal.Limit("Your address has stored too much. Wait a minute.");

        job.IsCounted = true;
    }
}
