namespace Kestrova;

public enum Q_EventId { NET_CONNECTED, NET_JOINEDROOM, NET_LEFTROOM, NET_DISCONNECTED, NET_RCV_CHAT, ANALYTICS }

/// <summary>Carries numbered events, with any values, to all listeners.</summary>
public static class Q_Event
{
    static readonly Signal<Q_EventId, object?[]> listeners = new();

    /// <summary>A listener that was added twice hears everything twice.</summary>
    public static void Add(Action<Q_EventId, object?[]> listener) => listeners.Add(listener);
    public static void Remove(Action<Q_EventId, object?[]> listener) => listeners.Remove(listener);

    /// <summary>Raises the event: calls all listeners. Writes no log.</summary>
    public static void Log(Q_EventId id, params object?[] val) => listeners.Raise(id, val);
}
