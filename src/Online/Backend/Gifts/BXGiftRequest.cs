namespace Brevix;

/// <summary>A request for items, or a gift of them.</summary>
public sealed class BXGiftRequest(string? request_id = null)
{
    public string? request_id = request_id;

    /// <summary>The user who asks or gives.</summary>
    public BXUser? sender;

    /// <summary>In seconds since 1970; 0 when unknown, -1 for gifts.</summary>
    public long expiry_timestamp;
    public BXGiftRequestDirection dir;
    public List<BXGiftItem> items = [];

    internal static BXGiftRequest Read(JsonMap data)
    {
        var sender = new BXUser(null, null);
        sender.ApplyAttributes(data.Get<JsonMap>("user"));
        return new(data.GetNullable<string>("id"))
        {
            sender = sender,
            expiry_timestamp = data.Get<JsonMap>("expiry_time").Get<long>("timestamp"),
            items = data.GetList<JsonMap>("extra").ConvertAll(BXGiftItem.Read),
        };
    }

    internal static BXGiftRequest FromMailbox(JsonMap data, BXGiftRequestDirection dir)
    {
        var from = data.Get<JsonMap>("from");
        var sender = new BXUser(from.GetNullable<string>("mode"), from.GetNullable<string>("id"));
        sender.update_attribs(from);
        return new(data.GetNullable<string>("req_id"))
        {
            sender = sender,
            dir = dir,
            expiry_timestamp = dir == BXGiftRequestDirection.GIFT_REPLY
                ? -1
                : data.Find<JsonMap>("expiry_time")?.Get<long>("timestamp") ?? 0,
            items = data.HasValue("extra") ? data.GetList<JsonMap>("extra").ConvertAll(BXGiftItem.Read) : [],
        };
    }
}
