namespace Kestrova;

/// <summary>Picks offers at random for the loadout and the home screen. The remote configuration lists them with their chances.</summary>
public sealed class LoadoutScreenOfferManager : LastingManager<LoadoutScreenOfferManager>
{
    readonly Dictionary<StoreOfferPlacement, List<StructProductInfo>> m_DictStoreOfferInfo = [];

    public void setupData()
    {
        m_DictStoreOfferInfo.Clear();
        Read("LoadOutOfferData", StoreOfferPlacement.LOADOUT_SCREEN);
        Read("HomeScreenOfferData", StoreOfferPlacement.HOME_SCREEN);

        void Read(string variable, StoreOfferPlacement placement)
        {
            if (PluginsManager.GetVariableValue(variable) is { Length: > 0 } text)
                m_DictStoreOfferInfo[placement] = GetOfferList(text);
        }
    }

    /// <summary>Reads "kit_guard-60;kit_strike-40".</summary>
    public static List<StructProductInfo> GetOfferList(string text) =>
    [
        .. from entry in text.Split(';')
           let parts = entry.Split('-')
           select new StructProductInfo
           {
               productID = parts[0].Trim(),
               probability = Utility.ParseStrToFloat(parts.ElementAtOrDefault(1), 0),
           },
    ];

    /// <summary>Picks one of the place's offers at random. Empty when there is nothing to offer.</summary>
    public string GetOfferID(StoreOfferPlacement placement)
    {
        var offers = m_DictStoreOfferInfo.GetValueOrDefault(placement) ?? [];
        return GetOfferID(offers.ConvertAll(offer => offer with { }));   // copies, since picking marks what was bought
    }

    /// <summary>
    /// Picks an offer at random. Offers that the player can't buy any more leave their chances to the others. If the chances stay below 100
    /// together, the least likely offer takes the rest.
    /// </summary>
    public static string GetOfferID(List<StructProductInfo>? offers)
    {
        offers ??= [];
        MarkPurchased(offers);
        var available = offers.FindAll(offer => !offer.bIsPurchased && offer.probability > 0);
        if (available.Count == 0)
            return "";

        var extraChance = offers.Where(offer => offer.bIsPurchased).Sum(offer => offer.probability) / available.Count;
        available.Sort((one, other) => one.probability.CompareTo(other.probability));
        var drawn = Utility.DrawPercent();
        foreach (var offer in available)
        {
            drawn -= offer.probability + extraChance;
            if (drawn < 0)
                return offer.productID;
        }

        return available[0].productID;
    }

    /// <summary>Marks the offers that the player can't buy any more.</summary>
    static void MarkPurchased(List<StructProductInfo> offers)
    {
        foreach (var offer in offers)
            if (StaticDataFinder.GetContentBundle(offer.productID) is { } bundle)
            {
                StaticDataFinder.CheckContentBundleStoreOffer(bundle);   // updates bundle.IsStoreOffer
                offer.bIsPurchased = !bundle.IsShown || bundle.isBundleAlreadyPurchase
                    || (!bundle.IsConsumableOnly() && (PersistentDataManager.IsOwningBundle(bundle) || bundle.IsDroneOwned));
            }
    }
}
