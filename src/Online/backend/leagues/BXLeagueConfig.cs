namespace Brevix;

/// A block of a league's settings. What stands in it is between the game and whoever made the league.
public readonly record struct BXLeagueConfig(string? config_type, List<object?>? config_data);
