namespace Kestrova;

/// <summary>Nothing in the game uses this. Short messages from one player to another. They are fetched once; a failed fetch gives an empty list.</summary>
public sealed class TauntsController
{
    readonly PlayerMessagePost post = new(new("taunt", "taunt"));
    Action<List<PlayerMessage>>? pendingCallback;

    /// <summary>Null before the first fetch.</summary>
    public List<PlayerMessage>? CachedTaunts { get; private set; }

    public void GetTaunts(Action<List<PlayerMessage>> callback)
    {
        if (CachedTaunts != null)
        {
            callback(CachedTaunts);
            return;
        }

        pendingCallback = callback;
        post.List(CacheTaunts, () => CacheTaunts([]));
    }

    void CacheTaunts(List<PlayerMessage> taunts)
    {
        CachedTaunts = taunts;
        pendingCallback!(taunts);
    }

    /// <summary>Removes the taunt from the list at once, and from the service. Failures are thrown.</summary>
    public void MarkAsRead(string tauntId, Action callback)
    {
        post.Claim(tauntId, callback, () => throw new PresentDeliveryException($"{tauntId} failed to marked as read on the server"));
        if (CachedTaunts is not { } taunts)
            throw new PresentDeliveryException("No messages are loaded");

        var index = taunts.FindLastIndex(taunt => taunt.Id == tauntId);
        if (index < 0)
            throw new PresentDeliveryException($"Message {tauntId} does not exist");

        taunts.RemoveAt(index);
    }

    public void SendTaunt(string message, string userId, Action callback) =>
        post.Send(userId, message, callback, () => throw new PresentDeliveryException($"Could not send taunt to {userId} on the server"));
}
