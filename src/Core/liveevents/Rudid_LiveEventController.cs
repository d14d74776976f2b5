namespace Kestrova;

/// Leads players into live events.
public sealed class Rudid_LiveEventController : LastingManager<Rudid_LiveEventController>
{
    /// A login for live events is under way.
    public bool m_bIsLoginProcessStarted;
}
