namespace Brevix;

/// A group wants to have somebody. The times are in UTC.
public readonly record struct BXGroupInvite(Guid id, DateTime sent_time, DateTime? expiry_time, BXUserGroup? group, string? role)
{
    /// As the mailbox tells of it; the kind is that of the group.
    internal static BXGroupInvite FromMailbox(JsonMap custom, string kind) =>
        Read(custom.Get<JsonMap>("invite"), BXUserGroup.Read(kind, custom));

    internal static BXGroupInvite Read(JsonMap data, BXUserGroup? group) => new(JsonMap.Id(data, "id"),
        Timer.Find(data, "sent_time") ?? default, Timer.Find(data, "expiry_time"), group, data.Find<string>("role"));
}
