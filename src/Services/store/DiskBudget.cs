namespace Services;

/// Limits what strangers add to the disk. Logins cost nothing, so all logins of an address share its budget. Before that, each login uses a small
/// budget of its own: players can log in, be paid and save, even if somebody behind their address has used up the shared budget.
sealed class DiskBudget(TimeProvider time)
{
    const int Megabyte = 1 << 20;

    readonly Lock gate = new();

    /// Bytes: the small budget of each login, what all small budgets of an address may take together, and the budget that its logins share.
    readonly Allowance ofLogin = new(time, Megabyte / 16, Megabyte / 64), ofLogins = new(time, 16 * Megabyte, 8 * Megabyte),
        ofAddress = new(time, 64 * Megabyte, 4 * Megabyte);

    /// Counts the bytes that a job has added; removed ones are negative and given back. Throws a Refusal when no budget has enough left.
    public void Count(Job job, long bytes)
    {
        if (!job.Sender.IsStranger || job.IsCounted || bytes == 0)
            return;
        var (address, login) = (job.Sender.Address, $"{job.Sender}");
        lock (gate)
            if (bytes > 0 && Math.Min(ofLogin.Left(login), ofLogins.Left(address)) >= bytes)
            {
                ofLogin.Take(login, bytes);
                ofLogins.Take(address, bytes);
            }
            else if (ofAddress.Left(address) >= bytes)
                ofAddress.Take(address, bytes);
            else
                throw Refusal.Limit("Your address has stored too much. Wait a minute.");
        job.IsCounted = true;
    }
}
