namespace Kestrova.Benchmarks;

/// <summary>A measured value and its limit: the largest value allowed, or with <paramref name="AtLeast"/> the smallest. Without a limit it is only printed.</summary>
public sealed record Measure(string Name, double Value, string Unit, double Limit = double.PositiveInfinity, bool AtLeast = false)
{
    public bool IsMet => AtLeast ? Value >= Limit : Value <= Limit;
}
