namespace Services;

/// What strangers may add to the disk. Logins cost nothing, so an address counts, whoever they say that they are. But first each login has
/// a little of its own: it is enough to log in, to be paid and to save, also behind the address of somebody who has filled all the rest.
sealed class DiskBudget(TimeProvider time)
{
    const int Megabyte = 1 << 20;

    readonly Lock gate = new();
    readonly Allowance ofLogin = new(time, Megabyte / 16, Megabyte / 64), ofLogins = new(time, 16 * Megabyte, 8 * Megabyte),
        ofAddress = new(time, 64 * Megabyte, 4 * Megabyte);

    /// Throws when it is too much. What was removed counts back.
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
                throw Refusal.Limit("Too often. Wait a minute.");
        job.IsCounted = true;
    }
}
