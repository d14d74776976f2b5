namespace ScoringSystem;

/// <summary>The rules of one game mode. As a text: mode*rule|rule|</summary>
public sealed class ScoreConfig
{
    const char ModeSeparator = '*';
    const char RuleSeparator = '|';

    public GameMode selectedGameMode;
    public List<UnitScore> unitScores = [];

    /// <summary>The rule for a unit; of several rules the first holds.</summary>
    public Score? GetScore(UniqueUnitType unit)
    {
        foreach (var rule in unitScores)
            if (rule.UnitType == unit)
                return rule.Score;

        return null;
    }

    /// <summary>Replaces the rules of units for which <paramref name="newConfig"/> has a rule, too.</summary>
    public void Update(ScoreConfig newConfig) =>
        unitScores = [.. unitScores.Select(rule => rule with { Score = newConfig.GetScore(rule.UnitType) ?? rule.Score })];

    public override string ToString() =>
        $"{(int)selectedGameMode}{ModeSeparator}{string.Concat(unitScores.Select(rule => $"{rule}{RuleSeparator}"))}";

    /// <summary>
    /// Overwrites the mode, and the rules in their order; an empty rule keeps the old one. A text from an event may say anything: if it
    /// can't be read, nothing changes.
    /// </summary>
    public void FromString(string text)
    {
        if (text == "")
        {
            Game.Current.Log.Error("Trying to Load ScoreConfig from string data and it's empty");
            return;
        }

        try
        {
            if (text.Split(ModeSeparator) is not [var mode, var rules])
                throw new FormatException($"Unable to parse ScoreConfig from string data = {text}");

            var newScores = new List<UnitScore>(unitScores);
            foreach (var (i, rule) in rules.Split(RuleSeparator).Index())
                if (rule != "")
                    newScores[i] = UnitScore.Parse(rule);

            selectedGameMode = (GameMode)int.Parse(mode);
            unitScores = newScores;
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentOutOfRangeException)
        {
            Game.Current.Log.Error($"Unable to parse ScoreConfig from string fields = {text}: {error.Message}");
        }
    }

    public ScoreConfig Clone() => new() { selectedGameMode = selectedGameMode, unitScores = [.. unitScores] };
}
