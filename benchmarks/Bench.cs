using Kestrova.Benchmarks.Engine;
using Kestrova.Benchmarks.Start;

namespace Kestrova.Benchmarks;

/// Runs a group of measures, prints them as a table and tells which bars were missed.
public static class Bench
{
    static readonly Dictionary<string, Func<IEnumerable<Measure>>[]> groups = new()
    {
        ["engine"] = [ObjectsBench.Run, PhysicsBench.Run, NavigationBench.Run],
        ["save"] = [CatalogueBench.Run, SaveBench.Run],
    };

    public static IEnumerable<string> Names => groups.Keys;

    /// The program's exit code: 0 when all bars hold.
    public static int Run(string name, TextWriter to)
    {
        if (!groups.TryGetValue(name, out var group))
        {
            to.WriteLine($"There is no benchmark '{name}'. There are: {string.Join(", ", Names)}.");
            return 2;
        }
        return Print(group.SelectMany(run => run()), to);
    }

    public static int Print(IEnumerable<Measure> measures, TextWriter to)
    {
        var missed = new List<string>();
        foreach (var measure in measures)
        {
            var bar = $"{(measure.AtLeast ? "at least" : "at most")} {measure.Bar:0.###}";
            to.WriteLine($"{measure.Name,-52} {measure.Value,10:0.###} {measure.Unit,-8} {bar,-18}{(measure.Holds ? "" : "missed")}");
            if (!measure.Holds)
                missed.Add(measure.Name);
        }
        to.WriteLine(missed.Count == 0 ? "all bars hold" : $"missed: {string.Join("; ", missed)}");
        return missed.Count == 0 ? 0 : 1;
    }
}
