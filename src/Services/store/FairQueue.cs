using System.Diagnostics;

namespace Services;

/// The work that waits for the store, in a fair order: the address that has used the least of the store's time comes first. So nobody waits for a
/// stranger's whole queue, only for the work that runs. Behind one address, the login that has used the least comes first.
/// A login is greedy while its last change was expensive ('Effort.IsMuch'). After such a change all greedy logins of its address rest for twice as
/// long as the change took. Their time is counted apart, so the others behind the address don't pay for it.
sealed class FairQueue(int mostOfOne, bool isOfChanges = false)
{
    /// Milliseconds by which the time of an address may differ from that of the address served last: beyond that, neither a debt nor an absence counts.
    /// It is short, as twenty strangers who begin together use twenty times this before an honest player comes first.
    const double MostApart = 25;

    /// Milliseconds that a new address counts as having used beyond the address served last: twenty new ones at once would otherwise overtake the rest.
    const double Newcomer = 5;

    /// Changes that may wait for all greedy logins of an address together. Further ones are refused.
    const int MostOfGreedy = 3;

    /// Logins of an address whose time is remembered.
    const int MostLogins = 1000;

    static readonly TimeSpan betweenCleanings = TimeSpan.FromMinutes(1);

    sealed class Address(double used)
    {
        public readonly HashSet<string> Greedy = [];   // logins whose last change was expensive
        public readonly Dictionary<string, double> UsedByLogin = [];   // like the next two, milliseconds of the store's time
        public double Used = used, UsedByGreedy = used;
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

    /// Takes the next change that may join a batch, in which others wait for it: none of a greedy login. Null when there is none.
    public Job? TryTake()
    {
        lock (gate)
            return Next(out _, isTogether: true);
    }

    /// Takes the next work in the fair order. Null when none may run now; 'rest' is then how long greedy logins still rest.
    Job? Next(out TimeSpan rest, bool isTogether = false)
    {
        rest = Timeout.InfiniteTimeSpan;
        var (now, next, least) = (Stopwatch.GetTimestamp(), -1, (Used: 0.0, IsGreedy: false, OfLogin: 0.0));
        for (var i = 0; i < waiting.Count; i++)
        {
            var (job, address) = waiting[i];
            if (job.Sender.IsStranger && address.Running >= mostOfOne)
                continue;
            var isGreedy = address.Greedy.Contains(job.Sender.Login);
            var order = (Used: Clock(isGreedy ? Math.Max(address.UsedByGreedy, address.Used) : address.Used), IsGreedy: isGreedy,
                OfLogin: address.UsedByLogin.GetValueOrDefault(job.Sender.Login));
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

    /// Counts the time of work that was taken, and tells its sender how it went.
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
                Monitor.PulseAll(gate);   // threads may wait until this address may run its next work
        }
        refused.Add(job);
        refused.ForEach(ended => ended.End());
    }

    /// Refuses changes of greedy logins beyond 'MostOfGreedy': while they wait, they take turns ('Realm.Turns') from the others behind their address.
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
        if (address.UsedByLogin.Count >= MostLogins)
            address.UsedByLogin.Clear();
        if (job.Sender.Login != "")   // everybody behind the address sends requests without a login
            address.UsedByLogin[job.Sender.Login] = address.UsedByLogin.GetValueOrDefault(job.Sender.Login) + job.Took.TotalMilliseconds;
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
