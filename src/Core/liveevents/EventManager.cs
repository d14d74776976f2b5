namespace Kestrova;

/// The live events that run now.
public sealed class EventManager
{
    /// They are known.
    public static bool bIsInitialized => false;

    /// The one that is played.
    public EventData? currentEvent;
}
