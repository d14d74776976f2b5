namespace Brevix.Achievements;

public sealed record Reward(JsonMap? data);
