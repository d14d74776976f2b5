namespace Kestrova;

/// <summary>Only players of like strength meet by chance. A player's slot is the range in which the trophies lie.</summary>
public sealed class PVP_MatchMaking
{
    const ulong NewPlayerTrophies = 100;

    sealed class Loaded
    {
        public PVP_MatchMaking? Current;
    }

    static readonly PerGame<Loaded> loaded = new();

    public static PVP_MatchMaking? Instance => loaded.Value.Current;

    public List<TrophiesRange> TrophyRanges { get; init; } = [];

    public static void Init() => loaded.Value.Current ??= MatchFile.Read<PVP_MatchMaking>("PVP_MatchMakingData/PVP_MatchMaking.json");

    public int MaxSlots => TrophyRanges.Count;

    public int GetMatchMakingSlot(ulong trophyCount) =>
        trophyCount <= NewPlayerTrophies ? 0 : Math.Max(0, TrophyRanges.FindLastIndex(range => range.min <= trophyCount));
}
