namespace Kestrova;

/// Offers that last a while. Each comes up when something has happened: a level, a session, a mission that opened.
public sealed class OfferManager : LastingManager<OfferManager>
{
    const string LastShownOffer = "LastShownOffer";

    /// An offer begins, and the player is to see it.
    public static readonly Signal<ContentBundleStaticData> OnShowOffer = new();

    public readonly List<OfferItem> offerItems = [];

    /// Offers are made anew, as for a test.
    public bool IsDummyFlag;

    /// The bundle that last came up by itself. Nobody is shown the same twice in a row.
    public static string LastShown { get => Prefs.GetText(LastShownOffer); set => Prefs.Set(LastShownOffer, value); }

    public void Initialize()
    {
        offerItems.Clear();
        StaticDataManager.staterOfferPack().ForEach(AddOfferItem);
    }

    /// Makes a timed offer of the bundle with the row's key.
    public void AddOfferItem(PmtParamConfig row)
    {
        if (StaticDataFinder.GetContentBundle(row.pk) is not { } bundle)
            return;
        offerItems.RemoveAll(offer => offer.ID == row.pk);
        offerItems.Add(new(bundle));
    }

    static Dictionary<string, string> Saved =>
        HVJsonHelper.Deserialize<Dictionary<string, string>>(PersistentDataManager.playerData?.OfferPackData) ?? [];

    /// Where an offer stands; empty when it was never shown.
    public static string GetSaveOfferData(string key) => Saved.GetValueOrDefault(key) ?? "";

    public static void SaveOfferData(string key, string state)
    {
        var all = Saved;
        all[key] = state;
        PersistentDataManager.playerData!.OfferPackData = HVJsonHelper.Serialize(all);
        PersistentDataManager.SavePlayerData();
    }

    /// What a player who comes back to the menu is offered; null when there is nothing.
    public OfferItem? GetStarterPack() =>
        GetOffer(TriggerPoint.PLACEMENT, (int)Placement.FTUE_END)
        ?? GetOffer(TriggerPoint.LEVEL_UP, PersistentDataManager.GetPlayerLevel())
        ?? GetOffer(TriggerPoint.SESSION_COUNT, PersistentDataManager.playerData!.SessionCount);

    /// What goes with a mission that has just opened.
    public OfferItem? GetMissionUnlock_offerPack(MissionStaticData mission) =>
        GetOffer(TriggerPoint.MISSION_UNLOCK, (int)Utility.ParseEnum(Mission.None, mission.pk));

    /// By chance among those that fit; each condition that holds counts.
    OfferItem? GetOffer(TriggerPoint point, int value) => Draw([
        .. from offer in offerItems
           where offer.ID != LastShown && !offer.isOfferActive && offer.isPackOnSale() && offer.GetBundle?.IsVaild() == true
           from condition in offer.offerConditions
           where condition == new OfferCondition(point, value)
           select offer,
    ]);

    public static bool isOfferValid(OfferItem? offer) => offer is { isOfferActive: false };

    public void ShowOfferPack(OfferItem offer) => offer.ShowStarterPack();

    /// One of those that run now.
    public OfferItem? GetRunningOffer() => Draw(offerItems.FindAll(offer => offer.isOfferRunning()));

    static OfferItem? Draw(List<OfferItem> offers) => offers.Count == 0 ? null : offers[Game.Current.Random.Next(offers.Count)];
}
