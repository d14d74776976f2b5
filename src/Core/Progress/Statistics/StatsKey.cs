using System.Collections.Immutable;

namespace Kestrova;

/// <summary>A statistic. Data and saves use the names; most join a kind of unit and what happened to it.</summary>
public readonly record struct StatsKey
{
    public static readonly ImmutableArray<string> Names = [.. StatNames.All];

    static readonly IReadOnlyDictionary<string, int> numbers = new Dictionary<string, int>(
        Names.Select((name, number) => KeyValuePair.Create(name, number)), StringComparer.OrdinalIgnoreCase);

    // Statistics that rules and goals treat in a way of their own.
    public static readonly StatsKey MissionCompleted = Parse("MissionCompleted");
    public static readonly StatsKey MissionDuration = Parse("MissionDuration");
    public static readonly StatsKey MissionScore = Parse("MissionScore");
    public static readonly StatsKey ChallengeDuration = Parse("ChallengeDuration");

    /// <summary>The present time in seconds. A condition subtracts the time at which its own count began.</summary>
    public static readonly StatsKey ChallengeTimer = Parse("ChallengeTimer");

    /// <summary>Its place among the names. 0 is Default, which stands for every unknown name and never counts.</summary>
    public int Number { get; private init; }

    public bool IsKnown => Number > 0;

    public static StatsKey Parse(string? name) => new() { Number = numbers.GetValueOrDefault(name?.Trim() ?? "") };

    public override string ToString() => Names[Number];
}
