namespace Brevix;

/// <summary>A user's request to become friends.</summary>
public readonly record struct BXFriendRequest(string? req_id, BXUser? sender, DateTime? expiry)
{
    internal static BXFriendRequest Read(JsonMap data) => new(
        data.Get<string>("id"),
        data.HasValue("sender") ? WithIdentity(new(data.Get<JsonMap>("sender")), BXUser.ID_ATTRS) : null,
        Timer.FindDate(data, "expiry"));

    /// <summary>Reads a request from the mailbox. If the sender has several identities there, the last one counts.</summary>
    internal static BXFriendRequest FromMailbox(JsonMap custom)
    {
        var sender = new BXUser(null, null);
        sender.ApplyAttributes(custom.Get<JsonMap>("from"));
        return new(custom.Get<string>("req_id"), WithIdentity(sender, BXUser.ID_ATTRS.Reverse()), null);
    }

    /// <summary>Gives the sender the first of these identities that they have, so that the reply can name them.</summary>
    static BXUser WithIdentity(BXUser sender, IEnumerable<string> identities)
    {
        if (identities.FirstOrDefault(name => !string.IsNullOrEmpty(sender.attribs.GetValueOrDefault(name))) is { } idAttribute)
        {
            sender.mode = BXUser.getServiceForMode(idAttribute);
            sender.id = sender.attribs[idAttribute];
        }

        return sender;
    }
}
