using System.Text.Json.Serialization;

namespace Services;

/// <summary>
/// A pilot of the services' own, who keeps boards, clans and matches from ever being empty. <paramref name="Skill"/> is 0 for an average pilot,
/// <paramref name="Flights"/> the usual number of flights in a day, and <paramref name="Zone"/> the hours by which the pilot's clock is ahead of UTC.
/// </summary>
public sealed record Pilot(
    string Id, string Name, string Country, int Level, int Trophies, string Drone, string Emblem, double Skill, double Flights, double Zone,
    [property: JsonPropertyName("clan")] string? ClanTag = null);

/// <summary>Read without reflection, since every start waits for it.</summary>
[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase)]
[JsonSerializable(typeof(Pilot[]))]
sealed partial class PilotJson : JsonSerializerContext;
