using Brevix;

namespace Kestrova;

/// <summary>A competition for a limited time, as the game shows it.</summary>
public sealed partial class HV_League
{
    public string id = "";
    public string name = "";
    public string description = "";

    /// <summary>The player's profile keeps one league of each type.</summary>
    public string type_id = "";

    /// <summary>True if the player may take part.</summary>
    public bool bIsEligible;

    public HV_LeagueGroup? groupInfo;

    public readonly List<HV_LeaderboardConfig> leaderboardConfigs = [];
    public readonly List<HV_PlatformConfig> platformConfigs = [];
    public readonly List<HV_GroupConfig> groupConfigs = [];
    public readonly List<HV_LocationConfig> locationConfigs = [];

    /// <summary>Read by the game's events; the backend only passes it on.</summary>
    public readonly List<JsonMap> rewardConfigs = [];

    /// <summary>Read by the game's events; the backend only passes it on.</summary>
    public readonly List<JsonMap> customConfigs = [];

    /// <summary>Read by the game's events; the backend only passes it on.</summary>
    public readonly List<JsonMap> eligiblityConfigs = [];

    public bool bIsCrossPlatform => platformConfigs.Exists(block => block.IsCrossPlatform);

    /// <summary>True if a board ranks a score that players send with each match or flight, not a score in their profiles.</summary>
    public bool bIsSessionBased => leaderboardConfigs.Exists(board => board.bIsSessionBased);

    /// <summary>True if a board ranks players by scores that count only in this league.</summary>
    public bool bIsLeagueBased => leaderboardConfigs.Exists(board => board.bIsLeagueBased);

    public bool bIsProfileScoreBased => leaderboardConfigs.Exists(board => board.bIsProfileScoreBased);
    public bool bIsClanBased => leaderboardConfigs.Exists(board => board.bIsClanBased);
    public bool bIsLocationBased => locationConfigs.Count > 0;

    /// <summary>How the league is divided into groups. If several blocks give a size, the last one counts.</summary>
    HV_GroupConfig? Division => groupConfigs.FindLast(block => block.groupSize > 0);

    /// <summary>True if the league is divided into groups.</summary>
    public bool bIsGroupingBased => Division != null;
    public bool bIsUserGroupingBased => Division is { IsUserBased: true };
    public bool bIsClanGroupingBased => Division is { IsClanBased: true };
    public bool IsGroupInfoAvailable => bIsGroupingBased && groupInfo is { id.Length: > 0 };

    /// <summary>True if the league is for this game, and for the device that the player logged in with.</summary>
    public bool IsValidLeague => platformConfigs.Exists(block => block.Fits(PluginsManager.gameId, HV_Player.Current?.login?.device ?? ""));

    /// <summary>Null for a league without a start.</summary>
    public static HV_League? Create(BXLeague from)
    {
        if (from.start_time == default)
            return null;

        var league = new HV_League();
        league.CopyFrom(from);
        return league;
    }

    /// <summary>The backend's object for the league, with what the request to join needs.</summary>
    public BXLeague ToBackend() => new()
    {
        league_id = id,
        start_time = DateTime.UnixEpoch.AddSeconds(startTimeStamp),
        end_time = DateTime.UnixEpoch.AddSeconds(endTimeStamp),
    };

    public void CopyFrom(BXLeague from)
    {
        if (from.start_time == default)
            return;

        id = from.league_id ?? "";
        name = from.name ?? "";
        description = from.description ?? "";
        startTimeStamp = from.start_time_timestamp;
        endTimeStamp = from.end_time_timestamp;
        timeRemaining = from.remaining_time;
        var oldConfigs = leaderboardConfigs.ToArray();
        ClearBlocks();
        foreach (var (type, data) in from.configs ?? [])
            ApplyConfig(type?.ToLowerInvariant(), data?.OfType<JsonMap>().Where(map => map.Count > 0) ?? []);

        foreach (var board in leaderboardConfigs)
        {
            var previous = Array.Find(oldConfigs, other => other.id == board.id);
            board.gameScores = previous?.gameScores;
            board.you ??= previous?.you;
        }

        UpdateEligibility();
    }

    void ApplyConfig(string? type, IEnumerable<JsonMap> blocks)
    {
        switch (type)
        {
            case "leaderboards": leaderboardConfigs.AddRange(blocks.Select(block => HV_LeaderboardConfig.Create(block)!)); break;
            case "platform": platformConfigs.AddRange(blocks.Select(HV_PlatformConfig.Create)); break;
            case "segmentation": groupConfigs.AddRange(blocks.Select(HV_GroupConfig.Create)); break;
            case "location": locationConfigs.AddRange(blocks.Select(HV_LocationConfig.Create)); break;
            case "rewards": rewardConfigs.AddRange(blocks); break;
            case "custom": customConfigs.AddRange(blocks); break;
            case "eligibility": eligiblityConfigs.AddRange(blocks); break;
            case "localization": Translate(blocks); break;
        }
    }

    /// <summary>Takes the name and the description in the game's language, if there are any.</summary>
    void Translate(IEnumerable<JsonMap> blocks)
    {
        var language = StaticDataFinder.GetAllLocalisationBibles().Find(bible => bible.displayName == LocalizationPlatform.GetCurrentLanguage())?.pk ?? "English";
        var texts = blocks.Select(block => block.GetValueOrDefault(language)).OfType<JsonMap>().FirstOrDefault();
        if (texts is null)
            return;

        name = texts.GetValueOrDefault("name") is string { Length: > 0 } title ? title : name;
        description = texts.GetValueOrDefault("description") is string { Length: > 0 } text ? text : description;
    }

    /// <summary>Makes the league eligible if the player has joined it already.</summary>
    internal void UpdateEligibility()
    {
        if (bIsEligible || HV_Player.Current?.GetExistingLeagueTypeID(id) is not { } type)
            return;

        bIsEligible = true;
        type_id = type_id == "" ? type : type_id;
    }

    void ClearBlocks()
    {
        leaderboardConfigs.Clear();
        platformConfigs.Clear();
        groupConfigs.Clear();
        locationConfigs.Clear();
        Array.ForEach([rewardConfigs, customConfigs, eligiblityConfigs], blocks => blocks.Clear());
    }

    public void Clear()
    {
        ClearBlocks();
        groupInfo = null;
        status = HV_LeagueStatus.None;
        type_id = "";
        bIsEligible = false;
        startTimeStamp = -1;
        endTimeStamp = -1;
        timeRemaining = OverValue;
    }
}
