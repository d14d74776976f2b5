namespace Kestrova;

public enum Events { NET_CONNECTED, NET_JOINEDROOM, NET_LEFTROOM, NET_DISCONNECTED, NET_RCV_CHAT, ANALYTICS }

/// Carries numbered events, with any values, to whoever listens.
public static class Q_Event
{
    static readonly Signal<Events, object?[]> listeners = new();

    /// Who is added twice hears everything twice.
    public static void Add(Action<Events, object?[]> listener) => listeners.Add(listener);
    public static void Remove(Action<Events, object?[]> listener) => listeners.Remove(listener);

    public static void Log(Events id, params object?[] val) => listeners.Raise(id, val);
}
