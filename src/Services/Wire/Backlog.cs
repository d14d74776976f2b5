using System.Runtime.InteropServices;

namespace Services;

/// <summary>
/// What waits for the players behind each address: idle connections, bodies that arrive slowly, replies that nobody reads. When one address has more
/// than <paramref name="max"/> of it, the oldest is cut off: others behind the address have newer connections and requests, which end soon.
/// </summary>
public sealed class Backlog(long max)
{
    readonly long most = max;
    readonly Lock gate = new();
    readonly Dictionary<string, Address> addresses = [];

    sealed class Address
    {
        public readonly LinkedList<Entry> Entries = [];
        public long Size;
    }

    /// <summary>One connection or request. It counts from <see cref="Add"/> until it is disposed of.</summary>
    public sealed class Entry(Backlog backlog, string sender, Action cutOff) : IDisposable
    {
        LinkedListNode<Entry>? place;
        long size;

        /// <summary>Counts it once more, as the newest.</summary>
        public void Renew()
        {
            Dispose();
            Add(1);
        }

        public void Add(long more)
        {
            lock (backlog.gate)
            {
                var address = CollectionsMarshal.GetValueRefOrAddDefault(backlog.addresses, sender, out _) ??= new();
                place ??= address.Entries.AddLast(this);
                size += more;
                address.Size += more;
                while (address.Size > backlog.most)
                {
                    var oldest = address.Entries.First!.Value;
                    oldest.Dispose();
                    oldest.CutOff();
                }
            }
        }

        void CutOff() => cutOff();

        public void Dispose()
        {
            lock (backlog.gate)
            {
                if (place == null)
                    return;

                var address = backlog.addresses[sender];
                address.Entries.Remove(place);
                address.Size -= size;
                place = null;
                size = 0;
                if (address.Entries.Count == 0)
                    backlog.addresses.Remove(sender);
            }
        }
    }
}
