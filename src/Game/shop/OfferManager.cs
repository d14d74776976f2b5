namespace Kestrova;

/// Offers that last a while.
public sealed class OfferManager : LastingManager<OfferManager>
{
    public readonly List<OfferItem> offerItems = [];

    /// Offers are made anew, as for a test.
    public bool IsDummyFlag;

    public void Initialize() { }

    /// Makes a timed offer of the bundle with the row's key.
    public void AddOfferItem(PmtParamConfig row) { }
}
