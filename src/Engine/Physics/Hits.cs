namespace Engine;

/// <summary>
/// What a query found: nearest first, the older first at equal distance. Good for one foreach, which hands the memory
/// back at its end; further queries may run inside it.
/// </summary>
public readonly ref struct Hits
{
    readonly HitBuffer buffer;
    readonly int generation;

    internal Hits(HitBuffer buffer)
    {
        this.buffer = buffer;
        generation = buffer.Generation;
    }

    public int Count => Buffer.Count;
    public Hit this[int index] => Buffer.Items[index];

    public Enumerator GetEnumerator() => new(Buffer);

    HitBuffer Buffer => buffer.Generation == generation
        ? buffer
        : throw new InvalidOperationException("These hits have been walked through; ask again.");

    public ref struct Enumerator
    {
        readonly HitBuffer buffer;
        int index = -1;

        internal Enumerator(HitBuffer buffer) => this.buffer = buffer;

        public readonly Hit Current => buffer.Items[index];
        public bool MoveNext() => ++index < buffer.Count;
        public readonly void Dispose() => buffer.HandBack();
    }
}

sealed class HitBuffer(Stack<HitBuffer> free)
{
    public Hit[] Items = new Hit[32];
    public int Count;
    public int Generation;

    public void Add(in Hit hit)
    {
        if (Count == Items.Length)
            Array.Resize(ref Items, Count * 2);

        Items[Count++] = hit;
    }

    public Hits Sort()
    {
        Items.AsSpan(0, Count).Sort(static (a, b) => a.IsBefore(b) ? -1 : 1);
        return new(this);
    }

    /// <summary>Clears the hits, or they would keep a scene in memory that has gone.</summary>
    public void HandBack()
    {
        Array.Clear(Items, 0, Count);
        Generation++;
        free.Push(this);
    }
}
