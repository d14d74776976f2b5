namespace Brevix;

/// <summary>An entry in an activity feed, posted by a player or the game.</summary>
public sealed class BXActivityRecord
{
    /// <summary>Where others see an entry. The feeds of clans show all their entries.</summary>
    public enum Scopes
    {
        /// <summary>In the feed for everybody, and in the inboxes of friends.</summary>
        ALL,

        /// <summary>In the feed for everybody, but not in the inboxes of friends.</summary>
        APP,

        /// <summary>In the inboxes of friends.</summary>
        FRIENDS,

        /// <summary>Nowhere: only its creator sees it.</summary>
        USER,
    }

    public string? id;
    public string? activity_type;

    /// <summary>The kind of feed that the entry comes from: "user", or the kind of group, such as "clan".</summary>
    public string? source;
    public BXUser? creator;

    /// <summary>Data whose members depend on the type.</summary>
    public JsonMap? extra_data;

    /// <summary>In UTC.</summary>
    public DateTime creation_time;

    /// <summary>In seconds since 1970.</summary>
    public ulong creation_ts;

    /// <summary>Reads all activities of a reply.</summary>
    internal static List<BXActivityRecord> ReadAll(JsonMap reply) => reply.GetList<JsonMap>("activities").ConvertAll(Read);

    static BXActivityRecord Read(JsonMap data)
    {
        var time = Timer.ParseDate(data.Get<string>("creation_time"));
        return new()
        {
            id = data.GetNullable<string>("activity_id"),
            activity_type = data.GetNullable<string>("activity_type"),
            source = data.GetNullable<string>("source"),
            extra_data = data.GetNullable<JsonMap>("extra_data"),
            creator = BXUser.ReadWithDefaultFlags(data.Get<JsonMap>("creator")),
            creation_time = time,
            creation_ts = (ulong)Timer.ConvertToUnixTime(time),
        };
    }
}
