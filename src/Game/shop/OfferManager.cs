namespace Kestrova;

/// Offers that last a while.
public sealed class OfferManager : LastingManager<OfferManager>
{
    public readonly List<OfferItem> offerItems = [];

    public void Initialize() { }

    /// Makes a timed offer of the bundle with the row's key.
    public void AddOfferItem(PmtParamConfig row) { }
}
