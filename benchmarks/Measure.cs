namespace Kestrova.Benchmarks;

/// One figure and what it must stay below, or reach; without a bar it only informs.
public sealed record Measure(string Name, double Value, string Unit, double Bar = double.PositiveInfinity, bool AtLeast = false)
{
    public bool Holds => AtLeast ? Value >= Bar : Value <= Bar;
}
