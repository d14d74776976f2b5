using Brevix;

namespace Kestrova;

/// <summary>The content of a gift: an item, its quantity, and whatever else the sender has added.</summary>
public sealed class HV_GiftData
{
    public readonly JsonMap customData = [];

    public HV_GiftData() { }

    public HV_GiftData(HV_Item item)
    {
        customData["item"] = item.id;
        customData["quantity"] = item.quantity;
        if (item.attributes.Count > 0)
            customData["attributes"] = item.attributes;
    }

    /// <summary>In seconds since 1970; 0 when the gift never expires.</summary>
    public long expiryTimeStamp => long.TryParse(WireJson.TextOf(customData.GetValueOrDefault("expiry")), out var time) ? time : 0;

    public bool IsExpired => expiryTimeStamp != 0 && expiryTimeStamp < HV_ServerLayer.TimeInSeconds;

    /// <summary>Writes a time as "01 D:02 H:03 M:04 S"; empty for an unknown time.</summary>
    internal static string FormatDuration(double seconds)
    {
        var timeLeft = TimeSpan.FromMilliseconds(Math.Round(seconds * 1000));   // 59.9999 s show as a minute
        return seconds > -1 ? $"{timeLeft.Days:00} D:{timeLeft.Hours:00} H:{timeLeft.Minutes:00} M:{timeLeft.Seconds:00} S" : "";
    }

    /// <summary>Null for an empty gift.</summary>
    public static HV_GiftData? Create(BXGiftRequest from)
    {
        if (from.items is not [{ attribs.Count: > 0 } first, ..])
            return null;

        var data = new HV_GiftData();
        foreach (var (key, value) in first.attribs)
            data.customData[key] = value;

        return data;
    }

    /// <summary>The backend's object for the gift; null for an empty one.</summary>
    public BXGiftItem? ToBackend() => customData.Count == 0 ? null : BXGiftItem.Read(customData);
}
