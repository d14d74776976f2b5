namespace Kestrova;

/// Offers that last a while.
public sealed class OfferManager : LastingManager<OfferManager>
{
    public void Initialize() { }
}
