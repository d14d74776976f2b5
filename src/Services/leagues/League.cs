using System.Text.Json;
using System.Text.Json.Nodes;

namespace Services;

/// A time in which players compete: an event of a few days, or the season of a month.
public sealed record League(string Id, string Name, JsonObject Template, DateTimeOffset Start, DateTimeOffset End, int FirstHour)
{
    public bool IsSeason => FirstHour < 0;

    public bool Runs(DateTimeOffset now) => now >= Start && now < End;

    /// All flights of a player add up, unless the league's data say that only the best one counts.
    public bool Adds => $"{Custom["modeData"]?["IsBestScore"]}" != "1";

    /// The most points that one flight can bring; 0 without a limit.
    public double MostInOneFlight => Custom["maxDeltaScore"] is { } most ? Fields.Amount("maxDeltaScore", $"{most}") : 0;

    /// Scales how far apart the scores of the services' own pilots lie. Below 1 where good and weak players fly nearly alike.
    public double PilotSpread => (double?)Custom["pilotSpread"] ?? 1;

    internal Measures Measures => Template["measures"].Deserialize<Measures>(JsonSerializerOptions.Web)!;

    /// The picture of a place that the game shows with the league.
    public string Picture => (string?)Custom["modeData"]?["res"]?["bg"] ?? "";

    JsonNode Custom => Block("custom")![0]!;

    JsonArray? Block(string kind) =>
        (JsonArray?)Template["config"]!.AsArray().FirstOrDefault(block => (string?)block!["config_type"] == kind)?["config_data"];

    public IEnumerable<Board> Boards => Block("leaderboards")!.Select((board, i) => new Board(this, $"{Id}{i + 1}", board!.AsObject()));

    /// The size of the league's groups of competitors; null if it has none.
    public int? GroupSize(string kind) => (int?)Block("segmentation")?.Select(size => size![kind]?["segment_size"]).LastOrDefault(size => size != null);
}

/// One leaderboard of a league.
public sealed record Board(League League, string Id, JsonObject Template)
{
    string Field => (string?)Template["lb_field"] ?? "";

    /// Takes the scores of finished flights.
    public bool TakesFlights => Field.Contains("session.data[");

    /// Counts how much this score has grown since the league began.
    public bool Counts(string score) => Field == $"league_scores['{score}']";

    public bool IsOfGroups => (string?)Template["lb_target"] is { } target && target.StartsWith("groups:");

    public bool Adds => (string?)Template["lb_save_order"] == "add";
}
