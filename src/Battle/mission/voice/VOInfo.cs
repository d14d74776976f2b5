namespace Kestrova;

/// A line for an event.
public sealed class VOInfo
{
    public Sound? m_AudioClip;
    public MissionEvent m_MissionEvent;

    /// Seconds until the event is spoken of again; 0 for at once.
    public int m_MinTimeToRepeat;
}
