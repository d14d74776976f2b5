/*
 * Turns the command line into the settings of one run: the first argument must be a group that
 * Bench lists, and the others are read as pairs of option and value.
 */
namespace Kestrova.Benchmarks;

/// <summary>What the command line asks for.</summary>
public sealed record BenchOptions(string Name, string? Mission, int Seed)
{
    static string Usage => $"""
        usage: ./bench NAME [--mission ID,ID] [--seed N]
        NAME is one of {string.Join(", ", Bench.Names)}.
        """;

    /// <summary>Throws a FormatException whose message tells the usage.</summary>
    public static BenchOptions Parse(string[] args)
    {
        if (args is not [var name, .. var rest] || !Bench.Names.Contains(name))
            throw new FormatException(Usage);

        // Without --seed, the tick count seeds the run. A trailing option without its value forms
        // a chunk of one element, which matches no pattern and throws.
        var options = new BenchOptions(name, null, Environment.TickCount);
        foreach (var option in rest.Chunk(2))
            options = option switch
            {
                ["--mission", var mission] => options with { Mission = mission },
                ["--seed", var text] when int.TryParse(text, out var seed) => options with { Seed = seed },
                _ => throw new FormatException(Usage),
            };

        return options;
    }
}
