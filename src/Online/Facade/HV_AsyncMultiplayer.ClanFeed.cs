using System.Text.Json;
using Brevix;
using static Brevix.Events.Groups.Clan;

namespace Kestrova;

/// <summary>The news of the player's clan. The game polls it, and posts the player's messages, requests for items, and gifts.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    const int Day = 86400;   // seconds

    /// <summary>The longest time, in seconds, between the news of a gift and its arrival in the inventory.</summary>
    const int MaxDeliveryDelay = 5;

    /// <summary>Seconds between two polls while the news isn't complete yet.</summary>
    const int FastPollInterval = 20;

    /// <summary>The number of items per poll while the news isn't complete yet.</summary>
    const int FastPollSize = 15;

    void SubscribeToClanFeed()
    {
        Subscribe(OnClanActivityFeedRetrieved, OnClanActivityFeed);
        Subscribe(OnClanActivityFeedFailed, (error, tag) =>
        {
            IncrementAPICount();
            OnFaliure(error, tag, bIgnoreRequestCount: true);   // polls never count as under way
            if (clan is { } ownClan && error.err_str is "E_NOT_MEMBER" or "E_NO_GROUP" && error.request!.GetURL().Contains(ownClan.id))
                TryLeaveClan(ownClan.name, ownClan.id);   // the mailbox will say why

            UpdateChatConnection(hasNetwork: true);
        });
        Subscribe(OnClanActivityPosted, (_, clan, tag) =>
        {
            OnSuccess(clan, tag);
            FetchNextClanActivities(null);
        });
        Subscribe(OnClanActivityPostFailed, (error, tag) => OnFaliure(error, tag));
        Subscribe(OnClanMsgPosted, (_, _, tag) =>
        {
            OnSuccess(null, tag);
            OnClanPostMsgSuccessEvent.Raise(tag);
        });
        Relay(OnClanMsgPostFailed, OnClanPostMsgFailureEvent);
    }

    /// <summary>Polls the clan's news of the last <paramref name="secondsBefore"/> seconds (less than 60 means a day), or since the last known item if that is older.</summary>
    public void StartClanActivityPolling(int secondsBefore, string? tag)
    {
        if (clan is not { } ownClan)
            return;

        SetPollInterval(ownClan.activities.Count == 0);
        var since = TimeInSeconds - (secondsBefore < 60 ? Day : secondsBefore);
        var lastActivityTime = (long)ownClan.activities.lastActivityTimeStamp;
        if (lastActivityTime > 0)
            since = Math.Min(since, lastActivityTime);

        ClanActivityManager.StartActivityPoll(ownClan.ToBackend(), ConvertFromUnixTimestamp(since), TAG: tag);
    }

    public void StopClanActivityPolling() => ClanActivityManager.StopActivityPoll();

    public void FetchNextClanActivities(string? tag)
    {
        if (clan != null)
            Groups.Manager.FetchNextClanActivities(tag);
    }

    /// <summary>Sets how often the clan's news is polled, and how many items a poll fetches. It is polled faster until a reply is empty.</summary>
    static void SetPollInterval(bool isFast)
    {
        var config = BXManager.RequiredInstance.clanActivityPollConfig;
        var settings = HV_ServerLayer.Settings;
        config.pollInterval = isFast ? FastPollInterval : settings.clanActivityIntervalSec;
        config.pollSize = isFast ? FastPollSize : settings.clanActivityMsgLimit;
    }

    void OnClanActivityFeed(BXClan backendClan, List<BXActivityRecord> records, string? tag)
    {
        IncrementAPICount();
        OnSuccess(records, tag, bIgnoreRequestCount: true);
        if (clan is not { } ownClan || ownClan.id != backendClan.IdToString())
            return;

        if (records.Count == 0)
            SetPollInterval(isFast: false);

        var lastActivityTime = ownClan.activities.lastActivityTimeStamp;
        var received = ownClan.activities.Add(records);
        FetchMissingDetails(ownClan, received);
        var hasNewGift = records.Exists(record => record.activity_type == nameof(ActivityType.GIFT_RECEIVED)
            && record.creation_ts + MaxDeliveryDelay > UserInventory.lastTimestamp);
        if (hasNewGift)
            LoadUserInventory(nameof(ActivityType.GIFT_REQUESTED));

        OnClanActivitiesReceived.Raise(ownClan.activities, received, tag);
        UpdateChatConnection(hasNetwork: true);
        if (lastActivityTime > 0 && (long)lastActivityTime < player!.loggedInOn)
            RaiseMissedGifts(ownClan, lastActivityTime);

        if (player!.TryUpdateNewsTime())
            player.UpdateAttribute("clanMiscData", JsonSerializer.Serialize(player.clanMiscData), "clanMiscData");
    }

    static void RaiseMissedGifts(HV_Clan ownClan, ulong since)
    {
        var missed = ownClan.activities.GetUserMissedGiftingActivities(since);
        if (missed.Count > 0)
            OnClanMissedDonationNotification.Raise(missed);
    }

    /// <summary>Fetches what the news doesn't contain, such as a new member's profile.</summary>
    void FetchMissingDetails(HV_Clan ownClan, List<HV_ClanActivity> received)
    {
        var isMemberListOutdated = ownClan.activities.latestActivityTag != "" || ownClan.members.Count == 0;
        if (isMemberListOutdated)
            GetClanMembers(ownClan.activities.latestActivityTag);

        if (received.Exists(activity => activity is { bIsNew: true, activityType: ActivityType.CLAN_INFO_UPDATED }))
            GetClanInfo(ownClan.id, nameof(ActivityType.CLAN_INFO_UPDATED));

        var newDonors = received.Select(activity => activity.data).OfType<HV_ClanActivityItemRequested>()
            .SelectMany(request => request.senders)
            .Where(donor => donor.lastTimestamp > (long)ownClan.membersRefreshTimestamp)
            .Select(donor => donor.user!.userName);
        foreach (var donorName in newDonors.Distinct())
            GetProfileScores(donorName, nameof(ActivityType.GIFT_RECEIVED));
    }

    /// <summary>Posts a message to the clan's news.</summary>
    public void PostClanMessage(JsonMap msgData, string? tag)
    {
        if (clan is { } ownClan && msgData.Count > 0 && InitialCheck(tag))
            Groups.Manager.PostClanMessage(ownClan.ToBackend(), CurrentPlayerUser!, msgData, tag);
    }

    public void PostClanActivity(ActivityType activityType, string customData, string? tag)
    {
        if (customData != "")
            PostClanActivity(activityType, new JsonMap { ["customData"] = customData }, tag);
    }

    public void PostClanActivity(ActivityType activityType, JsonMap extraData, string? tag)
    {
        if (clan is not { } ownClan || activityType == ActivityType.NONE || extraData.Count == 0 || !InitialCheck(tag))
            return;

        if (!string.IsNullOrEmpty(tag))
            extraData["tag"] = tag;

        Groups.Manager.PostClanActivity(ownClan.ToBackend(), CurrentPlayerUser!, $"{activityType}", extra_data: extraData, TAG: tag);
    }

    /// <summary>Asks the clan for an item.</summary>
    public void SendItemRequests(HV_Item item, BXGiftRequestTarget requestFrom, long requestExpirySec, string? tag)
    {
        if (isPlayerValid && new HV_GiftData(item).ToBackend() is { } gift && InitialCheck(tag))
            CurrentPlayerUser!.SendGiftRequest([SetAutoDelivery(gift)], requestFrom, expiry: requestExpirySec, TAG: tag + itemRequestTag);
    }

    /// <summary>Gives some of the player's own items.</summary>
    public void ReplyItemRequest(HV_Item item, HV_ClanActivityItemRequested request, string? tag)
    {
        if (isPlayerValid && request is { IsValid: true, IsMine: false } && UserInventory.GetItem(item.name)?.quantity >= item.quantity
            && request.Answer(item) is { } answer && InitialCheck(tag))
            CurrentPlayerUser!.GiftRequestReply(answer, [.. answer.items.Select(SetAutoDelivery)], TAG: tag + itemRequestTag);
    }

    /// <summary>Posts a gift to the clan's news, for backends that don't do this themselves.</summary>
    public void PostClanReplyItemRequestActivity(HV_ClanActivityItemRequested request, HV_Item item, string? customData, string? tag)
    {
        if (request.id == "" || item.quantity < 1 || !isPlayerValid)
            return;

        var news = request.CreateGiftDetails(player!.user, item);
        if (customData != null)
            news["customData"] = customData;

        PostClanActivity(ActivityType.GIFT_RECEIVED, news, tag);
    }

    /// <summary>Marks a gift that the backend hands over by itself.</summary>
    static BXGiftItem SetAutoDelivery(BXGiftItem gift)
    {
        gift.auto_process = true;
        return gift;
    }
}
