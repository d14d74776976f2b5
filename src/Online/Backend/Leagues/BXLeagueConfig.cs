namespace Brevix;

/// <summary>A block of a league's settings. The game reads its content; the backend only passes it on.</summary>
public readonly record struct BXLeagueConfig(string? config_type, List<object?>? config_data);
