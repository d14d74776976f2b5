namespace Kestrova.Benchmarks;

/// One figure and what it must stay below, or reach.
public sealed record Measure(string Name, double Value, string Unit, double Bar, bool AtLeast = false)
{
    public bool Holds => AtLeast ? Value >= Bar : Value <= Bar;
}
