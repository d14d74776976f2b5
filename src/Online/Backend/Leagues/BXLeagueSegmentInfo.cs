namespace Brevix;

/// <summary>A division of a league: the competitors whom a user or a clan is compared with.</summary>
public sealed class BXLeagueSegmentInfo
{
    public Guid segment_id;
    public string? event_type = "league";
    public string? event_id;

    /// <summary>Always empty in the services' replies.</summary>
    public string? segment_hint;

    /// <summary>Always null: no reply has it.</summary>
    public string? target;
    public bool is_full;

    /// <summary>In UTC.</summary>
    public DateTime created_at;

    /// <summary>BXUser or BXClan. Null for other kinds; then all members are null, too.</summary>
    public Type? member_type;
    public List<object?> members = [];

    internal static BXLeagueSegmentInfo Read(JsonMap data)
    {
        var type = data.GetNullable<string>("member_type") switch
        {
            "groups:clan" => typeof(BXClan),
            "user" => typeof(BXUser),
            _ => null,
        };
        return new()
        {
            segment_id = Guid.Parse(data.Get<string>("segment_id")),
            event_id = data.GetNullable<string>("evt_id"),
            segment_hint = data.GetNullable<string>("segment_hint"),
            is_full = data.Get<bool>("is_full"),
            created_at = Timer.ParseDate(data.Get<string>("created_at")),
            member_type = type,
            members = data.GetList<JsonMap>("members").ConvertAll(member => ReadMember(type, member)),
        };
    }

    static object? ReadMember(Type? type, JsonMap data)
    {
        if (type == typeof(BXUser))
        {
            var user = new BXUser(null, null);
            user.update(data);
            return user;
        }

        if (type is null)
            return null;

        var clan = new BXClan();
        clan.update(data);
        return clan;
    }
}
