namespace Kestrova;

/// Offers that come once.
public sealed class OneTimeOfferManager : LastingManager<OneTimeOfferManager>;
