using System.Text.Json;
using System.Text.Json.Nodes;

namespace Services;

/// <summary>
/// A live event of a few days, or the season of a month: a time in which players compete. <paramref name="StartHourOfWeek"/> is when an event starts, in
/// hours since the week's Monday, and -1 for a season.
/// </summary>
public sealed record League(string Id, string Name, JsonObject Template, DateTimeOffset Start, DateTimeOffset End, int StartHourOfWeek)
{
    public bool IsSeason => StartHourOfWeek < 0;

    public bool Runs(DateTimeOffset now) => now >= Start && now < End;

    /// <summary>All flights of a player add up, unless the league's data say that only the best one counts.</summary>
    public bool SumsFlights => $"{Custom["modeData"]?["IsBestScore"]}" != "1";

    /// <summary>The most points that one flight can bring; 0 without a limit.</summary>
    public double MaxScorePerFlight => Custom["maxDeltaScore"] is { } most ? Fields.ParseAmount("maxDeltaScore", $"{most}") : 0;

    /// <summary>Scales how far apart the scores of the services' own pilots lie. Below 1 where good and weak players fly nearly alike.</summary>
    public double PilotSpread => (double?)Custom["pilotSpread"] ?? 1;

    internal BotFlightSettings BotFlightSettings => Template["measures"].Deserialize<BotFlightSettings>(JsonSerializerOptions.Web)!;

    /// <summary>The picture of a place that the game shows with the league.</summary>
    public string Picture => (string?)Custom["modeData"]?["res"]?["bg"] ?? "";

    JsonNode Custom => GetConfigData("custom")![0]!;

    JsonArray? GetConfigData(string kind) =>
        (JsonArray?)Template["config"]!.AsArray().FirstOrDefault(block => (string?)block!["config_type"] == kind)?["config_data"];

    public IEnumerable<Board> Boards => GetConfigData("leaderboards")!.Select((board, i) => new Board(this, $"{Id}{i + 1}", board!.AsObject()));

    /// <summary>The size of the league's groups of competitors; null if it has none. <paramref name="kind"/> is "user" or "groups:clan".</summary>
    public int? GroupSize(string kind) => (int?)GetConfigData("segmentation")?.Select(size => size![kind]?["segment_size"]).LastOrDefault(size => size != null);
}

/// <summary>One leaderboard of a league.</summary>
public sealed record Board(League League, string Id, JsonObject Template)
{
    string Field => (string?)Template["lb_field"] ?? "";

    /// <summary>Takes the scores of finished flights.</summary>
    public bool TakesFlights => Field.Contains("session.data[");

    /// <summary>Counts how much this score has grown since the league began.</summary>
    public bool CountsGrowthOf(string score) => Field == $"league_scores['{score}']";

    public bool RanksClans => (string?)Template["lb_target"] is { } target && target.StartsWith("groups:");

    public bool AddsScoresToEntry => (string?)Template["lb_save_order"] == "add";
}
