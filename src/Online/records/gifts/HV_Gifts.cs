using Brevix;

namespace Kestrova;

/// What the player was given.
public sealed class HV_Gifts
{
    public readonly List<HV_Gift> giftList = [];

    public int UnClaimedGifts => giftList.Count(gift => gift.IsValid);

    /// Gives its place, or -1 for one without an id or a sender.
    public int AddGift(BXGiftRequest? from)
    {
        if (from is not { request_id.Length: > 0, sender: not null })
            return -1;
        var place = giftList.FindIndex(gift => gift.id == from.request_id);
        if (place < 0)
        {
            place = giftList.Count;
            giftList.Add(new());
        }
        giftList[place].CopyFrom(from);
        return place;
    }

    /// What is in it, once. None when it is too late.
    public HV_GiftData? ClaimGift(HV_Gift gift)
    {
        if (!giftList.Contains(gift) || !gift.IsValid)
            return null;
        gift.bClaimed = true;
        return gift.giftData;
    }

    public void Clear() => giftList.Clear();
}
