using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;

namespace Services;

/// <summary>The processor time of the calling thread. Unlike elapsed time, it doesn't grow while the machine is busy with other work.</summary>
static class ProcessorTime
{
    const int LinuxClockId = 3;   // CLOCK_THREAD_CPUTIME_ID
    const int MacClockId = 16;    // CLOCK_THREAD_CPUTIME_ID

    const nint CurrentThreadHandle = -2;

    struct Moment
    {
        public nint Seconds;
        public nint Nanoseconds;
    }

    /// <summary>Leaves out what the runtime compiles meanwhile: only the first requests of all wait for that.</summary>
    public static TimeSpan ThreadTime => TotalThreadTime - JitInfo.GetCompilationTime(currentThread: true);

    /// <summary>Falls back to elapsed time when the system call fails.</summary>
    static TimeSpan TotalThreadTime
    {
        get
        {
            if (OperatingSystem.IsWindows())
                return GetThreadTimes(CurrentThreadHandle, out _, out _, out var kernelTime, out var userTime) ? new(kernelTime + userTime) : Stopwatch.GetElapsedTime(0);

            return clock_gettime(OperatingSystem.IsMacOS() ? MacClockId : LinuxClockId, out var used) == 0
                ? new(used.Seconds * TimeSpan.TicksPerSecond + used.Nanoseconds / TimeSpan.NanosecondsPerTick)
                : Stopwatch.GetElapsedTime(0);
        }
    }

    [DllImport("kernel32.dll")] static extern bool GetThreadTimes(nint thread, out long begun, out long ended, out long kernelTime, out long userTime);
    [DllImport("libc")] static extern int clock_gettime(int clock, out Moment used);
}
