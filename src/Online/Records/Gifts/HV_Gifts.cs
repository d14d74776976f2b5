using Brevix;

namespace Kestrova;

/// <summary>The gifts that the player has got.</summary>
public sealed class HV_Gifts
{
    public readonly List<HV_Gift> giftList = [];

    public int UnClaimedGifts => giftList.Count(gift => gift.IsValid);

    /// <summary>Adds a gift and returns its index; -1 for a gift without an id or a sender.</summary>
    public int AddGift(BXGiftRequest? from)
    {
        if (from is not { request_id.Length: > 0, sender: not null })
            return -1;

        var index = giftList.FindIndex(gift => gift.id == from.request_id);
        if (index < 0)
        {
            index = giftList.Count;
            giftList.Add(new());
        }

        giftList[index].CopyFrom(from);
        return index;
    }

    /// <summary>Claims a gift and returns its content. Null if it was claimed before or has expired.</summary>
    public HV_GiftData? ClaimGift(HV_Gift gift)
    {
        if (!giftList.Contains(gift) || !gift.IsValid)
            return null;

        gift.bClaimed = true;
        return gift.giftData;
    }

    public void Clear() => giftList.Clear();
}
