using Brevix;

namespace Kestrova;

/// Who gave something that a clan was asked for, and how much in all.
public sealed class HV_ItemSender
{
    /// Gifts that have been counted.
    public readonly List<string> idList = [];
    public HV_User? user;
    public string itemName = "";
    public long quantity, lastTimestamp;

    /// Of the last gift.
    public JsonMap? attribs;

    public void Clear()
    {
        idList.Clear();
        (user, itemName, quantity, lastTimestamp, attribs) = (null, "", 0, -1, null);
    }
}
