using System.Text.Json.Serialization;

namespace Services;

/// <summary>A pilot of the services' own, who keeps boards, clans and matches from ever being empty.</summary>
public sealed record Pilot(
    string Id, string Name, string Country, int Level, int Trophies, string Drone, string Emblem, double Skill, double Flights, double Zone,
    [property: JsonPropertyName("clan")] string? ClanTag = null);

/// <summary>Read without reflection, since every start waits for it.</summary>
[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase)]
[JsonSerializable(typeof(Pilot[]))]
sealed partial class PilotJson : JsonSerializerContext;
