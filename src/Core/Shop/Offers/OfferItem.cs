using System.Globalization;

namespace Kestrova;

/// <summary>A bundle that is offered for a while, from the moment when the player first sees the offer.</summary>
public sealed class OfferItem
{
    const int DayMinutes = (int)TimeSpan.MinutesPerDay;
    const int LongOfferMinutes = 3 * DayMinutes;

    /// <summary>Seconds by which an offer's start may be ahead of the clock.</summary>
    const int MaxClockDifference = 3600;

    public readonly string ID;

    /// <summary>In minutes.</summary>
    public int Duration { get; private set; }

    public List<OfferCondition> offerConditions { get; private set; } = [];

    /// <summary>The player has seen it, and it still runs.</summary>
    public bool isOfferActive { get; private set; }

    public OfferItem(ContentBundleStaticData bundle)
    {
        ID = bundle.pk;
        bundle.PackOffer = this;
        SetUpdate(bundle);
    }

    /// <summary>The key of the saved state: "isOfferActive|start|IsOfferProductActive", such as "True|1700000000|True".</summary>
    string Key => "_Offer" + ID;

    public ContentBundleStaticData? GetBundle => StaticDataFinder.GetAllContentBundles().Find(bundle => bundle.pk == ID);
    public string GetBannerImage => GetBundle?.homeBannerImage ?? "";
    public string GetBannerImageURL => GetBundle?.homeBannerImageUrl ?? "";

    /// <summary>Loads the offer again: its terms from the bundle, its state from the save.</summary>
    public void SetUpdate(ContentBundleStaticData bundle)
    {
        Duration = Utility.ParseStrToInt(bundle.paramConfig?.ActiveDuration, 0);
        offerConditions = OfferCondition.ReadAll(bundle.paramConfig?.TriggerCondition);
        if (OfferManager.GetSaveOfferData(Key) is not { Length: > 0 } state)
            return;

        var parts = state.Split('|');
        isOfferActive = bool.TryParse(parts[0], out var isActive) && isActive;
        if (parts.Length > 2)
            bundle.IsOfferProductActive = bool.TryParse(parts[2], out var isProductActive) && isProductActive;

        SetWindow(bundle, Utility.ParseStrToDouble(parts.ElementAtOrDefault(1), 0));
        CheckTimer(bundle);
    }

    /// <summary>Sets the offer's time, and moves its bundle to the front of the shop.</summary>
    void SetWindow(ContentBundleStaticData bundle, double start)
    {
        bundle.orderID = -1;
        bundle.storeOfferStartTime = start;
        bundle.storeOfferEndTime = start + Duration * 60;
    }

    /// <summary>Ends an offer whose time is over. An offer that begins in the future began on a wrong clock, and is over as well.</summary>
    public void CheckTimer(ContentBundleStaticData bundle)
    {
        var now = ServerTime.RealTime;
        if (bundle.storeOfferEndTime > now && bundle.storeOfferStartTime <= now + MaxClockDifference)
            return;

        bundle.storeOfferStartTime = -1;
        bundle.storeOfferEndTime = -1;
        isOfferActive = false;
    }

    /// <summary>Starts this offer, whichever it is, and shows it. Nothing happens while no screen can show it, or when there is nothing left to buy.</summary>
    public void ShowStarterPack()
    {
        if (isOfferActive || !OfferManager.OnShowOffer.HasHandlers)
            return;

        if (GetBundle is not { } bundle || !bundle.IsVaild())
            return;

        var start = ServerTime.RealTime - 1;   // a second ago, so that the offer runs already
        isOfferActive = true;
        bundle.IsOfferProductActive = true;   // the shop shows an upgrade pack only from then on
        OfferManager.LastShown = ID;
        OfferManager.SaveOfferData(Key, $"{isOfferActive}|{start.ToString(CultureInfo.InvariantCulture)}|{bundle.IsOfferProductActive}");
        SetWindow(bundle, start);
        SetPushNotification();
        OfferManager.OnShowOffer.Raise(bundle);
    }

    /// <summary>The offer is active, and its bundle can still be bought.</summary>
    public bool isOfferRunning() => isOfferActive && GetBundle is { } bundle && bundle.IsVaild() && StaticDataFinder.IsStoreOfferRunning(bundle);

    /// <summary>Whether the shop sells the pack, at whatever price. A pack without terms counts as sold.</summary>
    public bool isPackOnSale() => GetBundle?.paramConfig?.IsOnSale != false;

    /// <summary>Schedules reminders of the offer for while the game is closed.</summary>
    public void SetPushNotification()
    {
        foreach (var (kind, seconds) in GetReminders())
            LocalPNManager.ScheduleLocalPushNotificationsWithNewTimer(kind, seconds);
    }

    /// <summary>Reminders in the middle of the offer's time, and a day before the end of a long offer; in seconds from now.</summary>
    public IEnumerable<(RudidLocalPNType Kind, int Seconds)> GetReminders()
    {
        if (!isOfferRunning())
            yield break;

        var elapsedSeconds = ServerTime.RealTime - GetBundle!.storeOfferStartTime;
        if (elapsedSeconds < 0)
            yield break;

        var secondsToHalfTime = Duration * 60 / 2 - elapsedSeconds;
        if (secondsToHalfTime > 0)
            yield return (RudidLocalPNType.STARTER_PACK_HALF_TIME_PN, (int)secondsToHalfTime);

        var secondsToLastDay = (Duration - DayMinutes) * 60 - elapsedSeconds;
        if (Duration >= LongOfferMinutes && secondsToLastDay > 0)
            yield return (RudidLocalPNType.STARTER_PACK_LAST_DAY_PN, (int)secondsToLastDay);
    }
}
