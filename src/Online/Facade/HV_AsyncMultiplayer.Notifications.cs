/*
 * Turns the messages of the mailbox into changes of the player's records, and then into events. A
 * reply to a regular or a single poll ends in OnMessages, which skips messages for other players
 * and repeated ones, lets TryApply store the rest and collect new records in a News, and leaves
 * what TryApply declines to HandleClanMessage. RaiseNews follows only when the whole reply has
 * been applied, so handlers see complete records. The flag isPollingOnce tells a single fetch from
 * regular polls in the counting of requests. ForgetNotifications resets this state for the next
 * login.
 */
using Brevix;
using static Brevix.BXMsgType;

namespace Kestrova;

/// <summary>The player's mailbox. It is polled while they are logged in, and its messages update their records.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>The new records of one reply.</summary>
    sealed class News
    {
        public readonly List<HV_League> Started = [];
        public readonly List<HV_League> Completed = [];
        public readonly List<HV_League> Upcoming = [];
        public readonly List<HV_FriendRequest> Friends = [];
        public readonly List<HV_GiftRequest> Gifts = [];
        /// <summary>
        /// Matches go straight into the player's sessions, and RaiseNews passes on those sessions,
        /// so a flag is enough here.
        /// </summary>
        public bool HasMatches;
    }

    ArrivedMessages arrivedMessages = new();
    /// <summary>
    /// Set by PollNotificationsOnce and cleared by the next reply, failure or stop. While it is
    /// set, another single fetch is turned down.
    /// </summary>
    bool isPollingOnce;

    /// <summary>The mailbox has been fetched since the player logged in.</summary>
    bool hasFetchedMailbox;

    public bool IsPollNotificationsActive { get; private set; }

    partial void SubscribeToNotifications()
    {
        Subscribe(Events.Notifications.OnNotificationMsgsReceived, OnMessages);
        Subscribe(Events.Notifications.OnNotificationReqFailed, (error, tag) =>
        {
            APICount++;
            OnFaliure(error, tag, bIgnoreRequestCount: !isPollingOnce);   // regular polls never count as under way
            isPollingOnce = false;
        });
        Subscribe(Events.BXManager.OnServerError, (error, _) =>
        {
            // This event also reports failures of other requests, so the URL picks out those of
            // the mailbox. Without the reset, the flag would stay set and block later single
            // fetches.
            if (error.request?.GetURL().StartsWith("notifications/") == true)
                isPollingOnce = false;
        });
        Subscribe(Events.Notifications.OnPostNotificationSuccess, tag =>
        {
            OnSuccess(null, tag);
            OnPostNotificationSuccessEvent.Raise(tag);
        });
        Relay(Events.Notifications.OnPostNotificationFailed, OnPostNotificationFailureEvent);
    }

    /// <summary>Polls the mailbox at this interval in seconds; 0 keeps the interval from the settings.</summary>
    public void StartPollingNotifications(int pollInterval, string? tag)
    {
        if (!isPlayerValid || CurrentPlayerUser is not { } user)
            return;

        if (pollInterval > 0)
            BXManager.RequiredInstance.notification_poll_interval = pollInterval;

        // Ends a loop that may be running, so that the new one starts with the interval and tag
        // given here.
        BXManager.StopNotificationLoop();
        BXManager.StartNotificationLoop(user, TAG: tag);
        IsPollNotificationsActive = true;
    }

    public void StopPollingNotifications()
    {
        IsPollNotificationsActive = false;
        isPollingOnce = false;
        BXManager.StopNotificationLoop();
    }

    /// <summary>Fetches the mailbox once more, between two polls.</summary>
    public void PollNotificationsOnce(string? tag)
    {
        // InitialCheck stands last, so it runs only for a call that nothing else holds back.
        if (isPollingOnce || !IsPollNotificationsActive || CurrentPlayerUser is not { } user || !InitialCheck(tag))
            return;

        // Set before the request starts, since the handlers of its reply read the flag.
        isPollingOnce = true;
        BXManager.StartNotificationLoop(user, onetime: true, tag);
    }

    /// <summary>Puts a message into a player's mailbox. <paramref name="config"/> says whether their device shows it, too; with -1 it doesn't.</summary>
    public void PostNotification(string uName, string msg, int config, bool bPushOnly, IReadOnlyDictionary<string, string>? customData, string? tag)
    {
        // With a config of -1 the device shows nothing, so bPushOnly is overruled: -1 with true
        // gives push_only false, and 1 with true gives true.
        if (IsLoginCreated && msg != "" && GetUser(uName) is { } user && InitialCheck(tag))
            BXManager.PostNotification(user, msg, customData, push: config, push_only: bPushOnly && config != -1, TAG: tag);
    }

    void OnMessages(List<BXNotificationMessage> messages, string? tag)
    {
        APICount++;
        var news = new News();
        var asksForLeagues = false;
        foreach (var message in messages)
        {
            // The receiver is tested first, so a message for somebody else is never recorded as
            // arrived.
            if (!IsCurrentPlayer(message.receiver) || !arrivedMessages.TryAdd(message))
                continue;

            if (!TryApply(message, news))
                HandleClanMessage(message, tag);
        }

        if (isPlayerValid)
            asksForLeagues = RaiseNews(news, tag);

        // Must run before the flag is cleared in the next line, because only the reply to a single
        // fetch counts as the end of a request under way.
        OnSuccess(messages, tag, bIgnoreRequestCount: !isPollingOnce);
        isPollingOnce = false;
        // Handlers of the events raised above may have logged the player out, so this is tested
        // again before more is requested.
        if (!isPlayerValid)
            return;

        // The first reply after a login asks for the leagues even if it brought no news of them.
        if (!hasFetchedMailbox)
        {
            hasFetchedMailbox = true;
            asksForLeagues = true;
            OnNotificationPollCalledOnce.Raise();
        }

        // The reasons are gathered in one flag, so a reply that both starts and ends leagues leads
        // to a single request here.
        if (asksForLeagues)
            GetRunningLeagues_HV(null);

        UpdateChatConnection(hasNetwork: true);
    }

    /// <summary>Updates the player's records from a message. False for other messages.</summary>
    bool TryApply(BXNotificationMessage message, News news)
    {
        switch (message.type, message.data)
        {
            // A match that the sessions already hold fails this condition and falls through to the
            // default case. AddSession answers with a negative number when it adds nothing, and
            // the |= keeps an earlier true: results of 0 and then -1 still leave HasMatches set.
            case (MSG_TYPE_NEW_COMPLETED_SESSION, BXHistoryRecord match) when player!.sessions.GetSession(match.sess_id) is null:
                news.HasMatches |= player.sessions.AddSession(match, 0) >= 0;
                return true;
            case (MSG_TYPE_LEAGUE_STARTED, BXLeague league):
                AddLeague(league, HV_LeagueStatus.Started, news.Started);
                return true;
            case (MSG_TYPE_LEAGUE_COMPLETED, BXLeague league):
                AddLeague(league, HV_LeagueStatus.Completed, news.Completed);
                return true;
            case (MSG_TYPE_LEAGUE_UPCOMING, BXLeague league):
                AddLeague(league, HV_LeagueStatus.UpComing, news.Upcoming);
                return true;
            case (MSG_TYPE_FRIEND_REQUEST, BXFriendRequest request) when !IsCurrentPlayer(request.sender):
                AddFriendRequest(request, news.Friends);
                return true;
            case (MSG_TYPE_GIFT_REQUEST_RECEIVED, BXGiftRequest { dir: BXGiftRequestDirection.GIFT_REQUEST } request) when !IsCurrentPlayer(request.sender):
                AddGiftRequest(request, news.Gifts);
                return true;
            case (MSG_TYPE_GIFT_RECEIVED, BXGiftRequest { dir: BXGiftRequestDirection.GIFT_REPLY } present) when !IsCurrentPlayer(present.sender):
                // The count before and after shows whether AddGift took the present. If it stays
                // the same, the inventory isn't loaded again.
                var countBefore = player!.gifts.giftList.Count;
                player.gifts.AddGift(present);
                if (player.gifts.giftList.Count > countBefore)
                    LoadUserInventory(null);   // the item is already the player's

                return true;
            default:
                return false;
        }
    }

    /// <summary>Raises the events for new records. True when leagues have begun or ended.</summary>
    bool RaiseNews(News news, string? tag)
    {
        if (news.HasMatches)
        {
            // Comes before the event, so that its handlers find the marks in place.
            player!.sessions.CheckForRevengeTaken();   // marks avenged matches
            OnGetSessionsSuccessEvent.Raise(player.sessions, player.sessions.RecentSessions, tag);
        }

        if (news.Started.Count > 0)
            OnLeaguesStartedEvent.Raise(player!.leagues, news.Started, tag);

        if (news.Completed.Count > 0)
            EndLeagues(news.Completed, tag);

        if (news.Upcoming.Count > 0)
            OnLeaguesUpcomingEvent.Raise(player!.leagues, news.Upcoming, tag);

        if (news.Friends.Count > 0)
            OnGetPendingFriendRequestsSuccessEvent.Raise(player!.friendRequests, news.Friends, tag);

        if (news.Gifts.Count > 0)
            OnGetPendingGiftRequestsSuccessEvent.Raise(player!.giftRequests, news.Gifts, tag);

        // Upcoming leagues don't count: one started league gives true, three upcoming ones alone
        // give false.
        return news.Started.Count + news.Completed.Count > 0;
    }

    /// <summary>Deletes the event data of finished leagues that the player has left, and pays for the others.</summary>
    void EndLeagues(List<HV_League> completed, string? tag)
    {
        var hasChanged = false;
        // The |= calls Remove for each league, even once hasChanged is true; a short-circuiting ||
        // would leave the data of later leagues behind.
        foreach (var league in completed.Where(league => !IsLeagueInExisting(league)))
            hasChanged |= player!.existingEventsData.Remove(league.id);

        // The data of left leagues is gone by now, but it is sent to the backend only after the
        // event and the rewards, and only if something was removed.
        OnLeaguesCompletedEvent.Raise(player!.leagues, completed, tag);
        CheckForLeagueRewards(fetchMissingLeagues: false);
        if (hasChanged)
            UpdateExistingEventsData(null, null);
    }

    partial void ForgetNotifications()
    {
        // Lets the first reply after the next login ask for leagues and raise its event again.
        hasFetchedMailbox = false;
        arrivedMessages = new();
        StopPollingNotifications();
    }
}
