using Brevix;

namespace Kestrova;

/// <summary>The news and the chat of the player's clan, the oldest first.</summary>
public sealed class HV_ClanActivities(HV_Clan clan)
{
    /// <summary>When players left the clan, by user name.</summary>
    readonly Dictionary<string, ulong> leaveTimes = [];

    public List<HV_ClanActivity> Activities { get; private set; } = [];
    public int Count => Activities.Count;

    /// <summary>The time of the newest item from the backend, in seconds since 1970. The player's profile keeps it until their next visit.</summary>
    public ulong lastActivityTimeStamp;

    /// <summary>The time of the newest item that changes the list of members; 0 if the list is up to date.</summary>
    public ulong latestActivityTimeStamp { get; private set; }

    /// <summary>The type of the newest item that changes the list of members; empty if the list is up to date.</summary>
    public string latestActivityTag { get; private set; } = "";

    /// <summary>Adds news from the backend. Returns those that are new or have changed.</summary>
    public List<HV_ClanActivity> Add(IEnumerable<BXActivityRecord> records)
    {
        var received = new List<HV_ClanActivity>();
        foreach (var record in records)
            received.Add(Add(record));

        Activities.RemoveAll(IsObsolete);
        Sort();
        return [.. Activities.Intersect(received)];
    }

    HV_ClanActivity Add(BXActivityRecord record)
    {
        var itemRequest = GetItemRequestActivity(record.extra_data.GetMap("request").GetText("id"));
        var existing = itemRequest?.Activity ?? GetActivity(record.id);
        var activity = existing ?? new(clan);
        activity.CopyFrom(record, itemRequest);
        activity.bIsNew = existing is null && HV_Player.Current is { } player
            && (long)record.creation_ts > Math.Max(player.recentClanJoinedTimestamp, player.loggedInOn);
        lastActivityTimeStamp = Math.Max(lastActivityTimeStamp, record.creation_ts);
        if (existing is null)
            Activities.Add(activity);

        if (activity.activityType is ActivityType.CLAN_LEFT or ActivityType.CLAN_MEMBER_REMOVED && activity.user is { } formerMember)
            leaveTimes[formerMember.userName] = Math.Max(leaveTimes.GetValueOrDefault(formerMember.userName), record.creation_ts);

        return activity;
    }

    /// <summary>True for a request whose sender has left the clan since.</summary>
    bool IsObsolete(HV_ClanActivity activity)
    {
        if (activity.data is not HV_ClanActivityItemRequested { user: { } asker } request)
            return false;

        var requestTime = (ulong)request.requestTimeStamp;
        if (leaveTimes.GetValueOrDefault(asker.userName) > requestTime)
            return true;

        return clan.IsMemberListNewerThan(requestTime) && clan.GetMember(asker.userName) is null;
    }

    /// <summary>Adds a message of the chat, or one of its history.</summary>
    public HV_ClanActivity AddActivity(HV_ChatMessage message)
    {
        var existing = GetActivity(message.id) ?? Activities.Find(other => other.data is HV_ClanActivityMessage { ChatMessage: { } earlier } && message.Repeats(earlier));
        var activity = existing ?? new(clan);
        activity.CopyFrom(message);
        activity.bIsNew = existing is null && !message.bHistory;
        if (existing is null)
            Activities.Add(activity);

        Sort();
        return activity;
    }

    void Sort() => Activities = [.. Activities.OrderBy(activity => activity.creationTimeStamp)];

    /// <summary>Notes an item that changes the list of members, unless the list is newer. The list is then fetched again.</summary>
    internal void MarkMembersOutdated(HV_ClanActivity activity)
    {
        if (!clan.IsMemberListNewerThan(activity.creationTimeStamp) && activity.creationTimeStamp > latestActivityTimeStamp)
        {
            latestActivityTimeStamp = activity.creationTimeStamp;
            latestActivityTag = $"{activity.activityType}";
        }
    }

    internal void MarkMembersUpToDate()
    {
        latestActivityTimeStamp = 0;
        latestActivityTag = "";
    }

    public HV_ClanActivity? GetActivity(string? activity_id) =>
        string.IsNullOrEmpty(activity_id) ? null : Activities.Find(activity => activity.id == activity_id);

    public HV_ClanActivityItemRequested? GetItemRequestActivity(string request_id) => request_id == "" ? null
        : Activities.Select(activity => activity.data).OfType<HV_ClanActivityItemRequested>().FirstOrDefault(request => request.id == request_id);

    /// <summary>The news of a type about this member; without a name, about anybody.</summary>
    public List<HV_ClanActivity> GetActivities(ActivityType aType, string userName = "", ulong beforeTimeStamp = ulong.MaxValue) =>
        Activities.FindAll(activity => activity.activityType == aType && activity.creationTimeStamp <= beforeTimeStamp
            && (userName == "" || activity.IsActivityUser(userName)));

    /// <summary>The news of a type after this time; NONE means all types.</summary>
    public List<HV_ClanActivity> FindActivities(ActivityType aType, ulong afterTimeStamp) =>
        Activities.FindAll(activity => (aType == ActivityType.NONE || activity.activityType == aType) && activity.creationTimeStamp > afterTimeStamp);

    /// <summary>The player's requests to which somebody has given something since <paramref name="bAfterTimestamp"/>.</summary>
    public List<HV_ClanActivity> GetUserMissedGiftingActivities(ulong bAfterTimestamp) =>
        Activities.FindAll(activity => activity is { data: HV_ClanActivityItemRequested, IsMine: true } && activity.refreshedTimeStamp > bAfterTimestamp);

    public bool RemoveActivity(HV_ClanActivity activity) => Activities.Remove(activity);

    /// <summary>Removes a former member's requests, since nobody can give them anything any more.</summary>
    public void RemoveGiftingActivities(string uName, ulong beforeTimeStamp) =>
        GetActivities(ActivityType.GIFT_REQUESTED, uName, beforeTimeStamp).ForEach(activity => Activities.Remove(activity));

    public void Clear()
    {
        Activities.Clear();
        leaveTimes.Clear();
        lastActivityTimeStamp = 0;
        MarkMembersUpToDate();
    }
}
