using System.Diagnostics;

namespace Services;

/// The work that waits for the store. The address that has used the least time comes first, so nobody waits for a stranger's queue, only for the
/// work that runs. Logins whose last change was much (Effort.IsMuch) share a clock of their own, so the others behind their address don't pay for
/// them, and rest together for twice as long as their work took.
sealed class FairQueue(int mostOfOne, bool isOfChanges = false)
{
    /// Milliseconds that an address may have used more or less than the one that came last: beyond that, neither a debt nor an absence counts.
    const double MostApart = 100;

    /// Milliseconds that a new address seems to have used more, so that twenty that come at once don't overtake all who are here.
    const double Newcomer = 20;

    /// So many pieces of work may wait for the greedy of an address.
    const int MostOfGreedy = 3;

    static readonly TimeSpan betweenCleanings = TimeSpan.FromMinutes(1);

    sealed class Address(double used)
    {
        public readonly HashSet<string> Greedy = [];   // logins whose last work was much
        public double Used = used, UsedByGreedy = used;   // milliseconds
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
        List<Job> refused = [];
        lock (gate)
        {
            ObjectDisposedException.ThrowIf(isClosed, this);
            var address = Find(job.Sender);
            address.Waiting++;
            waiting.Add((job, address));
            if (address.Greedy.Contains(job.Sender.Login))
                refused = Refuse(address);
            Monitor.Pulse(gate);
        }
        refused.ForEach(ended => ended.End());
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

    /// Takes work that others can wait for: none of a greedy login. Nothing when there is none.
    public Job? TryTake()
    {
        lock (gate)
            return Next(out _, isTogether: true);
    }

    Job? Next(out TimeSpan rest, bool isTogether = false)
    {
        rest = Timeout.InfiniteTimeSpan;
        var (now, next, least) = (Stopwatch.GetTimestamp(), -1, (Used: 0.0, IsGreedy: false));
        for (var i = 0; i < waiting.Count; i++)
        {
            var (job, address) = waiting[i];
            if (job.Sender.IsStranger && address.Running >= mostOfOne)
                continue;
            var isGreedy = address.Greedy.Contains(job.Sender.Login);
            var order = (Used: Clock(isGreedy ? Math.Max(address.UsedByGreedy, address.Used) : address.Used), IsGreedy: isGreedy);
            if (order.IsGreedy && (isTogether || address.RestsUntil > now && !isClosed))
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

    double Clock(double used) => Math.Max(used, last - MostApart);

    /// Ends work that was taken.
    public void Finish(Job job)
    {
        List<Job> refused = [];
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

    /// Refuses what the greedy want beside that: they would take all turns of the others behind their address.
    List<Job> Refuse(Address of)
    {
        var refused = waiting.Where(other => other.Address == of && of.Greedy.Contains(other.Job.Sender.Login)).Skip(MostOfGreedy).ToList();
        foreach (var (job, address) in refused)
        {
            waiting.Remove((job, address));
            address.Waiting--;
            job.Problem = Refusal.TooMuch();
        }
        return refused.ConvertAll(other => other.Job);
    }

    void Count(Address address, Job job)
    {
        address.Running--;
        ref var used = ref address.Greedy.Contains(job.Sender.Login) ? ref address.UsedByGreedy : ref address.Used;
        used = Math.Min(Clock(used) + job.Took.TotalMilliseconds, last + MostApart);
        if (!job.WasMuch || !isOfChanges)
        {
            address.Greedy.Remove(job.Sender.Login);
            return;
        }
        address.Greedy.Add(job.Sender.Login);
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
