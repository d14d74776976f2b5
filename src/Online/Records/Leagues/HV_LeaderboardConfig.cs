using System.Globalization;
using Brevix;

namespace Kestrova;

/// <summary>A league's settings for one of its boards.</summary>
public sealed class HV_LeaderboardConfig
{
    const string Group = "user.segment.segment_id";
    const string ClanGroup = "user.groups.clan.segment.segment_id";

    public string id = "";
    public string name = "";

    /// <summary>Events find their board by its description.</summary>
    public string description = "";

    /// <summary>The score that the board ranks, in the backend's words, such as "league_scores['x11']".</summary>
    public string ranks = "";

    /// <summary>The name of the attribute that divides players into groups, such as "user.attrib.event_group_id".</summary>
    public string extra_param = "";

    /// <summary>Fetched later than the settings, and kept when the league is read again.</summary>
    public HV_GameScores? gameScores;
    public HV_GameScore? you;

    public long totalEntries = -1;
    public double totalScore = -1;

    /// <summary>Nothing in the game reads this lower limit of the board.</summary>
    public double? bottomClamp;

    /// <summary>Nothing in the game reads this upper limit of the board.</summary>
    public double? topClamp;

    /// <summary>The board ranks clans, not players.</summary>
    public bool bIsClanBased;

    /// <summary>Nothing in the game reads this setting, which belongs to <see cref="bottomClamp"/> and <see cref="topClamp"/>.</summary>
    public bool bIsExcludeClamped;

    public HV_Score_Save_Type scoreSaveType;
    public HV_Score_Order_Type scoreOredring;

    /// <summary>True if the board ranks a score that players send with each match or flight, not a score in their profiles.</summary>
    public bool bIsSessionBased => ranks.Contains("session.data[");

    /// <summary>True if the board ranks players by scores that count only in this league.</summary>
    public bool bIsLeagueBased => ranks.Contains("league_scores[");

    public bool bIsProfileScoreBased => ranks.Contains("scores[") && !bIsLeagueBased;

    /// <summary>The name in <see cref="ranks"/>, such as "x11".</summary>
    public string ScoreName => ranks[(ranks.IndexOf('[') + 1)..].Trim('\'', ']', ' ');

    /// <summary>True if the board's groups come from an attribute of the players, not from the league.</summary>
    public bool bIsUserAttribBased => extra_param.Contains("user.attrib.");
    public bool bIsBasedOn_event_group_id => extra_param == "user.attrib.event_group_id";

    /// <summary>True if the board compares players of the same clan, or of clans in the same group.</summary>
    public bool bIsClanUserBased => extra_param is "user.groups.clan.id" or ClanGroup;

    /// <summary>True if the board compares only players, or clans, who are in the same group of the league.</summary>
    public bool bIsLeagueGroupBased => extra_param is Group or ClanGroup;

    /// <summary>True if the player's place has changed, or the board wasn't read before.</summary>
    internal bool Differs(HV_GameScore newScore) =>
        totalEntries == -1 || you is null || (you.delta, you.rank, you.score) != (newScore.delta, newScore.rank, newScore.score);

    /// <summary>Reads the settings. Values of a wrong type are ignored.</summary>
    public static HV_LeaderboardConfig? Create(JsonMap? data)
    {
        if (data is not { Count: > 0 })
            return null;

        string Text(string key) => data.GetValueOrDefault(key) as string ?? "";
        var config = new HV_LeaderboardConfig
        {
            id = Text("lb_id"),
            name = Text("lb_name"),
            description = Text("lb_description"),
            ranks = Text("lb_field"),
            extra_param = (data.GetValueOrDefault("lb_params") as List<object?>)?.FirstOrDefault() as string ?? "",
            totalEntries = (long?)ReadNumber(data, "total_entries") ?? -1,
            totalScore = ReadNumber(data, "total_score") ?? -1,
            bottomClamp = ReadNumber(data, "lb_bottom_clamp"),
            topClamp = ReadNumber(data, "lb_top_clamp"),
            bIsClanBased = Text("lb_target") == "groups:clan",
            bIsExcludeClamped = ReadNumber(data, "lb_exclude_clamped") == 1,
            scoreSaveType = Text("lb_save_order") switch
            {
                "replace" => HV_Score_Save_Type.Replace,
                "add" => HV_Score_Save_Type.Add,
                _ => HV_Score_Save_Type.None,
            },
            scoreOredring = Text("lb_ordering") switch
            {
                "asc" => HV_Score_Order_Type.Ascending,
                "desc" => HV_Score_Order_Type.Descending,
                _ => HV_Score_Order_Type.None,
            },
        };
        if (data.GetValueOrDefault("user_rank") is JsonMap rank)
            config.you = config.CreateScore(rank);

        return config;
    }

    internal static double? ReadNumber(JsonMap data, string key) =>
        data.GetValueOrDefault(key) is long or double ? Convert.ToDouble(data[key], CultureInfo.InvariantCulture) : null;

    HV_GameScore CreateScore(JsonMap rank)
    {
        var row = new HV_GameScore
        {
            id = id,
            rank = (long?)ReadNumber(rank, "rank_global") ?? 0,
            score = ReadNumber(rank, "score") ?? 0,
            delta = (long?)ReadNumber(rank, "global_delta"),
            totalEntries = totalEntries,
            totalScore = totalScore,
        };
        if (HV_Player.Current?.user is not { } player)
            return row;

        row.userName = player.userName;
        row.firstName = player.firstName;
        row.lastName = player.lastName;
        row.customData = player.customData;
        row.name = player.firstName != "" ? player.firstName : player.userName;
        row.picUrl = player.picUrl;
        row.SetPic(player.pic);
        if (bIsClanBased && rank.GetValueOrDefault("clan") is JsonMap clan)
            row.BecomeClan(clan.GetValueOrDefault("name") as string ?? "", clan.GetValueOrDefault("id") as string ?? "");

        row.LoadPicture();
        return row;
    }
}
