using Brevix;

namespace Kestrova;

/// A member who gave something to a clan's request, and how much in all.
public sealed class HV_ItemSender
{
    /// The ids of the gifts that have been counted.
    public readonly List<string> idList = [];
    public HV_User? user;
    public string itemName = "";
    public long quantity, lastTimestamp;

    /// The attributes of the last gift.
    public JsonMap? attribs;

    public void Clear()
    {
        idList.Clear();
        (user, itemName, quantity, lastTimestamp, attribs) = (null, "", 0, -1, null);
    }
}
