namespace Kestrova.Benchmarks;

/// <summary>
/// A measured value and its limit: the largest value allowed, or with <paramref name="AtLeast"/> the smallest. Without a limit it is only printed.
/// A value that is beyond the limit by no more than <paramref name="Margin"/> may be so by chance, and counts as allowed.
/// </summary>
public sealed record Measure(string Name, double Value, string Unit, double Limit = double.PositiveInfinity, bool AtLeast = false, double Margin = 0)
{
    public bool IsMet => AtLeast ? Value >= Limit - Margin : Value <= Limit + Margin;
}
