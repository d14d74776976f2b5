using System.Diagnostics;

namespace Services;

/// The work that waits for the store. The address that has used the least time comes first, so nobody waits for a stranger's queue, only for the
/// work that runs. After work of more than so many milliseconds an address rests for twice as long. Only logins whose last work was as
/// expensive do: others behind the same address go on.
sealed class FairQueue(int mostOfOne, double expensive)
{
    /// Milliseconds by which an address may be ahead of the one that came last, or behind it: an old debt, or a long absence, soon counts no more.
    const double MostApart = 100;

    /// Milliseconds by which a new address is ahead, so that twenty that come at once don't overtake all who are here.
    const double Newcomer = 20;

    /// Of the logins of an address that ask for much, so many changes may wait.
    const int MostOfMuch = 3;

    static readonly TimeSpan betweenCleanings = TimeSpan.FromMinutes(1);

    sealed class Address(double used)
    {
        public readonly Dictionary<string, bool> Expensive = [];   // logins whose last work was, and whether it was much
        public double Used = used;   // milliseconds
        public int Waiting, Running;
        public long RestsUntil;
    }

    readonly object gate = new();
    readonly List<(Job Job, Address Address)> waiting = [];
    readonly Dictionary<string, Address> addresses = [];
    double last;   // time used by the address that came last
    long cleaned = Stopwatch.GetTimestamp();
    bool isClosed;

    public void Add(Job job)
    {
        lock (gate)
        {
            ObjectDisposedException.ThrowIf(isClosed, this);
            var address = Find(job.Sender);
            address.Waiting++;
            waiting.Add((job, address));
            Monitor.Pulse(gate);
        }
    }

    Address Find(Sender sender)
    {
        if (!addresses.TryGetValue(sender.Address, out var address))
        {
            Clean();
            addresses[sender.Address] = address = new(last + Newcomer);
        }
        return address;
    }

    /// Forgets the addresses of those who have gone.
    void Clean()
    {
        var now = Stopwatch.GetTimestamp();
        if (Stopwatch.GetElapsedTime(cleaned, now) < betweenCleanings)
            return;
        cleaned = now;
        foreach (var (name, address) in addresses)
            if (address.Waiting + address.Running == 0 && address.RestsUntil < now)
                addresses.Remove(name);
    }

    /// Waits for work, and takes it. Nothing once the queue is closed and empty.
    public Job? Take()
    {
        lock (gate)
            while (true)
            {
                if (Next(out var rest) is { } job)
                    return job;
                if (isClosed && waiting.Count == 0)
                    return null;
                Monitor.Wait(gate, rest);
            }
    }

    /// Takes work that others can wait for, as its sender's last was cheap. Nothing when there is none.
    public Job? TryTake()
    {
        lock (gate)
            return Next(out _, isCheap: true);
    }

    Job? Next(out TimeSpan rest, bool isCheap = false)
    {
        rest = Timeout.InfiniteTimeSpan;
        var (now, next, least) = (Stopwatch.GetTimestamp(), -1, (Used: 0.0, IsExpensive: false));
        for (var i = 0; i < waiting.Count; i++)
        {
            var (job, address) = waiting[i];
            if (job.Sender.IsStranger && address.Running >= mostOfOne)
                continue;
            var order = (Used: Clock(address), IsExpensive: address.Expensive.ContainsKey(job.Sender.Login));
            if (order.IsExpensive && (isCheap || address.RestsUntil > now && !isClosed))
            {
                var left = Stopwatch.GetElapsedTime(now, address.RestsUntil) + TimeSpan.FromMilliseconds(1);
                rest = rest < TimeSpan.Zero || left < rest ? left : rest;
            }
            else if (next < 0 || order.CompareTo(least) < 0)
                (next, least) = (i, order);
        }
        if (next < 0)
            return null;
        var taken = waiting[next];
        waiting.RemoveAt(next);
        taken.Address.Waiting--;
        taken.Address.Running++;
        last = Math.Max(last, least.Used);
        return taken.Job;
    }

    double Clock(Address address) => Math.Max(address.Used, last - MostApart);

    /// Ends work that was taken.
    public void Finish(Job job)
    {
        var refused = new List<Job>();
        lock (gate)
        {
            var address = Find(job.Sender);
            Count(address, job);
            if (job.WasMuch)
                refused = Refuse(address);
            if (isClosed)
                Monitor.PulseAll(gate);   // nobody else would wake those who waited for this
        }
        refused.Add(job);
        refused.ForEach(ended => ended.End());
    }

    /// Refuses what logins that ask for much want beside that: they would take all turns of the others behind their address.
    List<Job> Refuse(Address of)
    {
        var refused = waiting.Where(other => other.Address == of && of.Expensive.GetValueOrDefault(other.Job.Sender.Login)).Skip(MostOfMuch).ToList();
        foreach (var (job, address) in refused)
        {
            waiting.Remove((job, address));
            address.Waiting--;
            job.Problem = Refusal.Limit("This is too much at once.");
        }
        return refused.ConvertAll(other => other.Job);
    }

    void Count(Address address, Job job)
    {
        address.Running--;
        address.Used = Math.Min(Clock(address) + job.Took.TotalMilliseconds, last + MostApart);
        address.Expensive.Remove(job.Sender.Login);
        if (!job.Sender.IsStranger || !job.WasMuch && job.Took.TotalMilliseconds <= expensive)
            return;
        address.Expensive[job.Sender.Login] = job.WasMuch;
        address.RestsUntil = Stopwatch.GetTimestamp() + (long)(2 * job.Took.TotalSeconds * Stopwatch.Frequency);
    }

    public void Close()
    {
        lock (gate)
        {
            isClosed = true;
            Monitor.PulseAll(gate);
        }
    }
}
