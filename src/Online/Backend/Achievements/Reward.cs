namespace Brevix.Achievements;

/// <summary>A goal's reward.</summary>
/// <param name="data">The reward as the server sent it. The game and the server agree on its members.</param>
public sealed record Reward(JsonMap? data);
