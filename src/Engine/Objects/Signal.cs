namespace Engine;

/// <summary>
/// An event that belongs to the game, not to an object. A raise reaches the handlers that were there when it began; a handler that was
/// added twice is called twice; an error ends the raise and reaches its caller.
/// </summary>
public abstract class SignalOf<TCall> where TCall : Delegate
{
    /// <summary>Hundreds of units hear the same signals, and come and go: an array of their own is cheaper than a combined delegate.</summary>
    sealed class Handlers
    {
        public TCall[] Calls = new TCall[4];
        public int Count;
        public int ActiveRaiseCount;
    }

    readonly PerGame<Handlers> handlers = new();

    public bool HasHandlers => handlers.Value.Count > 0;

    public void Add(TCall call)
    {
        var list = handlers.Value;
        if (list.Count == list.Calls.Length)
            Array.Resize(ref list.Calls, list.Count * 2);

        list.Calls[list.Count++] = call;
    }

    public void Remove(TCall call)
    {
        var list = handlers.Value;
        var index = list.Calls.AsSpan(0, list.Count).LastIndexOf(call);
        if (index < 0)
            return;

        if (list.ActiveRaiseCount > 0)   // a raise that is under way keeps the old handlers
            list.Calls = (TCall[])list.Calls.Clone();

        list.Count--;
        Array.Copy(list.Calls, index + 1, list.Calls, index, list.Count - index);
        list.Calls[list.Count] = null!;
    }

    /// <summary>Adds or removes the handler, for classes that switch many of them at once.</summary>
    public void AddOrRemove(TCall call, bool hears)
    {
        if (hears)
            Add(call);
        else
            Remove(call);
    }

    /// <summary>Makes this the only handler; none with null.</summary>
    public void ReplaceAll(TCall? call)
    {
        var list = handlers.Value;
        list.Calls = new TCall[4];
        list.Count = 0;
        if (call != null)
            Add(call);
    }

    /// <summary>The present handlers. Each call needs an EndRaise.</summary>
    protected ReadOnlySpan<TCall> BeginRaise()
    {
        var list = handlers.Value;
        list.ActiveRaiseCount++;
        return list.Calls.AsSpan(0, list.Count);
    }

    protected void EndRaise() => handlers.Value.ActiveRaiseCount--;
}

public sealed class Signal : SignalOf<Action>
{
    public void Raise()
    {
        try
        {
            foreach (var call in BeginRaise())
                call();
        }
        finally
        {
            EndRaise();
        }
    }
}

public sealed class Signal<T> : SignalOf<Action<T>>
{
    public void Raise(T value)
    {
        try
        {
            foreach (var call in BeginRaise())
                call(value);
        }
        finally
        {
            EndRaise();
        }
    }
}

public sealed class Signal<T1, T2> : SignalOf<Action<T1, T2>>
{
    public void Raise(T1 first, T2 second)
    {
        try
        {
            foreach (var call in BeginRaise())
                call(first, second);
        }
        finally
        {
            EndRaise();
        }
    }
}

public sealed class Signal<T1, T2, T3> : SignalOf<Action<T1, T2, T3>>
{
    public void Raise(T1 first, T2 second, T3 third)
    {
        try
        {
            foreach (var call in BeginRaise())
                call(first, second, third);
        }
        finally
        {
            EndRaise();
        }
    }
}

public sealed class Signal<T1, T2, T3, T4> : SignalOf<Action<T1, T2, T3, T4>>
{
    public void Raise(T1 first, T2 second, T3 third, T4 fourth)
    {
        try
        {
            foreach (var call in BeginRaise())
                call(first, second, third, fourth);
        }
        finally
        {
            EndRaise();
        }
    }
}
