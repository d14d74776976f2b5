using Brevix;

namespace Kestrova;

/// <summary>Matches against the earlier flights of others: finding an opponent, sending the result, and taking revenge.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    const string SelectionFailedMessage = "Opps Something Went Wrong!";

    /// <summary>The tag of a sent match for which the caller gives none: the request's "is_reply" as text.</summary>
    const string DefaultMatchTag = "False";

    /// <summary>The match to avenge, and the tag of the request for the opponent's current profile.</summary>
    (HV_Session Match, string? Tag)? awaitedRevenge;

    /// <summary>The earlier match that is being avenged, not the new one that takes revenge.</summary>
    HV_Session? revengeSession;

    /// <summary>The players whom the last search has found.</summary>
    public List<HV_User> UserList { get; private set; } = [];
    public HV_User? CurrentOpponent { get; private set; }

    /// <summary>The last profile of another player that was read.</summary>
    public BXUser? CurrentOpponentUser { get; private set; }

    /// <summary>The match against the current opponent. The game enters the result and sends it.</summary>
    public HV_Session? CurrentSession { get; private set; }

    partial void SubscribeToMatches()
    {
        Subscribe(Events.Lobby.OnRandomOppnsFound, OnOpponentsFound);
        Relay(Events.Lobby.OnRandomOppnSearchFailed, OnGetUsersFailureEvent);
        Subscribe(Events.Sessions.OnNewCompletedSessionSent, (match, user, _, _, tag) => OnMatchSent(match, user, tag));
        Relay(Events.Sessions.OnNewCompletedSessionFailed, OnSendSessionFailureEvent);
        Subscribe(Events.UserProfile.OnHistoryRetrieved, (user, records, _, tag) => OnHistory(user, records, tag));
        Relay(Events.UserProfile.OnHistoryRequestFailed, OnGetSessionsFailureEvent);
    }

    /// <summary>Searches opponents near the player's level.</summary>
    public void GetUsers(int limit, IReadOnlyDictionary<string, string>? customQueries, string? tag)
    {
        if (isPlayerValid && CurrentPlayerUser is { } user && InitialCheck(tag))
            BXManager.FindRandomOpponents(user, limit: limit, custom_queries: customQueries, TAG: tag);
    }

    void OnOpponentsFound(List<BXUser> users, string? tag)
    {
        if (users.Count > 0)
        {
            CurrentOpponent = null;
            UserList = users.ConvertAll(user => HV_User.Create(user)!);
        }

        RaiseSuccess(OnGetUsersSuccessEvent, UserList, tag);
    }

    /// <summary>Selects an opponent by name, even one whom no search has found.</summary>
    public void SelectOpponent(string oppnName, HV_League? league, string? tag)
    {
        if (oppnName != "")
            SelectOpponent(UserList.Find(user => user.userName == oppnName) ?? new() { userName = oppnName }, null, league, tag);
    }

    /// <summary>Selects an opponent; <paramref name="revenge"/> is the match that the new one avenges, if any.</summary>
    public void SelectOpponent(HV_User? oppn, HV_Session? revenge, HV_League? league, string? tag)
    {
        if (oppn is not { userName.Length: > 0 } || !isPlayerValid || oppn.userName == player!.userName)
        {
            OnOpponentSelectedFailureEvent.Raise(0, SelectionFailedMessage, tag);
            return;
        }

        CurrentOpponent = oppn;
        CurrentSession = HV_Session.Begin(player.user, oppn, revenge, league);
        OnOpponentSelectedSuccessEvent.Raise(CurrentSession, oppn, tag);
    }

    public void ClearCurrentSession() => CurrentSession = null;

    /// <summary>Sends a match; without one, the current match.</summary>
    public void SendSession(HV_Session? session, string? tag)
    {
        session ??= CurrentSession;
        if (session is null || session.to.userName == "" || session.result == HV_Result_Type.None || !isPlayerValid
            || session.to.userName == player!.userName || GetUser(player.userName) is not { } sender || !InitialCheck(tag))
            return;

        session.from.userName = player.userName;
        session.SetWinnerAndRevengeState();
        var opponent = CurrentOpponent?.userName == session.to.userName ? CurrentOpponent.GetBXUser() : new("username", session.to.userName);
        var result = Enum.Parse<SessionResult>($"{session.result}", ignoreCase: true);
        BXSession.NewCompletedSession(sender, opponent, session.from.score, session.to.score, result, session.leagueId, is_reply: false,
            session.bTempSession, session.Attributes, generate_notification: true, TextOrDefault(tag, DefaultMatchTag));
    }

    void OnMatchSent(BXSession match, BXUser user, string? tag)
    {
        if (!isPlayerValid)
        {
            OnSuccess(match, tag);
            return;
        }

        var isTemporary = WireJson.TextOf(match.sess_attribs.GetValueOrDefault("temp_sess")) == "1";
        var index = isTemporary || !IsCurrentPlayer(user) ? -1 : player!.sessions.AddSession(match, 0);
        var session = index >= 0 ? player!.sessions.sessionList[index] : new() { bTempSession = isTemporary };
        if (index >= 0)
            UpdateAfterMatch(session, user);
        else
            session.CopyFrom(match);

        OnSuccess(match, tag);
        OnSendSessionSuccessEvent.Raise(session, index, tag);
    }

    void UpdateAfterMatch(HV_Session session, BXUser user)
    {
        if (revengeSession != null)
        {
            UpdateAvengedMatch(avenged: revengeSession, revenge: session);
            player!.sessions.CheckForRevengeTaken();   // marks avenged matches
        }

        player!.user.profileScores!.CopyFrom(user);
        session.LoadOppnPicture();
    }

    /// <summary>Closes the avenged match after a revenge, won or lost. In a chain of revenges, only a won one counts; the opponent may then take the next.</summary>
    static void UpdateAvengedMatch(HV_Session avenged, HV_Session revenge)
    {
        var from = revenge.from.state;
        var to = revenge.to.state;
        var isDecided = from == HV_Session_State.RevengeTaken && to == HV_Session_State.RevengeTaken;
        if (avenged.bRevengeLooping)
        {
            revenge.bRevengeLooping = true;
            isDecided = from == HV_Session_State.CanTakeRevenge || to == HV_Session_State.CanTakeRevenge;
        }

        if (isDecided)
        {
            avenged.from.state = HV_Session_State.RevengeTakenAgainst;
            avenged.to.state = HV_Session_State.RevengeTakenAgainst;
        }
    }

    /// <summary>
    /// Fetches the opponent's profile, then selects them. <paramref name="revenge"/> is the match to avenge. With
    /// <paramref name="bRevengeLooping"/>, they may take revenge in turn.
    /// </summary>
    public void TakeRevenge(HV_Session revenge, bool bRevengeLooping, string? tag)
    {
        if (revenge.from.userName == "" || revenge.to.userName == "" || !isPlayerValid || revenge.OppnInfo.userName == player!.userName
            || !InitialCheck(tag, bIgnoreRequestCount: true))
            return;

        revenge.bRevengeLooping = bRevengeLooping;
        revengeSession = revenge;
        awaitedRevenge = (revenge, TextOrDefault(tag, revenge.id));
        GetProfile(revenge.OppnInfo.userName, bForced: false, awaitedRevenge.Value.Tag);
    }

    /// <summary>Selects the opponent if a revenge waits for this profile.</summary>
    void ContinueRevenge(HV_User found, string? tag)
    {
        if (awaitedRevenge is not { } awaited || awaited.Tag != tag || awaited.Match.OppnInfo.userName != found.userName)
            return;

        awaitedRevenge = null;
        SelectOpponent(found, awaited.Match, player?.leagues.GetLeague(awaited.Match.leagueId), tag);
    }

    void FailRevenge(BXException error, string? tag)
    {
        if (awaitedRevenge?.Tag != tag)
            return;

        awaitedRevenge = null;
        OnOpponentSelectedFailureEvent.Raise(error.err_code, NameOf(error), tag);
    }

    /// <summary>Fetches the player's last matches.</summary>
    public void GetSessions(int limit, string? tag)
    {
        if (isPlayerValid && CurrentPlayerUser is { } user && InitialCheck(tag))
            user.FetchHistory(0, limit, SortOrder.SORT_DESC, tag);
    }

    void OnHistory(BXUser user, List<BXHistoryRecord> records, string? tag)
    {
        if (IsCurrentPlayer(user))
        {
            foreach (var record in records)
            {
                var index = player!.sessions.AddSession(record);
                player.sessions.sessionList[index].LoadOppnPicture();
            }

            player!.sessions.CheckForRevengeTaken();
        }

        OnSuccess(records, tag);
        if (isPlayerValid)
            OnGetSessionsSuccessEvent.Raise(player!.sessions, player.sessions.RecentSessions, tag);
    }

    partial void ForgetMatches()
    {
        CurrentOpponent = null;
        CurrentOpponentUser = null;
        CurrentSession = null;
        revengeSession = null;
        awaitedRevenge = null;
        UserList = [];
    }
}
