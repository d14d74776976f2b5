using System.Diagnostics;

namespace Services;

/// The work that waits for the store, in a fair order: the address that has used the least of the store's time comes first. So nobody waits for a
/// stranger's whole queue, only for the work that runs. Behind one address, the login that has used the least comes first.
/// With 'rests', logins whose last change was expensive rest before their next one.
sealed class FairQueue(int mostOfOne, bool rests = false)
{
    /// Milliseconds by which the time of an address may differ from that of the address served last: beyond that, neither a debt nor an absence counts.
    /// It is short, as twenty strangers who begin together use twenty times this before an honest player comes first.
    const double MostApart = 25;

    /// Milliseconds that a new address counts as having used beyond the address served last: twenty new ones at once would otherwise overtake the rest.
    const double Newcomer = 5;

    /// Changes of resting logins that may wait for one address. A class of thirty never has as many; strangers would take all turns ('Realm.Turns')
    /// of the others behind their address, so further ones are refused.
    const int MostResting = 64;

    /// Logins of an address whose time is remembered.
    const int MostLogins = 1000;

    /// A change that keeps a processor busy for longer is expensive.
    static readonly TimeSpan expensive = TimeSpan.FromSeconds(0.03);

    static readonly TimeSpan betweenCleanings = TimeSpan.FromMinutes(1);

    sealed class Address(double used)
    {
        public readonly HashSet<string> Resting = [];   // logins whose last change was expensive
        public readonly Dictionary<string, double> UsedByLogin = [];   // like the next one, milliseconds of the store's time
        public double Used = used;
        public int Waiting, Running;
        public long RestsUntil;
    }

    readonly object gate = new();
    readonly List<(Job Job, Address Address)> waiting = [];
    readonly Dictionary<string, Address> addresses = [];
    double last;   // time used by the address served last
    long cleaned = Stopwatch.GetTimestamp();
    bool isClosed;

    public void Add(Job job)
    {
        List<Job> refused;
        lock (gate)
        {
            ObjectDisposedException.ThrowIf(isClosed, this);
            var address = Find(job.Sender);
            address.Waiting++;
            waiting.Add((job, address));
            refused = Refuse(address);
            Monitor.Pulse(gate);
        }
        refused.ForEach(ended => ended.End());
    }

    List<Job> Refuse(Address of)
    {
        if (of.Waiting <= MostResting)
            return [];
        var refused = waiting.Where(other => other.Address == of && of.Resting.Contains(other.Job.Sender.Login)).Skip(MostResting).ToList();
        foreach (var other in refused)
        {
            waiting.Remove(other);
            of.Waiting--;
            other.Job.Problem = Refusal.TooMuch();
        }
        return refused.ConvertAll(other => other.Job);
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

    /// Forgets addresses that have no work and needn't rest.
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

    /// Waits for the next work, and takes it. Null once the queue is closed and empty.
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

    /// Takes the next change that may join a batch, in which others wait for it: none of a login that rests. Null when there is none.
    public Job? TryTake()
    {
        lock (gate)
            return Next(out _, isTogether: true);
    }

    /// Takes the next work in the fair order. Null when none may run now; 'rest' is then how long all that waits still rests.
    Job? Next(out TimeSpan rest, bool isTogether = false)
    {
        rest = Timeout.InfiniteTimeSpan;
        var (now, next, least) = (Stopwatch.GetTimestamp(), -1, (Used: 0.0, OfLogin: 0.0));
        for (var i = 0; i < waiting.Count; i++)
        {
            var (job, address) = waiting[i];
            if (job.Sender.IsStranger && address.Running >= mostOfOne)
                continue;
            var order = (Used: Clock(address.Used), OfLogin: address.UsedByLogin.GetValueOrDefault(job.Sender.Login));
            if (address.Resting.Contains(job.Sender.Login) && (isTogether || address.RestsUntil > now && !isClosed))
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

    /// Counts the time of work that was taken, and tells its sender how it went.
    public void Finish(Job job)
    {
        List<Job> ended;
        lock (gate)
        {
            var address = Find(job.Sender);
            Count(address, job);
            ended = [job, .. Refuse(address)];
            if (isClosed)
                Monitor.PulseAll(gate);   // threads may wait until this address may run its next work
        }
        ended.ForEach(other => other.End());
    }

    void Count(Address address, Job job)
    {
        address.Running--;
        if (address.UsedByLogin.Count >= MostLogins)
            address.UsedByLogin.Clear();
        if (job.Sender.Login != "")   // everybody behind the address sends requests without a login
            address.UsedByLogin[job.Sender.Login] = address.UsedByLogin.GetValueOrDefault(job.Sender.Login) + job.Took.TotalMilliseconds;
        address.Used = Math.Min(Clock(address.Used) + job.Took.TotalMilliseconds, last + MostApart);
        address.Resting.Remove(job.Sender.Login);
        if (!rests || job.Worked < expensive)
            return;
        address.Resting.Add(job.Sender.Login);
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
