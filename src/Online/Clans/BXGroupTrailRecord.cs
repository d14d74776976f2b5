namespace Brevix;

/// <summary>An event in a user's history with groups, such as joining one.</summary>
public sealed class BXGroupTrailRecord
{
    public Guid group_id;
    public string? group_type;
    public string? event_name;
    public BXUser? actor;

    /// <summary>In UTC.</summary>
    public DateTime event_time;
    public JsonMap? event_data;

    internal static BXGroupTrailRecord Read(JsonMap data) => new()
    {
        group_id = JsonMap.ReadId(data, "group_id"),
        group_type = data.Get<string>("group_type"),
        event_name = data.Get<string>("evt"),
        actor = data.Find<JsonMap>("user") is { } user ? BXUser.Read(user) : null,
        event_time = Timer.FindDate(data, "evt_time") ?? default,
        event_data = data.Find<JsonMap>("evt_data"),
    };
}
