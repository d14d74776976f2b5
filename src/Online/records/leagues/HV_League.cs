/*
 * Turns a backend league into the game's own record. CopyFrom takes over texts and times, Take
 * sorts the config blocks by type into the lists, and the bIs properties about the league's kind
 * are worked out from those lists at each read. CopyFrom leaves the status alone: UpdateStatus, in
 * the other part of the class, derives it from timeRemaining as long as it is None.
 */
using Brevix;

namespace Kestrova;

/// A competition for a limited time, as the game shows it.
public sealed partial class HV_League
{
    public string id = "", name = "", description = "";

    /// The player's profile remembers one league of each type.
    public string type_id = "";

    /// He may take part.
    public bool bIsEligible;

    public HV_LeagueGroup? groupInfo;

    public readonly List<HV_LeaderboardConfig> leaderboardConfigs = [];
    public readonly List<HV_PlatformConfig> platformConfigs = [];
    public readonly List<HV_GroupConfig> groupConfigs = [];
    public readonly List<HV_LocationConfig> locationConfigs = [];

    /// What stands in them is between the events and whoever made the league.
    public readonly List<JsonMap> rewardConfigs = [], customConfigs = [], eligiblityConfigs = [];

    public bool bIsCrossPlatform => platformConfigs.Exists(block => block.IsCrossPlatform);
    public bool bIsSessionBased => leaderboardConfigs.Exists(board => board.bIsSessionBased);
    public bool bIsLeagueBased => leaderboardConfigs.Exists(board => board.bIsLeagueBased);
    public bool bIsProfileScoreBased => leaderboardConfigs.Exists(board => board.bIsProfileScoreBased);
    public bool bIsClanBased => leaderboardConfigs.Exists(board => board.bIsClanBased);
    public bool bIsLocationBased => locationConfigs.Count > 0;

    /// How it is divided; the last one that says a size decides.
    HV_GroupConfig? Division => groupConfigs.FindLast(block => block.groupSize > 0);
    /// <summary>
    /// With group sizes 50, 20 and 0 in that order, the block with 20 decides. If no size is above
    /// 0, the league counts as undivided and the next three are false as well.
    /// </summary>
    public bool bIsGroupingBased => Division != null;
    public bool bIsUserGroupingBased => Division is { IsUserBased: true };
    public bool bIsClanGroupingBased => Division is { IsClanBased: true };
    public bool IsGroupInfoAvailable => bIsGroupingBased && groupInfo is { id.Length: > 0 };

    /// For this game, and for the device that the player logged in with.
    public bool IsValidLeague => platformConfigs.Exists(block => block.Fits(PluginsManager.gameId, HV_Player.Current?.login?.device ?? ""));

    /// None for one that never begins.
    public static HV_League? Create(BXLeague from)
    {
        if (from.start_time == default)
            return null;
        var league = new HV_League();
        league.CopyFrom(from);
        return league;
    }

    /// For joining it.
    public BXLeague ToBackend() => new()
    {
        league_id = id, start_time = DateTime.UnixEpoch.AddSeconds(startTimeStamp), end_time = DateTime.UnixEpoch.AddSeconds(endTimeStamp),
    };

    public void CopyFrom(BXLeague from)
    {
        // Without a start time nothing is touched, so a league that was filled before keeps its
        // data.
        if (from.start_time == default)
            return;
        (id, name, description) = (from.league_id ?? "", from.name ?? "", from.description ?? "");
        (startTimeStamp, endTimeStamp, timeRemaining) = (from.start_time_timestamp, from.end_time_timestamp, from.remaining_time);
        // A copy, because ClearBlocks empties the list itself, and the old boards are still needed
        // below.
        var before = leaderboardConfigs.ToArray();
        ClearBlocks();
        // Types are matched in lower case, and empty maps are dropped before any block is built
        // from them.
        foreach (var (type, data) in from.configs ?? [])
            Take(type?.ToLowerInvariant(), data?.OfType<JsonMap>().Where(map => map.Count > 0) ?? []);
        foreach (var board in leaderboardConfigs)
        {
            // The boards are new objects, so what was loaded for the old ones is carried over by
            // id. The old rows are taken in any case, but the player's own row only if the new
            // config brings none.
            var known = Array.Find(before, one => one.id == board.id);
            (board.gameScores, board.you) = (known?.gameScores, board.you ?? known?.you);
        }
        // Looks the league up by its id, so the new id has to be set by now.
        CheckEligibility();
    }

    void Take(string? type, IEnumerable<JsonMap> blocks)
    {
        // A type that isn't listed here, or null, is ignored. Rewards, custom and eligibility
        // blocks go in as the backend's own maps, not as copies, so a change to one shows in both
        // places.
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

    /// Into the language of the game, by its English name.
    void Translate(IEnumerable<JsonMap> blocks)
    {
        // The display name only finds the language; its pk is the key in the blocks. "English"
        // serves when no language matches.
        var language = StaticDataFinder.GetAllLocalisationBibles().Find(one => one.displayName == LocalizationPlatform.GetCurrentLanguage())?.pk ?? "English";
        if (blocks.Select(block => block.GetValueOrDefault(language) as JsonMap).FirstOrDefault(words => words != null) is not { } words)
            return;
        // A translation that is missing, empty or not a string leaves the backend's text in place.
        name = words.GetValueOrDefault("name") is string { Length: > 0 } title ? title : name;
        description = words.GetValueOrDefault("description") is string { Length: > 0 } text ? text : description;
    }

    /// Who is in it already stays so.
    internal void CheckEligibility()
    {
        // Can turn eligibility on but not off, and CopyFrom doesn't reset it either; Clear does.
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

    /// <summary>
    /// Sets the status field rather than the property, so StatusChanged isn't raised. With None
    /// restored, UpdateStatus works again after the next CopyFrom.
    /// </summary>
    public void Clear()
    {
        ClearBlocks();
        (groupInfo, status, type_id, bIsEligible) = (null, HV_LeagueStatus.None, "", false);
        (startTimeStamp, endTimeStamp, timeRemaining) = (-1, -1, Over);
    }
}
