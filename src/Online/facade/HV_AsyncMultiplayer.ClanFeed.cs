using System.Text.Json;
using Brevix;
using static Brevix.Events.Groups.Clan;

namespace Kestrova;

/// <summary>The news of the player's clan. The game polls them, and posts what the player tells the members, asks them for, or gives them.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    const int Day = 86400;
    const int SecondsUnderWay = 5;

    void HearClanFeed()
    {
        Hear(OnClanActivityFeedRetrieved, OnClanActivityFeed);
        Hear(OnClanActivityFeedFailed, (error, tag) =>
        {
            IncrementAPICount();
            OnFaliure(error, tag, bIgnoreRequestCount: true);
            if (clan is { } own && error.err_str is "E_NOT_MEMBER" or "E_NO_GROUP" && error.request!.GetURL().Contains(own.id))
                LoseClan(own.name, own.id);   // the mailbox will say why

            KeepChat(hasNetwork: true);
        });
        Hear(OnClanActivityPosted, (_, clan, tag) =>
        {
            OnSuccess(clan, tag);
            FetchNextClanActivities(null);
        });
        Hear(OnClanActivityPostFailed, (error, tag) => OnFaliure(error, tag));
        Hear(OnClanMsgPosted, (_, _, tag) =>
        {
            OnSuccess(null, tag);
            OnClanPostMsgSuccessEvent.Raise(tag);
        });
        Relay(OnClanMsgPostFailed, OnClanPostMsgFailureEvent);
    }

    /// <summary>
    /// Polls the clan's news from <paramref name="secondsBefore"/> on (less than 60 means a day), or from the last known ones if those are older. Polls more
    /// often until a reply has none.
    /// </summary>
    public void StartClanActivityPolling(int secondsBefore, string? tag)
    {
        if (clan is not { } own)
            return;

        SetPace(own.activities.Count == 0);
        var heard = (long)own.activities.lastActivityTimeStamp;
        var since = TimeInSeconds - (secondsBefore < 60 ? Day : secondsBefore);
        ClanActivityManager.StartActivityPoll(own.ToBackend(), ConvertFromUnixTimestamp(heard > 0 ? Math.Min(heard, since) : since), TAG: tag);
    }

    public void StopClanActivityPolling() => ClanActivityManager.StopActivityPoll();

    public void FetchNextClanActivities(string? tag)
    {
        if (clan != null)
            Groups.Manager.FetchNextClanActivities(tag);
    }

    static void SetPace(bool isFast) => (BXManager.Host.clanActivityPollConfig.pollInterval, BXManager.Host.clanActivityPollConfig.pollSize) =
        isFast ? (20, 15) : (HV_ServerLayer.Settings.clanActivityIntervalSec, HV_ServerLayer.Settings.clanActivityMsgLimit);

    void OnClanActivityFeed(BXClan from, List<BXActivityRecord> records, string? tag)
    {
        IncrementAPICount();
        OnSuccess(records, tag, bIgnoreRequestCount: true);
        if (clan is not { } own || own.id != from.IdToString())
            return;

        if (records.Count == 0)
            SetPace(isFast: false);

        var heard = own.activities.lastActivityTimeStamp;
        var received = own.activities.Add(records);
        AskOn(own, received);
        if (records.Exists(record => record.activity_type == nameof(ActivityType.GIFT_RECEIVED) && record.creation_ts + SecondsUnderWay > UserInventory.lastTimestamp))
            LoadUserInventory(nameof(ActivityType.GIFT_REQUESTED));

        OnClanActivitiesReceived.Raise(own.activities, received, tag);
        KeepChat(hasNetwork: true);
        if (heard > 0 && (long)heard < player!.loggedInOn && own.activities.GetUserMissedGiftingActivities(heard) is { Count: > 0 } missed)
            OnClanMissedDonationNotification.Raise(missed);

        if (player!.KeepClanNews())
            player.UpdateAttribute("clanMiscData", JsonSerializer.Serialize(player.clanMiscData), "clanMiscData");
    }

    /// <summary>Fetches the details that the news lack, such as a new member's profile.</summary>
    void AskOn(HV_Clan own, List<HV_ClanActivity> received)
    {
        if (own.activities.latestActivityTag != "" || own.members.Count == 0)
            GetClanMembers(own.activities.latestActivityTag);

        if (received.Exists(activity => activity is { bIsNew: true, activityType: ActivityType.CLAN_INFO_UPDATED }))
            GetClanInfo(own.id, nameof(ActivityType.CLAN_INFO_UPDATED));

        foreach (var donor in received.Select(activity => activity.data).OfType<HV_ClanActivityItemRequested>().SelectMany(request => request.senders)
            .Where(donor => donor.lastTimestamp > (long)own.membersRefreshTimestamp).Select(donor => donor.user!.userName).Distinct())
            GetProfileScores(donor, nameof(ActivityType.GIFT_RECEIVED));
    }

    /// <summary>Posts a message to the clan's news.</summary>
    public void PostClanMessage(JsonMap msgData, string? tag)
    {
        if (clan is { } own && msgData.Count > 0 && InitialCheck(tag))
            Groups.Manager.PostClanMessage(own.ToBackend(), CurrentPlayerUser!, msgData, tag);
    }

    public void PostClanActivity(ActivityType activityType, string customData, string? tag)
    {
        if (customData != "")
            PostClanActivity(activityType, new JsonMap { ["customData"] = customData }, tag);
    }

    public void PostClanActivity(ActivityType activityType, JsonMap extraData, string? tag)
    {
        if (clan is not { } own || activityType == ActivityType.NONE || extraData.Count == 0 || !InitialCheck(tag))
            return;

        if (!string.IsNullOrEmpty(tag))
            extraData["tag"] = tag;

        Groups.Manager.PostClanActivity(own.ToBackend(), CurrentPlayerUser!, $"{activityType}", extra_data: extraData, TAG: tag);
    }

    /// <summary>Asks the clan for an item. The request expires after these seconds.</summary>
    public void SendItemRequests(HV_Item item, BXGiftRequestTarget requestFrom, long requestExpirySec, string? tag)
    {
        if (isPlayerValid && new HV_GiftData(item).ToBackend() is { } gift && InitialCheck(tag))
            CurrentPlayerUser!.SendGiftRequest([Handed(gift)], requestFrom, expiry: requestExpirySec, TAG: tag + itemRequestTag);
    }

    /// <summary>Gives some of the player's own items.</summary>
    public void ReplyItemRequest(HV_Item item, HV_ClanActivityItemRequested request, string? tag)
    {
        if (isPlayerValid && request is { IsValid: true, IsMine: false } && UserInventory.GetItem(item.name)?.quantity >= item.quantity
            && request.Answer(item) is { } answer && InitialCheck(tag))
            CurrentPlayerUser!.GiftRequestReply(answer, [.. answer.items.Select(Handed)], TAG: tag + itemRequestTag);
    }

    /// <summary>Posts a gift to the clan's news, for backends that don't do this themselves.</summary>
    public void PostClanReplyItemRequestActivity(HV_ClanActivityItemRequested request, HV_Item item, string? customData, string? tag)
    {
        if (request.id == "" || item.quantity < 1 || !isPlayerValid)
            return;

        var news = request.Tell(player!.user, item);
        if (customData != null)
            news["customData"] = customData;

        PostClanActivity(ActivityType.GIFT_RECEIVED, news, tag);
    }

    /// <summary>Marks a gift that the backend hands over by itself.</summary>
    static BXGiftItem Handed(BXGiftItem gift)
    {
        gift.auto_process = true;
        return gift;
    }
}
