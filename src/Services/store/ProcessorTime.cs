using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;

namespace Services;

/// <summary>How long processors have worked for the calling thread. Unlike the usual time, that is no longer on a busy machine.</summary>
static class ProcessorTime
{
    const int LinuxClock = 3;
    const int MacClock = 16;

    const nint ThisThread = -2;

    struct Moment
    {
        public nint Seconds;
        public nint Nanoseconds;
    }

    /// <summary>Leaves out what the runtime compiles meanwhile: only the first requests of all wait for that.</summary>
    public static TimeSpan OfThread => Worked - JitInfo.GetCompilationTime(currentThread: true);

    /// <summary>The usual time, where the system doesn't tell.</summary>
    static TimeSpan Worked
    {
        get
        {
            if (OperatingSystem.IsWindows())
                return GetThreadTimes(ThisThread, out _, out _, out var ofSystem, out var own) ? new(ofSystem + own) : Stopwatch.GetElapsedTime(0);

            return clock_gettime(OperatingSystem.IsMacOS() ? MacClock : LinuxClock, out var used) == 0
                ? new(used.Seconds * TimeSpan.TicksPerSecond + used.Nanoseconds / TimeSpan.NanosecondsPerTick)
                : Stopwatch.GetElapsedTime(0);
        }
    }

    [DllImport("kernel32.dll")] static extern bool GetThreadTimes(nint thread, out long begun, out long ended, out long ofSystem, out long own);
    [DllImport("libc")] static extern int clock_gettime(int clock, out Moment used);
}
