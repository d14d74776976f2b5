namespace Kestrova;

/// <summary>Only players of like strength meet by chance. A player's slot is the range in which the trophies lie.</summary>
public sealed class PVP_MatchMaking
{
    const ulong NewPlayerTrophies = 100;

    static readonly LoadedMatchFile<PVP_MatchMaking> file = new("PVP_MatchMakingData/PVP_MatchMaking.json");

    public static PVP_MatchMaking? Instance => file.Data;

    public List<TrophiesRange> TrophyRanges { get; init; } = [];

    public static void Init() => file.Load();

    /// <summary>The number of trophy ranges. Each of them is a slot.</summary>
    public int MaxSlots => TrophyRanges.Count;

    public int GetMatchMakingSlot(ulong trophyCount) =>
        trophyCount <= NewPlayerTrophies ? 0 : Math.Max(0, TrophyRanges.FindLastIndex(range => range.min <= trophyCount));
}
