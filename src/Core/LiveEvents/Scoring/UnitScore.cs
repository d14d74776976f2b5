namespace ScoringSystem;

/// <summary>The rule for one kind of unit. As a text: unit,score.</summary>
public readonly record struct UnitScore(UniqueUnitType UnitType, Score Score)
{
    const char Separator = ',';

    public override string ToString() => $"{(int)UnitType}{Separator}{Score}";

    /// <summary>Throws a FormatException for any other text.</summary>
    public static UnitScore Parse(string text) => text.Split(Separator) is [var unit, var score]
        ? new((UniqueUnitType)int.Parse(unit), Score.Parse(score))
        : throw new FormatException($"Unable to parse UnitScore from string data = {text}");
}
