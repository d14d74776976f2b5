using System.Runtime.InteropServices;

namespace Services;

/// Bodies that arrive slowly and replies that nobody reads stay in memory. When those of one address become too much, its largest request is
/// cut off: others behind the address have smaller ones and go on.
public sealed class RequestMemory
{
    /// Bytes of one address, as they travel. A hundred saves of 300 KB at once take two thirds of it.
    const int Most = 48 << 20;

    readonly Lock gate = new();
    readonly Dictionary<string, HashSet<Share>> addresses = [];

    /// Counts what a request holds, until the share is disposed of.
    public Share Begin(HttpContext http)
    {
        var address = Limits.Address(http);
        lock (gate)
        {
            var shares = CollectionsMarshal.GetValueRefOrAddDefault(addresses, address, out _) ??= [];
            var share = new Share(this, address, http);
            shares.Add(share);
            return share;
        }
    }

    /// What one request holds.
    public sealed class Share(RequestMemory all, string address, HttpContext http) : IDisposable
    {
        readonly HttpContext http = http;
        int size;

        public void Add(int bytes)
        {
            lock (all.gate)
            {
                size += bytes;
                var shares = all.addresses[address];
                if (bytes > 0 && shares.Sum(share => (long)share.size) > Most && shares.MaxBy(share => share.size) is { } largest)
                {
                    largest.http.Abort();
                    largest.size = 0;
                }
            }
        }

        public void Dispose()
        {
            lock (all.gate)
                if (all.addresses[address].Remove(this) && all.addresses[address].Count == 0)
                    all.addresses.Remove(address);
        }
    }
}
