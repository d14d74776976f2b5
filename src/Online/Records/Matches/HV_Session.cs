using Brevix;

namespace Kestrova;

/// <summary>A match that one player has flown. The opponent sees it later, and may take revenge.</summary>
public sealed partial class HV_Session
{
    public string id = "";

    /// <summary>The id of the player from whose side the match is seen, mostly this game's own. They are <see cref="from"/> or <see cref="to"/>.</summary>
    public string userName = "";
    public string gameType = "";
    public string leagueName = "";
    public string leagueId = "";

    /// <summary>Nothing in the game uses this text. It is only sent along with the match.</summary>
    public string group = "";

    public string customData = "";

    /// <summary>When the match began, in seconds since 1970.</summary>
    public long updatedOn;

    /// <summary>For flights in live events: the id of <see cref="eventPointsTotal"/>. With both, the services count each flight once.</summary>
    internal string eventPointsTotalId = "";

    /// <summary>For flights in live events: all points that this game has brought to the event, including those that were sent before.</summary>
    internal string eventPointsTotal = "";

    /// <summary>True when the game takes points back: the score lowers the player's entry in an event, which a flight never does.</summary>
    internal bool lowersEventScore;

    /// <summary>Revenge may be taken again and again, by each side in turn.</summary>
    public bool bRevengeLooping;

    /// <summary>The services don't store the match.</summary>
    public bool bTempSession;

    /// <summary>The player's result.</summary>
    public HV_Result_Type result;

    /// <summary>The user name; empty for a tie.</summary>
    public string winner = "";

    /// <summary>The name that players see; empty for a tie.</summary>
    public string winnerName = "";

    /// <summary>The id of the match that this one avenges.</summary>
    public string revengeSessionId = "";

    /// <summary>The player who sent the match.</summary>
    public readonly HV_SessionUserInfo from = new() { bIsCreator = true };

    /// <summary>The opponent of <see cref="from"/>.</summary>
    public readonly HV_SessionUserInfo to = new();

    /// <summary>The player's side; in a match between others, the sender's.</summary>
    public HV_SessionUserInfo UserInfo => to.userName == userName ? to : from;

    /// <summary>The opponent's side; in a match between others, the sender's.</summary>
    public HV_SessionUserInfo OppnInfo => from.userName == userName ? to : from;

    public HV_Result_Type UserResult => ResultOf(UserInfo);
    public HV_Result_Type OppnResult => ResultOf(OppnInfo);

    public HV_Session_State state => from.userName == userName ? from.state : to.state;
    public bool CanTakeRevenge => state == HV_Session_State.CanTakeRevenge;

    /// <summary>True if this match was itself the revenge for another one.</summary>
    public bool IsRevengeTaken => revengeSessionId != "" && (from.state == HV_Session_State.RevengeTaken || to.state == HV_Session_State.RevengeTaken);

    HV_Result_Type ResultOf(HV_SessionUserInfo side)
    {
        if (winner == "")
            return HV_Result_Type.Tie;

        return winner == side.userName ? HV_Result_Type.Win : HV_Result_Type.Loss;
    }

    static string NameOf(BXUser? user) => user?.attribs.GetValueOrDefault("username") ?? "";

    static HV_Result_Type ParseResult(string? text, HV_Result_Type defaultValue) =>
        Enum.TryParse<HV_Result_Type>(text, ignoreCase: true, out var read) ? read : defaultValue;

    /// <summary>Reads a running match, or one that the player has just sent.</summary>
    public void CopyFrom(BXSession sess)
    {
        id = sess.sess_id ?? "";
        updatedOn = (long)sess.start_time_timestamp;
        if (sess.attribs.TryGetValue("revengeLooping", out var looping))
            bRevengeLooping = looping == "1";

        gameType = sess.attribs.GetValueOrDefault("gameType") ?? gameType;
        leagueName = sess.attribs.GetValueOrDefault("leagueName") ?? leagueName;
        leagueId = string.IsNullOrEmpty(sess.league_id) ? leagueId : sess.league_id;
        if (sess.current_initiator is { } initiator)
            from.CopyFrom(initiator);

        if (sess.round_scores.Count is 1 or 2)
            foreach (var (user, round) in sess.round_scores)
                CopyRound(user, round);
    }

