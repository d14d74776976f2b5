namespace Kestrova;

/// Offers that last a while.
public sealed class OfferManager : LastingManager<OfferManager>
{
    public readonly List<OfferItem> offerItems = [];

    /// Offers are made anew, as for a test.
    public bool IsDummyFlag;

    public void Initialize() { }

    /// What a player who comes back to the menu is offered; null when there is nothing.
    public OfferItem? GetStarterPack() => null;

    /// What goes with a mission that has just opened.
    public OfferItem? GetMissionUnlock_offerPack(MissionStaticData mission) => null;

    public void ShowOfferPack(OfferItem offer) { }

    /// Makes a timed offer of the bundle with the row's key.
    public void AddOfferItem(PmtParamConfig row) { }
}
