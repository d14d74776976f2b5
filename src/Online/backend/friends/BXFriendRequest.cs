namespace Brevix;

/// Somebody wants to be the user's friend.
public readonly record struct BXFriendRequest(string? req_id, BXUser? sender, DateTime? expiry)
{
    internal static BXFriendRequest Read(JsonMap data) => new(
        data.Get<string>("id"),
        data.Has("sender") ? Known(new(data.Get<JsonMap>("sender"))) : null,
        data.Find<string>("expiry") is { } text ? Timer.Read(text) : null);

    /// Answers go to the first identity that he has.
    static BXUser Known(BXUser sender)
    {
        if (BXUser.ID_ATTRS.FirstOrDefault(name => !string.IsNullOrEmpty(sender.attribs.GetValueOrDefault(name))) is { } identity)
            (sender.mode, sender.id) = (BXUser.getServiceForMode(identity), sender.attribs[identity]);
        return sender;
    }
}