    void CopyRound(BXUser user, RoundScore round)
    {
        var name = NameOf(user);
        if (name == NameOf(BXManager.User))
            userName = name;

        var side = name == from.userName ? from : to;
        if (side == to)
            to.CopyFrom(user);
        else
            foreach (var (key, value) in round.extra)
                populate(key, value);

        if (name == userName)
            result = ParseResult($"{round.result}", result);

        if (round.result == SessionResult.WIN)
        {
            winner = name;
            winnerName = user.attribs.GetValueOrDefault("name") ?? "";
        }

        side.score = round.score;
        side.CopyPicture(user);
    }

    /// <summary>Reads a finished match.</summary>
    public void CopyFrom(BXHistoryRecord record)
    {
        id = record.sess_id ?? "";
        updatedOn = (long)record.start_time_timestamp;
        leagueId = string.IsNullOrEmpty(record.league_id) ? leagueId : record.league_id;
        result = ParseResult(record.result, result);
        userName = NameOf(record.owner);
        var isCreatedByOwner = NameOf(record.creator) == userName;
        var creator = record.creator;
        var other = isCreatedByOwner ? record.oppn : record.owner;
        from.score = isCreatedByOwner ? record.my_score : record.oppn_score;
        to.score = isCreatedByOwner ? record.oppn_score : record.my_score;
        foreach (var (side, user) in new[] { (from, creator), (to, other) })
            if (user != null)
                side.CopyFrom(user);

        foreach (var (key, value) in (isCreatedByOwner ? record.my_custom_data : record.oppn_custom_data)?.MembersAsText ?? [])
            populate(key, value);

        foreach (var (side, user) in new[] { (from, creator), (to, other) })
            if (user != null)
                side.CopyPicture(user);

        var winningUser = result switch
        {
            HV_Result_Type.Win => record.owner,
            HV_Result_Type.Loss => record.oppn,
            _ => null,
        };
        winner = NameOf(winningUser);
        winnerName = winningUser?.attribs.GetValueOrDefault("name") ?? "";
    }

    /// <summary>Reads a value that a game has sent along. "user" is the sender, "oppn" the opponent. Unreadable values are ignored, since others wrote them.</summary>
    public void populate(string key, string? value)
    {
        if (string.IsNullOrEmpty(value))
            return;

        switch (key)
        {
            case "user_gameData": from.gameData = HV_GameData.Create(value) ?? from.gameData; break;
            case "oppn_gameData": to.gameData = HV_GameData.Create(value) ?? to.gameData; break;
            case "user_profileScores": from.profileScores = HV_ProfileScores.Create(value) ?? from.profileScores; break;
            case "oppn_profileScores": to.profileScores = HV_ProfileScores.Create(value) ?? to.profileScores; break;
            case "user_customData": from.customData = value; break;
            case "oppn_customData": to.customData = value; break;
            case "from_state": from.state = ParseState(value, from.state); break;
            case "to_state": to.state = ParseState(value, to.state); break;
            case "fromPicUrl": from.picUrl = value; break;
            case "toPicUrl": to.picUrl = value; break;
            case "winner":
                winner = value;
                winnerName = winnerName == "" ? value : winnerName;
                break;
            case "group": group = value; break;
            case "customData": customData = value; break;
            case "gameType": gameType = value; break;
            case "leagueName": leagueName = value; break;
            case "leagueId": leagueId = value; break;
            case "revengeSessionId": revengeSessionId = value; break;
            case "revengeLooping": bRevengeLooping = value == "1"; break;
        }
    }

    /// <summary>Reads a state, which is a number or a name.</summary>
    static HV_Session_State ParseState(string text, HV_Session_State defaultValue) =>
        Enum.TryParse<HV_Session_State>(text, ignoreCase: true, out var read) && Enum.IsDefined(read) ? read : defaultValue;

    public void LoadOppnPicture() => OppnInfo.LoadPicture();
}
