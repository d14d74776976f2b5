namespace Brevix;

/// An entry in an activity feed, posted by a player or the game.
public sealed class BXActivityRecord
{
    /// The players who may see the entry.
    public enum Scopes { ALL, APP, FRIENDS, USER }

    public string? id, activity_type, source;
    public BXUser? creator;

    /// Data whose members depend on the type.
    public JsonMap? extra_data;

    /// In UTC.
    public DateTime creation_time;

    /// In seconds since 1970.
    public ulong creation_ts;

    /// Reads all activities of a reply.
    internal static List<BXActivityRecord> ReadAll(JsonMap reply) => reply.All<JsonMap>("activities").ConvertAll(Read);

    static BXActivityRecord Read(JsonMap data)
    {
        var time = Timer.Read(data.Get<string>("creation_time"));
        return new()
        {
            id = data.GetOrNull<string>("activity_id"),
            activity_type = data.GetOrNull<string>("activity_type"),
            source = data.GetOrNull<string>("source"),
            extra_data = data.GetOrNull<JsonMap>("extra_data"),
            creator = BXUser.ReadFlagged(data.Get<JsonMap>("creator")),
            creation_time = time,
            creation_ts = (ulong)Timer.ConvertToUnixTime(time),
        };
    }
}
