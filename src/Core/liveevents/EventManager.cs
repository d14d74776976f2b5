namespace Kestrova;

/// The live events that run now.
public sealed class EventManager
{
    /// It has put what they paid into the inbox.
    public static readonly Signal OnInboxRewardsAdded = new();

    /// They are known.
    public static bool bIsInitialized => false;

    /// The one that is played.
    public EventData? currentEvent;
}
