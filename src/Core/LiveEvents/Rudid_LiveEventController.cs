namespace Kestrova;

/// <summary>Remembers from scene to scene that the player is logging in for a live event or a match.</summary>
public sealed class Rudid_LiveEventController : LastingManager<Rudid_LiveEventController>
{
    public bool m_bIsLoginProcessStarted;
}
