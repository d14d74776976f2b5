using Brevix;

namespace Kestrova;

/// <summary>A member who gave something to a clan's request, and how much in all.</summary>
public sealed class HV_ItemSender
{
    /// <summary>The ids of the gifts that have been counted.</summary>
    public readonly List<string> idList = [];
    public HV_User? user;
    public string itemName = "";
    public long quantity;
    public long lastTimestamp;

    /// <summary>The attributes of the last gift.</summary>
    public JsonMap? attribs;

    public void Clear()
    {
        idList.Clear();
        user = null;
        itemName = "";
        quantity = 0;
        lastTimestamp = -1;
        attribs = null;
    }
}
