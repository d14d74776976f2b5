using Brevix;

namespace Kestrova;

/// <summary>A live event: a league of the backend, and how the game plays it.</summary>
public sealed partial class EventData
{
    const string RankedTagKey = "ranked_lb_tag";
    const string ProgressTagKey = "progress_lb_tag";

    /// <summary>The backend's record of this event, which is a league there. Null until it has been read.</summary>
    public HV_League? league { get; private set; }
    public eGameMode mode { get; private set; } = eGameMode.NONE;
    public eEventCategory category { get; private set; }

    /// <summary>Only a sort key: the event with the lowest one comes first.</summary>
    public int minCR { get; private set; }

    /// <summary>Only for <see cref="EventManager.SortEvents"/>, which nothing calls: it puts the highest first.</summary>
    public int priority { get; private set; }

    /// <summary>The highest score that one flight can honestly reach; 0 means no limit.</summary>
    public double maxDeltaScore { get; private set; }

    /// <summary>The event's settings: its texts, pictures, price and mission.</summary>
    public ModeData modeData = new();
    public EligibilityData eligibilityData { get; private set; } = new();

    /// <summary>True if the event has its own rules for scores, which scoreConfigData contains. Combos multiply no scores then.</summary>
    public bool useScoreConfig;
    public string scoreConfigData = "";

    /// <summary>The name of the weather's effect; empty for a clear sky.</summary>
    public string EnvironmentalEffect = "";

    /// <summary>The rewards for final places.</summary>
    public readonly List<RwdData> rankRewards = [];

    /// <summary>The rewards for scores reached on the way.</summary>
    public readonly List<RwdData> progressRewards = [];

    /// <summary>The description of the board for <see cref="rankRewards"/>.</summary>
    string ranked_lb_tag = "";

    /// <summary>The description of the board for <see cref="progressRewards"/>.</summary>
    string progress_lb_tag = "";

    /// <summary>The id of the ranked board; empty if its places bring no prizes.</summary>
    public string ranked_lb_id { get; private set; } = "";

    /// <summary>The id of the board for <see cref="progressRewards"/>; empty if there are none.</summary>
    public string progress_lb_id { get; private set; } = "";

    public RewardEligibility rewardEligibility { get; }

    /// <summary>The player has flown the event.</summary>
    public bool bIsPlayed;

    /// <summary>The player has joined the event.</summary>
    public bool bIsSelected;

    /// <summary>Only for <see cref="EventManager.SortEvents"/>, which nothing calls. To see who has joined, use <see cref="bIsSelected"/>.</summary>
    public bool bIsNew;

    /// <summary>The player has paid for the entry. False again once the price is paid back.</summary>
    public bool IsPaidOnce;
    public bool bStoryPopupShown;

    public EventData() => rewardEligibility = new(this);
    public EventData(HV_League l) : this() => CopyFrom(l);

    public HV_LeagueStatus Status => league?.Status ?? HV_LeagueStatus.None;

    /// <summary>True if the player has the rank, the drone and the weapons that the event asks for.</summary>
    public bool IsEligible => modeData.eligiblity is not { Count: > 0 } || eligibilityData.IsEligible;

    /// <summary>By the services' clock, since the league itself ends half a minute later here.</summary>
    public bool IsOver => league is null || Status == HV_LeagueStatus.Completed || (league.endTimeStamp > 0 && league.endTimeStamp <= HV_ServerLayer.TimeInSeconds);

    /// <summary>True in the last minutes, when a flight might end after the event.</summary>
    public bool IsEntryClosed => league is { Status: HV_LeagueStatus.Started, IsEndless: false } && league.timeRemaining <= modeData.BufferTimeBeforeEventFinish;

    /// <summary>True if a flight that starts now can end in time.</summary>
    public bool IsOpen => Status == HV_LeagueStatus.Started && !IsOver && !IsEntryClosed;

    /// <summary>The event's name in the player's language, or else the backend's name for it.</summary>
    public string Name
    {
        get
        {
            var leagueName = league?.name ?? "";
            var key = mode == eGameMode.SEASON_EVENT ? "Season_" + leagueName.Replace(" ", "") : modeData.ChapterHeading;
            return key == "" ? leagueName : LocalizationPlatform.GetTranslatedText(key, leagueName);
        }
    }

    /// <summary>The board that ranks the players, even if its places bring no prizes.</summary>
    public HV_LeaderboardConfig? RankedBoard => GetLeaderboardWith_lb_tag(ranked_lb_tag);

    /// <summary>The player's place; null before their first flight.</summary>
    public HV_GameScore? PlayerRanking => RankedBoard?.you is { DidPlayed: true, rank: > 0 } you ? you : null;

    /// <summary>The prize that the player would get if the event ended now.</summary>
    public RwdData? Prize => PlayerRanking is { } you ? PrizeAt(you.rank) : null;
    public RwdData? PrizeAt(long rank) => RwdData.Find(rankRewards, PlayerRanking?.score ?? -1, rank, PlayerCount);
    public long PlayerCount => Math.Max(RankedBoard?.totalEntries ?? 0, PlayerRanking?.rank ?? 0);

