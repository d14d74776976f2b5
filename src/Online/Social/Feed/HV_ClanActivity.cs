using Brevix;

namespace Kestrova;

/// <summary>An item of the clan's news, or a message in its chat.</summary>
public sealed class HV_ClanActivity(HV_Clan clan)
{
    public readonly HV_Clan Clan = clan;

    public string id = "";
    public ActivityType activityType;

    /// <summary>Null for types without data.</summary>
    public HV_ClanActivityData? data;

    /// <summary>The player who caused the item. For a request it is the last one who gave something.</summary>
    public HV_User? user { get => Clan.GetMember(field?.userName) ?? field; set; }

    /// <summary>The item arrived while the player was logged in.</summary>
    public bool bIsNew;

    /// <summary>In seconds since 1970.</summary>
    public ulong creationTimeStamp;

    public DateTime creationTime => Brevix.Timer.ConvertToDateTime(creationTimeStamp);

    /// <summary>The time of the last gift to a request, or else the item's own time.</summary>
    public ulong refreshedTimeStamp => data is HV_ClanActivityItemRequested { replyTimeStamp: > 0 } request ? (ulong)request.replyTimeStamp : creationTimeStamp;

    public TimeSpan timeSpanAgo => TimeSpan.FromSeconds(Math.Max(1, HV_ServerLayer.TimeInSeconds - (long)creationTimeStamp));

    /// <summary>The activity's age: "1 day", "2 hours" or "5 mins"; empty in the first minute. Nothing calls this method.</summary>
    public string TimeAgoStr()
    {
        var (count, unit) = timeSpanAgo switch
        {
            { Days: > 0 and var days } => (days, "day"),
            { Hours: > 0 and var hours } => (hours, "hour"),
            { Minutes: var minutes } => (minutes, "min"),
        };
        if (count == 0)
            return "";

        return count == 1 ? $"1 {unit}" : $"{count} {unit}s";
    }

    /// <summary>The player whom the item is about; null for messages to all.</summary>
    public HV_User? GetActivityUser() => activityType == ActivityType.CLAN_MSG ? null : data?.user;

    public bool IsActivityUser(string userName) => GetActivityUser()?.userName == userName;
    public bool IsMine => HV_Player.IsMe(data?.user?.userName);

    internal void CopyFrom(HV_ChatMessage message)
    {
        id = message.id;
        activityType = ActivityType.CLAN_USER_MSG;
        creationTimeStamp = message.timeStampSec;
        user = Clan.GetMember(message.fromName) ?? new() { userName = message.fromName, name = message.displayName, clanId = Clan.id, clanName = Clan.name };
        data = new HV_ClanActivityMessage(this, message) { user = user, role = user.clanRole };
    }

    /// <summary>Reads an item. For a gift, <paramref name="request"/> is the request that it answers, if that is known already.</summary>
    internal void CopyFrom(BXActivityRecord record, HV_ClanActivityItemRequested? request)
    {
        id = id == "" ? record.id ?? "" : id;
        activityType = EnumName.Find<ActivityType>(record.activity_type) ?? activityType;
        user = Clan.GetMember(record.creator?.attribs.GetValueOrDefault("username")) ?? HV_User.Create(record.creator);
        creationTimeStamp = record.creation_ts;
        data = activityType switch
        {
            ActivityType.CLAN_JOINED => new HV_ClanActivityJoined(this) { user = user },
            ActivityType.CLAN_LEFT or ActivityType.CLAN_MEMBER_REMOVED => new HV_ClanActivityLeft(this) { user = user },
            ActivityType.CLAN_MEMBER_PROMOTED or ActivityType.CLAN_MEMBER_DEMOTED => new HV_ClanActivityRank(this),
            ActivityType.CLAN_OWNERSHIP_TRANSFER => new HV_ClanActivityOwnershipTransfer(this),
            ActivityType.CLAN_EVENT_START or ActivityType.CLAN_EVENT_END => new HV_ClanActivityEvent(this) { user = user, role = user?.clanRole ?? default },
            ActivityType.CLAN_MSG or ActivityType.CLAN_CUSTOM_MSG or ActivityType.CLAN_INFO_UPDATED =>
                new HV_ClanActivityMessage(this) { user = user, role = user?.clanRole ?? default },
            ActivityType.GIFT_REQUESTED or ActivityType.GIFT_RECEIVED => request ?? new HV_ClanActivityItemRequested(this),
            _ => null,
        };
        if (record.extra_data is { Count: > 0 } details)
            data?.ReadAll(details);

        if (activityType == ActivityType.GIFT_RECEIVED)
            activityType = ActivityType.GIFT_REQUESTED;   // a request is listed once, together with all gifts to it
    }
}
