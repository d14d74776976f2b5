namespace Kestrova;

/// Offers that come once.
public sealed class OneTimeOfferManager : LastingManager<OneTimeOfferManager>
{
    public bool m_ShowOnTimeOffer { get; private set; }
}
