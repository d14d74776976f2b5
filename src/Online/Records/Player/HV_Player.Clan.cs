using System.Globalization;
using Brevix;

namespace Kestrova;

public sealed partial class HV_Player
{
    const string ClanIdKey = "clan_id";
    const string ClanNameKey = "clan_name";
    const string ClanRoleKey = "clan_role";
    const string ActivityTimeKey = "clan_last_activity_timestamp";

    public HV_Clan? clan { get; private set; }
    public bool HasJoinedClan => clan != null;
    public bool IsJoinedToClan(string? clanId) => !string.IsNullOrEmpty(clanId) && clan?.id == clanId;

    /// <summary>Copies the clan's data. True when the player has just joined it, or come back to the game.</summary>
    public bool SetClan(BXClan from)
    {
        var isNew = !IsJoinedToClan(from.IdToString());
        if (isNew && clan != null)
            ClearClan();

        if (isNew)
        {
            clan = new();
            recentClanJoinedTimestamp = HV_ServerLayer.TimeInSeconds;
        }

        clan!.CopyFrom(from);
        if (clanMiscData.GetValueOrDefault(ClanIdKey) != clan.id)
            clanMiscData.Clear();
        else if (ulong.TryParse(clanMiscData.GetValueOrDefault(ActivityTimeKey), CultureInfo.InvariantCulture, out var lastActivityTime))
            clan.activities.lastActivityTimeStamp = Math.Max(lastActivityTime, clan.activities.lastActivityTimeStamp);

        user.clanId = clan.id;
        user.clanName = clan.name;
        if (isNew)
        {
            user.clanRole = clan.you?.clanRole ?? ClanRole.none;
            user.bIsClanOwner = clan.owner?.userName == userName;
        }

        return isNew;
    }

    /// <summary>Notes up to which time the player knows the clan's news, so that none is missed after a break. False when nothing has changed.</summary>
    public bool TryUpdateNewsTime()
    {
        if (clan is null)
            return false;

        (string Key, string Value)[] news =
        [
            (ClanIdKey, clan.id), (ClanNameKey, clan.name), (ClanRoleKey, $"{user.clanRole}"), (ActivityTimeKey, $"{clan.activities.lastActivityTimeStamp}"),
        ];
        if (news.All(entry => clanMiscData.GetValueOrDefault(entry.Key) == entry.Value))
            return false;

        foreach (var (key, value) in news)
            clanMiscData[key] = value;

        return true;
    }

    /// <summary>Forgets the clan after the player has left it.</summary>
    public void ClearClan()
    {
        clan?.Clear();
        clan = null;
        user.clanId = "";
        user.clanName = "";
        user.clanRole = ClanRole.none;
        user.bIsClanOwner = false;
        recentClanJoinedTimestamp = 0;
        clanMiscData.Clear();
        BXManager.User?.groups?.RemoveAll(group => group is BXClan);
        ClanActivityManager.StopActivityPoll();
        HV_AsyncMultiplayer.Instance?.DisconnectChatServer();
    }
}
