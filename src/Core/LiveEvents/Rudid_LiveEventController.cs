namespace Kestrova;

/// <summary>Leads players into live events.</summary>
public sealed class Rudid_LiveEventController : LastingManager<Rudid_LiveEventController>
{
    /// <summary>A login for live events is under way.</summary>
    public bool m_bIsLoginProcessStarted;
}
