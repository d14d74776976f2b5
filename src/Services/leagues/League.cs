using System.Text.Json;
using System.Text.Json.Nodes;

namespace Services;

/// A time in which players compete: an event of a few days, or the season of a month.
public sealed record League(string Id, string Name, JsonObject Template, DateTimeOffset Start, DateTimeOffset End, int FirstHour)
{
    public bool IsSeason => FirstHour < 0;

    public bool Runs(DateTimeOffset now) => now >= Start && now < End;

    /// All flights add up, unless it says that only the best counts.
    public bool Adds => $"{Custom["modeData"]?["IsBestScore"]}" != "1";

    /// More than this in one flight can't be true; 0 when there is no limit.
    public double MostInOneFlight => Custom["maxDeltaScore"] is { } most ? Fields.Amount("maxDeltaScore", $"{most}") : 0;

    /// How far apart the services' own pilots end, beside other events: less where good and weak players fly nearly alike.
    public double PilotSpread => (double?)Custom["pilotSpread"] ?? 1;

    internal Measures Measures => Template["measures"].Deserialize<Measures>(JsonSerializerOptions.Web)!;

    /// The place that the game shows beside it.
    public string Picture => (string?)Custom["modeData"]?["res"]?["bg"] ?? "";

    JsonNode Custom => Block("custom")![0]!;

    JsonArray? Block(string kind) =>
        (JsonArray?)Template["config"]!.AsArray().FirstOrDefault(block => (string?)block!["config_type"] == kind)?["config_data"];

    public IEnumerable<Board> Boards => Block("leaderboards")!.Select((board, i) => new Board(this, $"{Id}{i + 1}", board!.AsObject()));

    /// Players in a group of their own, and none when there are no groups.
    public int? GroupSize(string kind) => (int?)Block("segmentation")?.Select(size => size![kind]?["segment_size"]).LastOrDefault(size => size != null);
}

/// One order of merit in a league.
public sealed record Board(League League, string Id, JsonObject Template)
{
    string Field => (string?)Template["lb_field"] ?? "";

    /// Takes the scores of finished flights.
    public bool TakesFlights => Field.Contains("session.data[");

    /// Counts what this score has grown by since the league began.
    public bool Counts(string score) => Field == $"league_scores['{score}']";

    public bool IsOfGroups => (string?)Template["lb_target"] is { } target && target.StartsWith("groups:");

    public bool Adds => (string?)Template["lb_save_order"] == "add";
}
