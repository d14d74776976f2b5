using System.Globalization;

namespace Brevix;

/// <summary>A finished match, as one of its players sees it.</summary>
public sealed class BXHistoryRecord
{
    public BXUser? owner;
    public BXUser? creator;
    public BXUser? oppn;
    public string? result;
    public string? sess_id;
    public string? league_id;

    /// <summary>In UTC; DateTime.MinValue when unknown.</summary>
    public DateTime start_time;

    /// <summary>In UTC; DateTime.MinValue when unknown.</summary>
    public DateTime end_time;

    /// <summary>In seconds since 1970; 0 when unknown.</summary>
    public ulong start_time_timestamp;

    /// <summary>In seconds since 1970; 0 when unknown.</summary>
    public ulong end_time_timestamp;

    /// <summary>-1 when unknown.</summary>
    public double my_score = -1;

    /// <summary>-1 when unknown.</summary>
    public double oppn_score = -1;

    /// <summary>What the player's game has added.</summary>
    public JsonMap? my_custom_data;

    /// <summary>What the opponent's game has added.</summary>
    public JsonMap? oppn_custom_data;

    internal void update(JsonMap data)
    {
        result = data.GetNullable<string>("result");
        sess_id = data.GetNullable<string>("sess_id");
        league_id = data.HasValue("league_id") ? data.Get<long>("league_id").ToString(CultureInfo.InvariantCulture) : null;
        my_score = data.Find("score", my_score);
        oppn_score = data.Find("oppn_score", oppn_score);
        my_custom_data = data.GetNullable<JsonMap>("extra")?.Find<JsonMap>("custom");
        oppn_custom_data = data.GetNullable<JsonMap>("oppn_extra")?.Find<JsonMap>("custom");
        (start_time, start_time_timestamp) = ReadDate(data, "start_time");
        (end_time, end_time_timestamp) = ReadDate(data, "end_time");
        oppn = new(null, null);
        oppn.ApplyAttributes(data.Get<JsonMap>("oppn"));
        creator = FindCreator(data);
    }

    BXUser? FindCreator(JsonMap data)
    {
        if (!data.HasValue("creator"))
            return null;

        return data.Get<bool>("creator") ? owner : oppn;
    }

    static (DateTime, ulong) ReadDate(JsonMap data, string name)
    {
        if (data.Find<string>(name) is not { } text)
            return default;

        var date = Timer.ParseDate(text);
        return (date, (ulong)Timer.ConvertToUnixTime(date));
    }
}
