namespace ScoringSystem;

/// <summary>The rules by which live events score, one set for each game mode. An event may change them until the next event begins.</summary>
public sealed class ScoringDataManager
{
    const string ResourcePath = "Scoring/Config/ScoreConfig";

    static readonly PerGame<ScoringDataManager> instance = new();

    readonly List<ScoreConfig> defaultValue = Read();
    List<ScoreConfig> currentValue = [];

    public static ScoringDataManager Instance => instance.Value;

    public ScoringDataManager() => SetDefault();

    public void SetDefault() => currentValue = [.. defaultValue.Select(config => config.Clone())];

    public ScoreConfig? GetConfig(GameMode mode) => currentValue.Find(config => config.selectedGameMode == mode);

    static List<ScoreConfig> Read() =>
    [
        .. from mode in HVJsonHelper.Deserialize<Dictionary<string, Dictionary<string, string>>>(
               Resources.Text(ResourcePath)) ?? []
           select new ScoreConfig
           {
               selectedGameMode = Enum.Parse<GameMode>(mode.Key),
               unitScores = [.. mode.Value.Select(rule => new UnitScore(Enum.Parse<UniqueUnitType>(rule.Key), ParseRule(rule.Value)))],
           },
    ];

    /// <summary>"SCORE ADD 100"</summary>
    static Score ParseRule(string text) => text.Split(' ') is [var part, var change, var value]
        ? new(float.Parse(value), Enum.Parse<Modifier>(part), Enum.Parse<Operator>(change))
        : throw new FormatException($"'{text}' is no rule for a score.");
}
