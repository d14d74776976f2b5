using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Kestrova.Benchmarks;

public static class Timing
{
    /// <summary>Long enough for the runtime to compile everything at its best.</summary>
    const int WarmUpMilliseconds = 400;

    const int Rounds = 12;

    /// <summary>Milliseconds of one run, as the median of a round. Other programs disturb the measurement, so the fastest round counts.</summary>
    public static double MeasureMedian(int runs, Action work)
    {
        var clock = Stopwatch.StartNew();
        while (clock.ElapsedMilliseconds < WarmUpMilliseconds)
            work();

        var times = new double[Math.Max(5, runs / Rounds)];
        return Enumerable.Range(0, Rounds).Min(_ =>
        {
            for (var i = 0; i < times.Length; i++)
            {
                var startedAt = Stopwatch.GetTimestamp();
                work();
                times[i] = Stopwatch.GetElapsedTime(startedAt).TotalMilliseconds;
            }

            return Percentile(times, 0.5);
        });
    }

    /// <summary>The value that this share of the figures doesn't exceed.</summary>
    public static double Percentile(IReadOnlyCollection<double> figures, double share) =>
        figures.Order().ElementAt((int)((figures.Count - 1) * share));

    struct TimeSpec
    {
        public nint Seconds;
        public nint Nanoseconds;
    }

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out TimeSpec time);

    /// <summary>Milliseconds that this thread has worked. Where the system doesn't tell, this is the elapsed time.</summary>
    public static double ProcessorMilliseconds
    {
        get
        {
            const int ThreadCpuClock = 3;
            return OperatingSystem.IsLinux() && clock_gettime(ThreadCpuClock, out var time) == 0
                ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
                : Stopwatch.GetElapsedTime(0).TotalMilliseconds;
        }
    }

    /// <summary>Bytes that one run allocates on this thread, after a warm-up.</summary>
    public static long MeasureAllocatedBytes(int runs, Action work)
    {
        for (var i = 0; i < runs; i++)
            work();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < runs; i++)
            work();

        return (GC.GetAllocatedBytesForCurrentThread() - before) / runs;
    }

    /// <summary>Milliseconds that the work takes.</summary>
    public static double MeasureMilliseconds(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
