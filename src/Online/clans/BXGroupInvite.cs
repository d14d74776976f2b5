namespace Brevix;

/// A group wants to have somebody. The times are in UTC.
public readonly record struct BXGroupInvite(Guid id, DateTime sent_time, DateTime? expiry_time, BXUserGroup? group, string? role)
{
    /// As the mailbox tells of it; the kind is that of the group.
    internal static BXGroupInvite FromMailbox(JsonMap custom, string kind)
    {
        var invite = custom.Get<JsonMap>("invite");
        return new(Guid.Parse(invite.Get<string>("id")), Timer.Read(invite.Get<string>("sent_time")),
            invite.Find<string>("expiry_time") is { } expiry ? Timer.Read(expiry) : null, BXUserGroup.Read(kind, custom), null);
    }
}
