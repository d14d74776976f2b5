using System.Globalization;

namespace Brevix;

/// <summary>A competition for a limited time. This is a struct: each holder has its own copy.</summary>
public struct BXLeague
{
    public string? league_id;
    public string? name;
    public string? description;

    /// <summary>DateTime.MinValue when the server doesn't say.</summary>
    public DateTime start_time;

    /// <summary>DateTime.MinValue when the server doesn't say.</summary>
    public DateTime end_time;

    /// <summary>In seconds since 1970.</summary>
    public long start_time_timestamp;

    /// <summary>In seconds since 1970.</summary>
    public long end_time_timestamp;

    /// <summary>In seconds; -1 when the server doesn't say.</summary>
    public long remaining_time;
    public List<BXLeagueConfig>? configs;

    public static BXLeague Read(JsonMap data) => new()
    {
        league_id = data.GetNullable<string>("league_id"),
        name = data.GetNullable<string>("name"),
        description = data.GetNullable<string>("description"),
        start_time_timestamp = data.Get<long>("start_time_timestamp"),
        start_time = ReadDate(data, "start_time"),
        end_time_timestamp = data.Find<long>("end_time_timestamp"),
        end_time = ReadDate(data, "end_time"),
        remaining_time = data.Find<JsonMap>("time_remaining")?.Get<long>("total_seconds") ?? -1,
        configs = data.HasValue("config") ? data.GetList<JsonMap>("config").ConvertAll(ReadConfig) : [],
    };

    static DateTime ReadDate(JsonMap data, string name) =>
        DateTime.TryParse(data.Find<string>(name), CultureInfo.InvariantCulture, out var date) ? date : default;

    static BXLeagueConfig ReadConfig(JsonMap data) =>
        new(data.GetNullable<string>("config_type"), data.GetNullable<List<object?>>("config_data"));

    public readonly void JoinLeague(BXUser user, string? TAG = null)
    {
        BXManager.Require(user, "user");
        Join(user.mode, user.id, null, TAG);
    }

    /// <summary>Enters a clan or a faction as a whole. <paramref name="caller"/> is the member who does it.</summary>
    public readonly void JoinLeague(BXUserGroup group, BXUser? caller, string? TAG = null)
    {
        if (caller != null)
            BXManager.Require(caller, "user");

        Join($"groups:{group.Kind}", group.IdToString(), caller, TAG);
    }

    readonly void Join(string? mode, string? id, BXUser? caller, string? tag)
    {
        var league = this;
        BXRequest.Post($"leagues/{league_id}/join", tag)
            .Add("mode", mode)
            .Add("id", id)
            .Add("caller", caller?.Identity)
            .Send(Events.Leagues.OnLeagueJoinFailed, reply =>
            {
                var segment = reply.HasValue("segment") ? BXLeagueSegmentInfo.Read(reply.Get<JsonMap>("segment")) : null;
                return () => Events.Leagues.OnLeagueJoined.Raise(league, segment, tag);
            });
    }
}
