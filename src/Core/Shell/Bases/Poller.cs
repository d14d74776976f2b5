namespace Kestrova;

/// <summary>Nothing in the game uses this. Watches several values together.</summary>
public sealed class Poller
{
    readonly List<IPoll> polls = [];

    /// <summary>Watches one more value. <paramref name="predicate"/> reads it from the component; it needn't be true or false.</summary>
    public Poller Add<T, P>(T component, Func<T, P> predicate, Action? callback, Action<P>? callbackstate = null)
    {
        polls.Add(new Poll<T, P>(component, predicate, callback, callbackstate));
        return this;
    }

    /// <summary>Calls back for all changes since the last call: with the new values, or with the previous ones if <paramref name="updateWithPrevious"/>.</summary>
    public void Poll(bool updateWithPrevious = false) => polls.ForEach(poll => poll.PollState(updateWithPrevious));
}
