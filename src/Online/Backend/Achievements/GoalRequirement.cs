/*
 * Carries a goal's condition as three unparsed strings; Goal.Read fills op from the key
 * "operator".
 */
namespace Brevix.Achievements;

public sealed record GoalRequirement(string? op, string? field, string? value);
