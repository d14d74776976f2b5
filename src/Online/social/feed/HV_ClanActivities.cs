using Brevix;

namespace Kestrova;

/// What has happened in the player's clan and was said in its chat, the oldest first.
public sealed class HV_ClanActivities(HV_Clan clan)
{
    /// By user name: when he left the clan.
    readonly Dictionary<string, ulong> left = [];

    public List<HV_ClanActivity> Activities { get; private set; } = [];
    public int Count => Activities.Count;

    /// Of the newest that the backend has told, in seconds since 1970. His profile keeps it until he comes again.
    public ulong lastActivityTimeStamp;

    /// Of the newest that says something about the members which isn't known yet, and its type; 0 without any.
    public ulong latestActivityTimeStamp { get; private set; }
    public string latestActivityTag { get; private set; } = "";

    /// Gives back those that are new or have changed.
    public List<HV_ClanActivity> Add(IEnumerable<BXActivityRecord> records)
    {
        var received = records.Select(Add).ToList();
        Activities.RemoveAll(IsMoot);
        Sort();
        return [.. Activities.Intersect(received.OfType<HV_ClanActivity>())];
    }

    HV_ClanActivity? Add(BXActivityRecord record)
    {
        var asked = GetItemRequestActivity(record.extra_data.Part("request").Said("id"));
        var known = asked?.Activity ?? GetActivity(record.id);
        var activity = known ?? new(clan);
        activity.CopyFrom(record, asked);
        activity.bIsNew = known is null && HV_Player.Current is { } player
            && (long)record.creation_ts > Math.Max(player.recentClanJoinedTimestamp, player.loggedInOn);
        lastActivityTimeStamp = Math.Max(lastActivityTimeStamp, record.creation_ts);
        if (known is null)
            Activities.Add(activity);
        if (activity.activityType is ActivityType.CLAN_LEFT or ActivityType.CLAN_MEMBER_REMOVED && activity.user is { } gone)
            left[gone.userName] = Math.Max(left.GetValueOrDefault(gone.userName), record.creation_ts);
        return activity;
    }

    /// Who asked for it has left since.
    bool IsMoot(HV_ClanActivity activity) => activity.data is HV_ClanActivityItemRequested { user: { } asker, requestTimeStamp: var time }
        && (left.GetValueOrDefault(asker.userName) > (ulong)time
            || clan.KnewMembersAt((ulong)time) && clan.GetMember(asker.userName) is null);

    /// Said now, or before he came.
    public HV_ClanActivity AddActivity(HV_ChatMessage said)
    {
        var known = GetActivity(said.id) ?? Activities.Find(one => one.data is HV_ClanActivityMessage { Said: { } heard } && said.Repeats(heard));
        var activity = known ?? new(clan);
        activity.CopyFrom(said);
        activity.bIsNew = known is null && !said.bHistory;
        if (known is null)
            Activities.Add(activity);
        Sort();
        return activity;
    }

    void Sort() => Activities = [.. Activities.OrderBy(activity => activity.creationTimeStamp)];

    internal void MarkLatest(HV_ClanActivity activity)
    {
        if (!clan.KnewMembersAt(activity.creationTimeStamp) && activity.creationTimeStamp > latestActivityTimeStamp)
            (latestActivityTimeStamp, latestActivityTag) = (activity.creationTimeStamp, $"{activity.activityType}");
    }

    internal void ForgetLatest() => (latestActivityTimeStamp, latestActivityTag) = (0, "");

    public HV_ClanActivity? GetActivity(string? activity_id) =>
        string.IsNullOrEmpty(activity_id) ? null : Activities.Find(activity => activity.id == activity_id);

    public HV_ClanActivityItemRequested? GetItemRequestActivity(string request_id) => request_id == "" ? null
        : Activities.Select(activity => activity.data).OfType<HV_ClanActivityItemRequested>().FirstOrDefault(request => request.id == request_id);

    /// That concern this member, or anybody.
    public List<HV_ClanActivity> GetActivities(ActivityType aType, string userName = "", ulong beforeTimeStamp = ulong.MaxValue) =>
        Activities.FindAll(activity => activity.activityType == aType && activity.creationTimeStamp <= beforeTimeStamp
            && (userName == "" || activity.IsActivityUser(userName)));

    /// Of one type or of all.
    public List<HV_ClanActivity> FindActivities(ActivityType aType, ulong afterTimeStamp) =>
        Activities.FindAll(activity => aType is ActivityType.NONE || activity.activityType == aType).FindAll(activity => activity.creationTimeStamp > afterTimeStamp);

    /// What he asked for and was given something of since then.
    public List<HV_ClanActivity> GetUserMissedGiftingActivities(ulong bAfterTimestamp) =>
        Activities.FindAll(activity => activity is { data: HV_ClanActivityItemRequested, IsMine: true } && activity.refreshedTimeStamp > bAfterTimestamp);

    public bool RemoveActivity(HV_ClanActivity activity) => Activities.Remove(activity);

    /// Nobody gives anything to those who have left.
    public void RemoveGiftingActivities(string uName, ulong beforeTimeStamp) =>
        GetActivities(ActivityType.GIFT_REQUESTED, uName, beforeTimeStamp).ForEach(activity => Activities.Remove(activity));

    public void Clear()
    {
        Activities.Clear();
        left.Clear();
        lastActivityTimeStamp = 0;
        ForgetLatest();
    }
}
