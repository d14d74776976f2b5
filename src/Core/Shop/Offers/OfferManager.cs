namespace Kestrova;

/// <summary>Offers that last a while. Each comes up when something has happened: a level, a session, a mission that opened.</summary>
public sealed class OfferManager : LastingManager<OfferManager>
{
    const string LastShownOfferKey = "LastShownOffer";

    /// <summary>An offer begins, and the player is to see it.</summary>
    public static readonly Signal<ContentBundleStaticData> OnShowOffer = new();

    public readonly List<OfferItem> offerItems = [];

    /// <summary>Set by the offer cheat; nothing reads it.</summary>
    public bool IsDummyFlag;

    /// <summary>The bundle that last came up by itself. It isn't shown twice in a row.</summary>
    public static string LastShown { get => Prefs.GetText(LastShownOfferKey); set => Prefs.Set(LastShownOfferKey, value); }

    public void Initialize()
    {
        offerItems.Clear();
        StaticDataManager.staterOfferPack().ForEach(AddOfferItem);
    }

    protected override void OnQuit() => offerItems.ForEach(offer => offer.SetPushNotification());

    /// <summary>Makes a timed offer of the bundle with the row's key.</summary>
    public void AddOfferItem(PmtParamConfig row)
    {
        if (StaticDataFinder.GetContentBundle(row.pk) is not { } bundle)
            return;

        offerItems.RemoveAll(offer => offer.ID == row.pk);
        offerItems.Add(new(bundle));
    }

    static Dictionary<string, string> SavedOffers =>
        HVJsonHelper.Deserialize<Dictionary<string, string>>(PersistentDataManager.playerData?.OfferPackData) ?? [];

    /// <summary>Where an offer stands; empty when it was never shown.</summary>
    public static string GetSaveOfferData(string key) => SavedOffers.GetValueOrDefault(key) ?? "";

    public static void SaveOfferData(string key, string state)
    {
        var all = SavedOffers;
        all[key] = state;
        PersistentDataManager.playerData!.OfferPackData = HVJsonHelper.Serialize(all);
        PersistentDataManager.SavePlayerData();
    }

    /// <summary>Picks an offer whose moment has come, for a player who comes back to the menu. It needn't be a starter pack. Null when there is none.</summary>
    public OfferItem? GetStarterPack() =>
        GetOffer(TriggerPoint.PLACEMENT, (int)Placement.FTUE_END)
        ?? GetOffer(TriggerPoint.LEVEL_UP, PersistentDataManager.GetPlayerLevel())
        ?? GetOffer(TriggerPoint.SESSION_COUNT, PersistentDataManager.playerData!.SessionCount);

    /// <summary>The offer that goes with a mission that has just opened; null when there is none.</summary>
    public OfferItem? GetMissionUnlock_offerPack(MissionStaticData mission) =>
        GetOffer(TriggerPoint.MISSION_UNLOCK, (int)Utility.ParseEnum(Mission.None, mission.pk));

    /// <summary>Picks a fitting offer at random. An offer counts once for each of its conditions that holds.</summary>
    OfferItem? GetOffer(TriggerPoint point, int value) => PickRandom([
        .. from offer in offerItems
           where offer.ID != LastShown && !offer.isOfferActive && offer.isPackOnSale() && offer.GetBundle?.IsVaild() == true
           from condition in offer.offerConditions
           where condition == new OfferCondition(point, value)
           select offer,
    ]);

    /// <summary>Nothing in the game uses this. Whether the offer can be started: an active one can't.</summary>
    public static bool isOfferValid(OfferItem? offer) => offer is { isOfferActive: false };

    public void ShowOfferPack(OfferItem offer) => offer.ShowStarterPack();

    /// <summary>Picks a running offer at random.</summary>
    public OfferItem? GetRunningOffer() => PickRandom(offerItems.FindAll(offer => offer.isOfferRunning()));

    static OfferItem? PickRandom(List<OfferItem> offers) => offers.Count == 0 ? null : offers[Game.Current.Random.Next(offers.Count)];
}
