using Brevix;

namespace Kestrova;

/// What a gift holds: a thing, how many of it, and whatever else its sender says.
public sealed class HV_GiftData
{
    public readonly JsonMap customData = [];

    public HV_GiftData() { }

    public HV_GiftData(HV_Item item)
    {
        (customData["item"], customData["quantity"]) = (item.id, item.quantity);
        if (item.attributes.Count > 0)
            customData["attributes"] = item.attributes;
    }

    /// In seconds since 1970; 0 never comes.
    public long expiryTimeStamp => long.TryParse(WireJson.TextOf(customData.GetValueOrDefault("expiry")), out var time) ? time : 0;

    public bool IsExpired => expiryTimeStamp != 0 && expiryTimeStamp < HV_ServerLayer.TimeInSeconds;

    /// "01 D:02 H:03 M:04 S"; empty for a time that isn't known.
    internal static string Say(double seconds)
    {
        var left = TimeSpan.FromMilliseconds(Math.Round(seconds * 1000));
        return seconds > -1 ? $"{left.Days:00} D:{left.Hours:00} H:{left.Minutes:00} M:{left.Seconds:00} S" : "";
    }

    /// None of an empty gift.
    public static HV_GiftData? Create(BXGiftRequest from)
    {
        if (from.items is not [{ attribs.Count: > 0 } first, ..])
            return null;
        var data = new HV_GiftData();
        foreach (var (key, value) in first.attribs)
            data.customData[key] = value;
        return data;
    }

    /// For sending.
    public BXGiftItem? ToBackend() => customData.Count == 0 ? null : BXGiftItem.Read(customData);
}
