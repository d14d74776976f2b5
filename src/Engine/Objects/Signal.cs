namespace Engine;

/// An event that belongs to the game, not to an object. A raise reaches the handlers that were there when it began;
/// one that was added twice is called twice; an error ends the raise and reaches whoever raised it.
public abstract class SignalOf<TCall> where TCall : Delegate
{
    sealed class Handlers
    {
        public TCall? All;
    }

    readonly PerGame<Handlers> handlers = new();

    protected TCall? Calls => handlers.Value.All;
    public bool IsHeard => Calls != null;

    public void Add(TCall call) => handlers.Value.All = (TCall?)Delegate.Combine(handlers.Value.All, call);
    public void Remove(TCall call) => handlers.Value.All = (TCall?)Delegate.Remove(handlers.Value.All, call);

    /// Makes this the only handler; none with null.
    public void Set(TCall? call) => handlers.Value.All = call;
}

public sealed class Signal : SignalOf<Action>
{
    public void Raise() => Calls?.Invoke();
}

public sealed class Signal<T> : SignalOf<Action<T>>
{
    public void Raise(T value) => Calls?.Invoke(value);
}

public sealed class Signal<T1, T2> : SignalOf<Action<T1, T2>>
{
    public void Raise(T1 first, T2 second) => Calls?.Invoke(first, second);
}

public sealed class Signal<T1, T2, T3> : SignalOf<Action<T1, T2, T3>>
{
    public void Raise(T1 first, T2 second, T3 third) => Calls?.Invoke(first, second, third);
}

public sealed class Signal<T1, T2, T3, T4> : SignalOf<Action<T1, T2, T3, T4>>
{
    public void Raise(T1 first, T2 second, T3 third, T4 fourth) => Calls?.Invoke(first, second, third, fourth);
}
