namespace Kestrova;

/// <summary>Nothing in the game uses this. Watches a value whose changes raise no event.</summary>
public interface IPoll
{
    /// <summary>Calls back if the value has changed since the last call: with the new value, or with the previous one if <paramref name="updateWithPrevious"/>.</summary>
    void PollState(bool updateWithPrevious);
}

/// <summary>Watches a value whose changes raise no event; <paramref name="predicate"/> reads it. A change to null doesn't count.</summary>
public sealed class Poll<T, P>(T component, Func<T, P> predicate, Action? callback, Action<P>? callbackState) : IPoll
{
    P preValue = predicate(component);

    /// <summary>Whether the value has changed since the last call. Also remembers it for the next one.</summary>
    public bool hasChanged(out P pre)
    {
        pre = preValue;
        if (predicate(component) is not { } value || value.Equals(preValue))
            return false;

        preValue = value;
        return true;
    }

    public void PollState(bool updateWithPrevious)
    {
        if (!hasChanged(out var pre))
            return;

        callback?.Invoke();
        callbackState?.Invoke(updateWithPrevious ? pre : preValue);
    }
}
