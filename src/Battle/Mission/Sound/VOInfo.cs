namespace Kestrova;

/// <summary>A line for an event.</summary>
public sealed class VOInfo
{
    public Sound? m_AudioClip;
    public MissionEvent m_MissionEvent;

    /// <summary>Seconds until the event is spoken of again; 0 for at once.</summary>
    public int m_MinTimeToRepeat;
}
