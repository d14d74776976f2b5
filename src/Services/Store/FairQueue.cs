using System.Runtime.InteropServices;

namespace Services;

/// <summary>
/// The work that waits for the store. Each address gets the same share of the store's time, so nobody waits for a stranger's whole queue, only for the
/// work that runs. Behind one address, the login that has used the least comes first; each millisecond more costs a login up to a second of waiting.
/// Kinds of requests whose last one was expensive count as if they came from another address, so that the others behind the same one don't pay for them.
/// With <paramref name="delaysExpensiveRequests"/>, they also join no batch, and rest for twice the time that the last one took.
/// </summary>
sealed class FairQueue(int maxPerAddress, bool delaysExpensiveRequests = false)
{
    /// <summary>Addresses, logins and kinds of requests that are remembered together. Beyond that, all begin anew.</summary>
    const int MaxEntries = 200_000;

    /// <summary>Logins of an address that are remembered, since anybody can make some up. Beyond that, all of them begin anew.</summary>
    const int MaxLogins = 1000;

    /// <summary>Milliseconds until work that may not run yet is looked at again.</summary>
    const int RetryInterval = 10;

    /// <summary>Milliseconds of a processor from which work is expensive.</summary>
    const double MinExpensiveMs = 30;

    /// <summary>Milliseconds that an address has used, or that the last request of a kind took if it was expensive.</summary>
    public sealed class UsedTime
    {
        public double TakenMs;
    }

    /// <summary>What a login has used lately. Games keep their login for years, and must not wait for everybody who logs in anew.</summary>
    public sealed class Login
    {
        /// <summary>Seconds until a used millisecond is forgotten. Players who just play use less.</summary>
        const double MemoryPerMs = 5;

        double forgottenAt;

        /// <summary>Milliseconds.</summary>
        public double Used => Math.Max(0, forgottenAt - NowSeconds) / MemoryPerMs;

        public void Use(double milliseconds) => forgottenAt = Math.Max(forgottenAt, NowSeconds) + milliseconds * MemoryPerMs;
    }

    public sealed class Address
    {
        public readonly Dictionary<string, Login> Logins = [];
        public readonly Dictionary<string, UsedTime> Kinds = [];
        public readonly UsedTime Expensive = new();
        public readonly UsedTime Usual = new();
        public double RestsUntil;   // milliseconds, by 'Environment.TickCount64'
        public int Running;
    }

    /// <summary>Whose time a job takes.</summary>
    public sealed record SenderUsage(Address Address, Login Login, UsedTime Kind)
    {
        public readonly double QueuedAt = NowSeconds;

        public UsedTime AddressTime => Kind.TakenMs > 0 ? Address.Expensive : Address.Usual;
    }

    /// <summary>The time by <see cref="Environment.TickCount64"/>.</summary>
    static double NowSeconds => Environment.TickCount64 / 1000.0;

    readonly object gate = new();
    readonly List<Job> waiting = [];
    readonly Dictionary<string, Address> addresses = [];
    int entryCount;

    /// <summary>
    /// Milliseconds that the address that was served last had used by then. Addresses with less count as if they had used as much: nobody saves up time by
    /// pausing.
    /// </summary>
    double lastUsed;

    bool isClosed;

    public void Add(Job job)
    {
        lock (gate)
        {
            ObjectDisposedException.ThrowIf(isClosed, this);
            if (entryCount >= MaxEntries)
            {
                addresses.Clear();
                entryCount = 0;
            }

            var address = GetOrAdd(addresses, job.Sender.Address);
            if (address.Logins.Count >= MaxLogins)
            {
                entryCount -= address.Logins.Count;
                address.Logins.Clear();
            }

            job.SenderUsage = new(address, GetOrAdd(address.Logins, job.Sender.Login), GetOrAdd(address.Kinds, job.Sender.Kind));
            waiting.Add(job);
            Monitor.Pulse(gate);
        }
    }

    /// <summary>Takes work out of the queue, and with it the memory that it keeps. Does nothing once the work has begun.</summary>
    public void Cancel(Job job)
    {
        lock (gate)
            if (waiting.Remove(job))
                job.Cancel();
    }

    T GetOrAdd<T>(Dictionary<string, T> all, string name) where T : new()
    {
        ref var entry = ref CollectionsMarshal.GetValueRefOrAddDefault(all, name, out var isKnown);
        if (!isKnown)
            entryCount++;

        return entry ??= new();
    }

    /// <summary>Waits for the next work, and takes it. Null once the queue is closed and empty.</summary>
    public Job? Take()
    {
        lock (gate)
            while (true)
            {
                if (TakeNext(isForBatch: false) is { } job)
                    return job;

                if (isClosed && waiting.Count == 0)
                    return null;

                Monitor.Wait(gate, waiting.Count == 0 ? Timeout.Infinite : RetryInterval);
            }
    }

    /// <summary>Takes the next change that may join a batch, in which others wait for it. Null when there is none.</summary>
    public Job? TryTake()
    {
        lock (gate)
            return TakeNext(isForBatch: true);
    }

    Job? TakeNext(bool isForBatch)
    {
        Job? next = null;
        var least = (Used: double.MaxValue, 0.0);
        foreach (var job in waiting)
        {
            if (!MayRun(job, isForBatch))
                continue;

            // By the address, then by the login: each millisecond that it has used puts the job back by a second.
            var order = (Math.Max(job.SenderUsage.AddressTime.TakenMs, lastUsed), job.SenderUsage.Login.Used + job.SenderUsage.QueuedAt);
            if (order.CompareTo(least) < 0)
            {
                next = job;
                least = order;
            }
        }

        if (next == null)
            return null;

        waiting.Remove(next);
        next.SenderUsage.Address.Running++;
        next.SenderUsage.AddressTime.TakenMs = least.Used;
        lastUsed = least.Used;
        return next;
    }

    bool MayRun(Job job, bool isForBatch)
    {
        var (address, _, kind) = job.SenderUsage;
        if (job.Sender.IsExternal && address.Running >= maxPerAddress)
            return false;

        var isExpensive = kind.TakenMs > 0;
        if (!delaysExpensiveRequests || !isExpensive)
            return true;

        return !isForBatch && (isClosed || address.RestsUntil <= Environment.TickCount64);
    }

    /// <summary>Adds the time that this work has taken to what its sender has used.</summary>
    public void AddUsedTime(Job job)
    {
        lock (gate)
        {
            var (address, login, kind) = job.SenderUsage;
            var took = job.TimeUsed.TotalMilliseconds;
            address.Running--;
            job.SenderUsage.AddressTime.TakenMs += took;
            if (job.Sender.Login != "")   // everybody behind the address sends requests without a login
                login.Use(took);

            kind.TakenMs = took > MinExpensiveMs ? took : 0;
            if (kind.TakenMs > 0)
                address.RestsUntil = Environment.TickCount64 + 2 * took;
        }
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
