namespace Kestrova;

/// <summary>Gifts between players, named by their keys in the gift table. Throws when a gift can't be sent or claimed, at the call or when the reply is read.</summary>
public sealed class GiftController
{
    readonly PlayerMessagePost post = new(new("gift", "gift"));

    public void SendGift(string giftType, string targetUser, Action delivered) =>
        post.Send(targetUser, giftType, delivered, () => throw new PresentDeliveryException("Could not send gift"));

    /// <summary>Lists the gifts that wait for the player, or calls <paramref name="failed"/>.</summary>
    public void GetGifts(Action<List<PlayerMessage>> listed, Action? failed = null) => post.List(listed, failed ?? (() => { }));

    /// <summary>Takes the gift from the service. <paramref name="claimed"/> gets it as it is kept in the save.</summary>
    public void ClaimGift(PlayerMessage gift, Action<PlayerGiftData> claimed) => post.Claim(gift.Id,
        () => claimed(new(gift.Content, gift.Sender, "", 1)),
        () => throw new PresentDeliveryException($"Gift claim service call failure for {gift.Id}"));
}
