/*
 * Turns the server's data on a finished match into the view of one player, the owner. The owner
 * must be set before update runs, because the creator may be taken from it; Moment gives each time
 * both as a date and as seconds.
 */
using System.Globalization;

namespace Brevix;

/// A finished match, as one of its players sees it.
public sealed class BXHistoryRecord
{
    public BXUser? owner, creator, oppn;
    public string? result, sess_id, league_id;

    /// In UTC; DateTime.MinValue when unknown.
    public DateTime start_time, end_time;

    /// In seconds since 1970; 0 when unknown.
    public ulong start_time_timestamp, end_time_timestamp;

    /// -1 when unknown.
    public double my_score = -1, oppn_score = -1;

    /// What each player's game has added.
    public JsonMap? my_custom_data, oppn_custom_data;

    /// <summary>
    /// A missing result or sess_id becomes null, while a missing score keeps its old value, -1 at
    /// first.
    /// </summary>
    internal void update(JsonMap data)
    {
        (result, sess_id) = (data.GetOrNull<string>("result"), data.GetOrNull<string>("sess_id"));
        league_id = data.Has("league_id") ? data.Get<long>("league_id").ToString(CultureInfo.InvariantCulture) : null;
        (my_score, oppn_score) = (data.Find("score", my_score), data.Find("oppn_score", oppn_score));
        my_custom_data = data.GetOrNull<JsonMap>("extra")?.Find<JsonMap>("custom");
        oppn_custom_data = data.GetOrNull<JsonMap>("oppn_extra")?.Find<JsonMap>("custom");
        (start_time, start_time_timestamp) = Moment(data, "start_time");
        (end_time, end_time_timestamp) = Moment(data, "end_time");
        oppn = new(null, null);
        oppn.Take(data.Get<JsonMap>("oppn"));
        // Needs oppn from the lines above: true gives owner, false gives oppn, and no flag gives
        // null.
        creator = !data.Has("creator") ? null : data.Get<bool>("creator") ? owner : oppn;
    }

    static (DateTime, ulong) Moment(JsonMap data, string name)
    {
        // The default pair is DateTime.MinValue and 0, the marks for an unknown time.
        if (data.Find<string>(name) is not { } text)
            return default;
        var date = Timer.Read(text);
        return (date, (ulong)Timer.ConvertToUnixTime(date));
    }
}
