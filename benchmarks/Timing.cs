using System.Diagnostics;

namespace Kestrova.Benchmarks;

public static class Timing
{
    /// Long enough for the runtime to have compiled everything at its best.
    const int WarmUpMilliseconds = 400;

    /// Median milliseconds of many runs.
    public static double Median(int runs, Action what)
    {
        for (var start = Stopwatch.StartNew(); start.ElapsedMilliseconds < WarmUpMilliseconds;)
            what();
        var times = new double[runs];
        for (var i = 0; i < runs; i++)
        {
            var from = Stopwatch.GetTimestamp();
            what();
            times[i] = Stopwatch.GetElapsedTime(from).TotalMilliseconds;
        }
        return Share(times, 0.5);
    }

    /// The value that so large a share of the figures doesn't exceed.
    public static double Share(IReadOnlyCollection<double> figures, double share) =>
        figures.Order().ElementAt((int)((figures.Count - 1) * share));

    /// Bytes that one run allocates on this thread, once warm.
    public static long Allocated(int runs, Action what)
    {
        for (var i = 0; i < runs; i++)
            what();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < runs; i++)
            what();
        return (GC.GetAllocatedBytesForCurrentThread() - before) / runs;
    }
}
