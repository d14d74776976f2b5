namespace Kestrova;

/// The live events that run now.
public sealed class EventManager
{
    /// The one that is played.
    public EventData? currentEvent;
}
