namespace Brevix;

/// <summary>An invitation to join a group. The times are in UTC.</summary>
public readonly record struct BXGroupInvite(Guid id, DateTime sent_time, DateTime? expiry_time, BXUserGroup? group, string? role)
{
    /// <summary>Reads an invitation from a mailbox message. <paramref name="kind"/> is "clan" or "faction".</summary>
    internal static BXGroupInvite FromMailbox(JsonMap custom, string kind) =>
        Read(custom.Get<JsonMap>("invite"), BXUserGroup.Read(kind, custom));

    internal static BXGroupInvite Read(JsonMap data, BXUserGroup? group) => new(JsonMap.ReadId(data, "id"),
        Timer.FindDate(data, "sent_time") ?? default, Timer.FindDate(data, "expiry_time"), group, data.Find<string>("role"));
}
