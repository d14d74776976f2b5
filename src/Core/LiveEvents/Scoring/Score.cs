namespace ScoringSystem;

/// <summary>
/// A rule, not a number of points: what a kill does to the running score, its multiplier or the time. <paramref name="SelectedModifier"/>
/// tells which of them changes, <paramref name="SelectedOperator"/> how. As a text: value;modifier;operator.
/// <see cref="Kestrova.Score"/> is a player's result.
/// </summary>
public readonly record struct Score(float Value, Modifier SelectedModifier, Operator SelectedOperator)
{
    const char Separator = ';';

    public override string ToString() => $"{Value}{Separator}{(int)SelectedModifier}{Separator}{(int)SelectedOperator}";

    /// <summary>Throws a FormatException for any other text.</summary>
    public static Score Parse(string text) => text.Split(Separator) switch
    {
        [""] => throw new FormatException("Trying to Load Score from string data and it's empty"),
        [var value, var modifier, var change] => new(float.Parse(value), (Modifier)int.Parse(modifier), (Operator)int.Parse(change)),
        _ => throw new FormatException($"Unable to parse Score from string data = {text}"),
    };

    public float ApplyTo(float running) => SelectedOperator switch
    {
        Operator.ADD => running + Value,
        Operator.SUBTRACT => running - Value,
        Operator.MULTIPLY => running * Value,
        Operator.DIVIDE when Value != 0 => running / Value,
        Operator.ASSIGN => Value,
        _ => running,
    };
}
