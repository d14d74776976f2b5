using System.Collections.Immutable;

namespace Kestrova;

/// <summary>A statistic. Data and saves use the names; most join a kind of unit and what happened to it.</summary>
public readonly record struct StatsKey
{
    public static readonly ImmutableArray<string> Names = [.. StatNames.All];

    static readonly IReadOnlyDictionary<string, int> numbers = new Dictionary<string, int>(
        Names.Select((name, number) => KeyValuePair.Create(name, number)), StringComparer.OrdinalIgnoreCase);

    /// <summary>Statistics that rules and goals treat in a way of their own.</summary>
    public static readonly StatsKey
        MissionCompleted = Parse("MissionCompleted"), MissionDuration = Parse("MissionDuration"),
        MissionScore = Parse("MissionScore"), ChallengeDuration = Parse("ChallengeDuration"),
        ChallengeTimer = Parse("ChallengeTimer");

    /// <summary>Its place among the names. 0 is Default, which stands for every unknown name and never counts.</summary>
    public int Number { get; private init; }

    public bool IsKnown => Number > 0;

    public static StatsKey Parse(string? name) => new() { Number = numbers.GetValueOrDefault(name?.Trim() ?? "") };

    public override string ToString() => Names[Number];
}
