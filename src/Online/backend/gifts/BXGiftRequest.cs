namespace Brevix;

/// Somebody asks for things, or gives them.
public sealed class BXGiftRequest(string? request_id = null)
{
    public string? request_id = request_id;

    /// Who has asked, or who gives.
    public BXUser? sender;

    /// In seconds since 1970; 0 when unknown, -1 for what was given.
    public long expiry_timestamp;
    public BXGiftRequestDirection dir;
    public List<BXGiftItem> items = [];

    internal static BXGiftRequest Read(JsonMap data)
    {
        var sender = new BXUser(null, null);
        sender.Take(data.Get<JsonMap>("user"));
        return new(data.GetOrNull<string>("id"))
        {
            sender = sender,
            expiry_timestamp = data.Get<JsonMap>("expiry_time").Get<long>("timestamp"),
            items = data.All<JsonMap>("extra").ConvertAll(BXGiftItem.Read),
        };
    }
}
