using Brevix;

namespace Kestrova;

/// <summary>The group in which the player, or their clan, competes in a league that is divided.</summary>
public sealed class HV_LeagueGroup
{
    /// <summary>With hyphens, as boards need it.</summary>
    public string id = "";
    public string leagueId = "";
    public bool bIsFull;
    public DateTime createdAt;
    public List<BXClan> clanList { get; init; } = [];
    public List<HV_User> userList { get; init; } = [];

    public int Count => clanList.Count + userList.Count;

    public static HV_LeagueGroup? Create(BXLeagueSegmentInfo? segmentInfo) => segmentInfo is null ? null : new()
    {
        id = $"{segmentInfo.segment_id}",
        leagueId = segmentInfo.event_id ?? "",
        bIsFull = segmentInfo.is_full,
        createdAt = segmentInfo.created_at,
        clanList = [.. segmentInfo.members.OfType<BXClan>()],
        userList = [.. segmentInfo.members.OfType<BXUser>().Select(user => HV_User.Create(user)!).Where(user => user.userName != "")],
    };
}
