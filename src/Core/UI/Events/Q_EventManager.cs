namespace Kestrova;

/// <summary>Carries events by their names, as buttons raise them with CallEvent.</summary>
public static class Q_EventManager
{
    public static readonly Signal<string, string[]> listeners = new();

    public static void CallEvent(string inEvent, params string[] parameters) => listeners.Raise(inEvent, parameters);
}
