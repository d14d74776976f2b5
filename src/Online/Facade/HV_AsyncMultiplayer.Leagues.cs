/*
 * Fetches leagues from the backend and from the game's own league service, and keeps them in the
 * player's league list and in LeaguesInfo. Public methods test their preconditions and send a
 * request; the answer comes through the handlers of SubscribeToLeagues or, for the league service,
 * through a task that ends in ReadLeagues. Lists from either source meet in OnLeagues or
 * FailLeagues, details in OnLeagueInfo, groups in OnLeagueJoined. The tag travels with each
 * request, and a tag for rewards makes the handlers continue the payment of finished leagues.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Brevix;

namespace Kestrova;

/// <summary>The leagues, and the group of competitors that the player has in each.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>All leagues whose details were fetched.</summary>
    public List<HV_League> LeaguesInfo { get; } = [];

    partial void SubscribeToLeagues()
    {
        // These lists are paired with an empty type. As areEligible stays false, OnLeagues doesn't
        // write that type into the record.
        Subscribe(Events.Leagues.OnRunningLeaguesRetrieved, (leagues, tag) =>
            OnLeagues(leagues.ConvertAll(league => (league, "")), HV_LeagueStatus.Started, tag));
        Subscribe(Events.Leagues.OnFutureLeaguesRetrieved, (leagues, tag) =>
            OnLeagues(leagues.ConvertAll(league => (league, "")), HV_LeagueStatus.UpComing, tag));
        Subscribe(Events.Leagues.OnRunningLeaguesRequestFailed, (error, tag) => FailLeagues(error, HV_LeagueStatus.Started, tag));
        Subscribe(Events.Leagues.OnFutureLeaguesRequestFailed, (error, tag) => FailLeagues(error, HV_LeagueStatus.UpComing, tag));
        Subscribe(Events.Leagues.OnLeagueDetailsRetrieved, OnLeagueInfo);
        Subscribe(Events.Leagues.OnLeagueDetailsRetrievalFailed, FailLeagueInfo);
        Subscribe(Events.Leagues.OnLeagueJoined, OnLeagueJoined);
        Relay(Events.Leagues.OnLeagueJoinFailed, OnGetLeagueGroupFailureEvent);
        // Listens for server errors, which take the ids of failed requests for rewards out of the
        // waiting sets. An id left there would be skipped by the next check.
        SubscribeToLeagueRewards();
    }

    /// <summary>Fetches the running leagues, such as live events, from the game's own league service, which also knows their types.</summary>
    public void GetRunningLeagues_HV(string? tag)
    {
        // With the setting off nothing is sent and no event is raised, so a caller mustn't count
        // on an answer.
        if (HV_ServerLayer.Settings.useRunningLeaguesValidation)
            AskLeagueService(HV_ServerLayer.RunningLeaguesUrl_HV, HV_LeagueStatus.Started, TextOrDefault(tag, "hv_running_league"), requestBody =>
            {
                if (player!.existingLeagues.Count > 0)   // the leagues that the player has joined
                    requestBody["existingLeagues"] = JsonSerializer.SerializeToNode(player.existingLeagues);
            });
    }

    /// <summary>
    /// Asks the league service for leagues that haven't started. The count goes into the request's
    /// body; 0 or less sends nothing.
    /// </summary>
    public void GetUpcomingLeagues_HV(int count, string? tag)
    {
        if (HV_ServerLayer.Settings.useUpcomingLeaguesValidation && count > 0)
            AskLeagueService(HV_ServerLayer.UpcomingLeaguesUrl_HV, HV_LeagueStatus.UpComing, TextOrDefault(tag, "hv_upcoming_league"),
                requestBody => requestBody["count"] = count);
    }

    /// <summary>
    /// Builds the body that both kinds of request share, lets the callback add its own fields, and
    /// starts the overload below as a task. If a precondition fails, it returns without calling
    /// FailLeagues.
    /// </summary>
    void AskLeagueService(string url, HV_LeagueStatus status, string tag, Action<JsonObject> add)
    {
        var device = CreateDeviceAttributes();
        // InitialCheck stands last, so that it runs only for a request that has passed all other
        // tests.
        if (!HV_ServerLayer.Settings.enableLeagues || !isPlayerValid || CurrentPlayerUser is null
            || device["hv_game_id"] == "" || device["hv_device_id"] == "" || device["hv_version"] == "" || !InitialCheck(tag))
            return;

        var requestBody = new JsonObject
        {
            ["gameId"] = device["hv_game_id"], ["uniqueId"] = device["hv_device_id"], ["version"] = device["hv_version"],
            ["appId"] = HV_ServerSettings.appId, ["criteria"] = JsonNode.Parse(player!.user.profileScores!.ToJson()),
        };
        // Must come before ToJsonString: fields added after that wouldn't be in the text that is
        // sent.
        add(requestBody);
        StartTask(AskLeagueService(url, requestBody.ToJsonString(), status, tag));
    }

    /// <summary>
    /// Runs as a task: it pauses until the request is done, then reads the result. The error text
    /// of a failed request takes the same way as a reply, so ReadLeagues alone decides between
    /// success and failure.
    /// </summary>
    Steps AskLeagueService(string url, string requestBody, HV_LeagueStatus status, string tag)
    {
        var request = Web.Send(new(HttpMethod.Post, url) { HasCookies = true, Body = Encoding.UTF8.GetBytes(requestBody) });
        yield return Until(request);
        ReadLeagues(request.Succeeded ? request.Text : request.Error, status, tag);
    }

    /// <summary>Reads the league service's reply. An empty list raises no event.</summary>
    void ReadLeagues(string reply, HV_LeagueStatus status, string tag)
    {
        BXException error;
        try
        {
            var read = WireJson.Read(reply) ?? throw new FormatException();
            var replyStatus = read.Get<string>("status");
            if (replyStatus == "ok")
            {
                // A league without "type_id" gets the type "", rather than making the whole list
                // fail.
                var leagues = read.GetListOrEmpty("leagues").ConvertAll(league => (BXLeague.Read(league), league.Find<string>("type_id") ?? ""));
                if (leagues.Count > 0)
                    OnLeagues(leagues, status, tag, areEligible: true);

                return;
            }

            // With the status "error" the exception comes from the reply itself. Any other status,
            // such as "busy", gives a general server error that quotes the whole reply.
            error = replyStatus == "error" ? BXException.Read(read.Get<JsonMap>("error")) : BXException.Server("Server error: " + reply);
        }
        catch (Exception fault) when (fault is FormatException or KeyNotFoundException)
        {
            error = BXException.Server("Invalid JSON in output" + reply);
        }

        FailLeagues(error, status, tag);
    }

    /// <summary>
    /// Stores the leagues first and raises the events afterwards, so that listeners find them in
    /// the player's list. Without a valid player nothing is stored, and only OnSuccess is called.
    /// </summary>
    void OnLeagues(List<(BXLeague League, string Type)> leagues, HV_LeagueStatus status, string? tag, bool areEligible = false)
    {
        var added = new List<HV_League>();
        if (isPlayerValid)
            foreach (var (league, type) in leagues)
            {
                var record = AddLeague(league, status, added);
                if (areEligible && record != null)
                {
                    // Only replies of the league service reach this. Lists from the backend leave
                    // both fields alone here, so they don't overwrite a type with "".
                    record.bIsEligible = true;
                    record.type_id = type;
                }
            }

        OnSuccess(leagues, tag);
        if (!isPlayerValid)
            return;

        (status == HV_LeagueStatus.Started ? OnGetRunningLeaguesSuccessEvent : OnGetFutureLeaguesSuccessEvent).Raise(player!.leagues, added, tag);
        // Called without arguments, this checks all leagues the player's list holds, not just
        // those that came with this reply.
        if (status == HV_LeagueStatus.Started)
            CheckForLeagueRewards();
    }

    /// <summary>Adds or updates a league, and lists its record in <paramref name="added"/>. Null for a league that isn't for this game.</summary>
    HV_League? AddLeague(BXLeague league, HV_LeagueStatus status, List<HV_League> added)
    {
        var index = player!.leagues.AddLeague(league, status);
        if (index < 0)
            return null;

        // Hands out the list's own record, so that what OnLeagues sets on it stays in the player's
        // list.
        var record = player.leagues.leagueList[index];
        added.Add(record);
        return record;
    }

    void FailLeagues(BXException error, HV_LeagueStatus status, string? tag)
    {
        Fail(status == HV_LeagueStatus.Started ? OnGetRunningLeaguesFailureEvent : OnGetFutureLeaguesFailureEvent, error, tag);
        // The check works on leagues the game knows already, so it doesn't need the list that
        // failed to arrive.
        if (status == HV_LeagueStatus.Started && isPlayerValid)
            CheckForLeagueRewards();
    }

    public void GetRunningLeagues(string? tag)
    {
        if (HV_ServerLayer.Settings.enableLeagues && isPlayerValid && CurrentPlayerUser is { } user && InitialCheck(tag))
            BXManager.FetchRunningLeagues(user, tag);
    }

    public void GetFutureLeagues(uint start, uint limit, string? tag)
    {
        if (HV_ServerLayer.Settings.enableLeagues && isPlayerValid && CurrentPlayerUser is { } user && InitialCheck(tag))
            BXManager.FetchFutureLeagues(user, start, limit, tag);
    }

    /// <summary>
    /// Fetches one league's details; OnLeagueInfo or FailLeagueInfo takes the answer. Without a
    /// tag, the league's id serves as one. Unlike the requests for lists, this needs no valid
    /// player.
    /// </summary>
    public void GetLeagueInfo(string leagueId, string? tag)
    {
        if (HV_ServerLayer.Settings.enableLeagues && leagueId != "" && InitialCheck(tag))
            BXManager.FetchLeagueDetails(leagueId, TextOrDefault(tag, leagueId));
    }

    void OnLeagueInfo(BXLeague backendLeague, string? tag)
    {
        // A reply from which no league can be made counts as a failure, which also takes its id
        // out of unKnownLeagues if it was requested for rewards.
        if (HV_League.Create(backendLeague) is not { } league)
        {
            FailLeagueInfo(BXException.Server("This league has no beginning."), tag);
            return;
        }

        // The status must be current here: AddLeague receives it below, and the steps for rewards
        // depend on it.
        league.UpdateStatus();
        // Removing the former copy first keeps one entry for each id.
        LeaguesInfo.RemoveAll(info => info.id == league.id);
        LeaguesInfo.Add(league);
        OnSuccess(backendLeague, tag);
        if (!isPlayerValid)
            return;

        var index = player!.leagues.AddLeague(backendLeague, league.Status);
        // From here on, listeners and rewards work with the record in the player's list. If the
        // list didn't take the league, the index is negative and the fresh object is used.
        if (index >= 0)
            league = player.leagues.leagueList[index];

        OnGetLeagueInfoSuccessEvent.Raise(league, tag);
        if (IsForRewards(tag))
            OnLeagueInfoForRewards(league);

        // Event data goes only when the league is completed and isn't among the player's joined
        // ones. While either condition fails, the entry stays.
        var isObsolete = league.Status == HV_LeagueStatus.Completed && !IsLeagueInExisting(league);
        if (isObsolete && player.existingEventsData.ContainsKey(league.id))
        {
            player.existingEventsData.Remove(league.id);
            UpdateExistingEventsData(null, null);
        }
    }

    /// <summary>
    /// Besides raising the failure event, this ends the wait for a league requested for rewards, so
    /// that a later check can ask again.
    /// </summary>
    void FailLeagueInfo(BXException error, string? tag)
    {
        Fail(OnGetLeagueInfoFailureEvent, error, tag);
        OnLeagueInfoForRewardsFailed(error, tag);
    }

    /// <summary>Fetches the group in which the player, or their clan, competes in this league. Puts them into one first if they have none yet.</summary>
    public void GetLeagueGroup(HV_League league, string? tag)
    {
        if (!isPlayerValid || league.id == "" || !league.bIsGroupingBased || GetUser(player!.userName) is not { } user)
            return;

        // The second branch tests the kind of league again. Otherwise a request for a single
        // player that InitialCheck refused would go on as one for the clan. In a league of clans,
        // a player without a clan sends nothing.
        if (!league.bIsClanGroupingBased && InitialCheck(tag))
            league.ToBackend().JoinLeague(user, tag);
        else if (league.bIsClanGroupingBased && player.clan is { } clan && InitialCheck(tag))
            league.ToBackend().JoinLeague(clan.ToBackend(), user, tag);
    }

    void OnLeagueJoined(BXLeague backendLeague, BXLeagueSegmentInfo? segment, string? tag)
    {
        // Prefers the player's record, then the fetched details, and makes a new league from the
        // reply only if neither has this id. Thus the group lands on the object that the other
        // methods use, if there is one.
        var league = player?.leagues.GetLeague(segment?.event_id) ?? LeaguesInfo.Find(info => info.id == segment?.event_id)
            ?? HV_League.Create(backendLeague);
        OnSuccess(segment, tag);
        if (league is null || HV_LeagueGroup.Create(segment) is not { } group)
            return;

        // Must be set before the check for rewards: CheckBoards requests the group again while
        // groupInfo is null, and that reply would lead back here.
        league.groupInfo = group;
        if (IsForRewards(tag) && league.Status == HV_LeagueStatus.Completed)
            CheckForLeagueRewards([league], fetchMissingLeagues: false);

        OnGetLeagueGroupSuccessEvent.Raise(group, league, tag);
    }
}