    public bool HasLeaderboard(string lbID) => GetLeaderboard(lbID) != null;
    public HV_LeaderboardConfig? GetLeaderboard(string lbID) => lbID == "" ? null : league?.leaderboardConfigs.Find(board => board.id == lbID);
    public HV_LeaderboardConfig? GetLeaderboardWith_lb_tag(string lb_tag) =>
        lb_tag == "" ? null : league?.leaderboardConfigs.Find(board => board.description == lb_tag);

    /// <summary>The id of the board that decides about rewards of this kind. For "allianceRewards", the setting "alliance_lb_tag" describes the board.</summary>
    internal string GetBoardId(string rewardKind) => rewardKind switch
    {
        "rankRewards" => ranked_lb_id,
        "progressRewards" => progress_lb_id,
        "allianceRewards" or "generalRewards" or "fightRewards" =>
            GetLeaderboardWith_lb_tag(league?.customConfigs.FirstOrDefault()?.GetText(rewardKind.Replace("Rewards", "_lb_tag")) ?? "")?.id ?? "",
        _ => "",
    };

    public bool HasUserGroup(string group_id) => group_id != "" && league is { bIsGroupingBased: true, groupInfo: { } group } && group.id == group_id;

    /// <summary>Reads the league's settings, also again after a change. Settings that it leaves out stay as they were.</summary>
    public void CopyFrom(HV_League l)
    {
        league = l;
        if (l.customConfigs.Count == 0)
            return;

        Read(l.customConfigs[0]);
        foreach (var block in l.rewardConfigs)
            ReadRewards(block);

        string Find(string tag, List<RwdData> rules, string defaultValue) => rules.Count > 0 && GetLeaderboardWith_lb_tag(tag) is { } board ? board.id : defaultValue;
        progress_lb_id = Find(progress_lb_tag, progressRewards, progress_lb_id);
        ranked_lb_id = Find(ranked_lb_tag, rankRewards, ranked_lb_id);
    }

    void Read(JsonMap data)
    {
        string Text(string key, string defaultValue) => data.HasValue(key) ? data[key] as string ?? "" : defaultValue;
        if (Enum.TryParse<eGameMode>(Text("mode", ""), out var parsedMode))
            mode = parsedMode;

        category = Utility.ParseEnum(eEventCategory.NONE, data.GetText("category"));
        if (data.GetValueOrDefault("modeData") is JsonMap modeMap)
        {
            modeData.CopyFrom(modeMap);
            if (modeData.eligiblity is { Count: > 0 } eligibility)
                eligibilityData.CopyFrom(eligibility);
            else
                eligibilityData = new();

            rewardEligibility.Load(modeMap.GetValueOrDefault("rewardEligibility") as List<object?> ?? []);
        }

        missionGroups = data.HasValue("groups") ? data.GetText("groups") : missionGroups;
        minCR = data.HasValue("minCR") ? (int)EventNumbers.ParseNumber(Text("minCR", ""), 0) : minCR;
        priority = data.GetInt("priority", priority);
        maxDeltaScore = data.HasValue("maxDeltaScore") ? EventNumbers.ParseNumber(Text("maxDeltaScore", ""), 0) : maxDeltaScore;
        ranked_lb_tag = Text(RankedTagKey, Text("milestone_lb_tag", ranked_lb_tag));
        progress_lb_tag = Text(ProgressTagKey, progress_lb_tag);
        useScoreConfig = data.HasValue("UseScoreConfig") ? Text("UseScoreConfig", "") == "1" : useScoreConfig;
        EnvironmentalEffect = Text("EnvironmentalEffect", EnvironmentalEffect);
        if (data.HasValue("ScoreConfig"))
            scoreConfigData = Text("ScoreConfig", "");
        else
            ScoringSystem.ScoringDataManager.Instance.SetDefault();   // another event may have brought its own rules
    }

    /// <summary>Reads a block of rewards. Its first known kind decides what they are for. A later block of the same kind replaces them.</summary>
    void ReadRewards(JsonMap block)
    {
        string[] kinds = ["milestone", "rankRewards", "alliance", "allianceRewards", "progress", "progressRewards"];
        var kind = Array.Find(kinds, block.HasValue);
        var rules = kind switch
        {
            "milestone" or "rankRewards" => rankRewards,
            "progress" or "progressRewards" => progressRewards,
            _ => null,   // clans get no rewards
        };
        if (rules is null || block[kind!] is not List<object?> { Count: > 0 } read)
            return;

        var rewardedIndexes = rules.Where(rule => rule.bRewarded).Select(rule => rules.IndexOf(rule)).ToHashSet();
        rules.Clear();
        rules.AddRange(read.Select((rule, i) => new RwdData(rule as JsonMap) { bRewarded = rewardedIndexes.Contains(i) }));
    }
}
