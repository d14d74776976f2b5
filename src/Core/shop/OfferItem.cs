namespace Kestrova;

/// A bundle that is offered for a while.
public sealed class OfferItem
{
    public readonly Dictionary<TriggerPoint, List<baseOfferCondition>> offerConditions = [];

    /// Reads the offer anew from the bundle's terms.
    public void SetUpdate(ContentBundleStaticData bundle) { }

    /// Reminds the player of it while the game is closed.
    public void SetPushNotification() { }
}
