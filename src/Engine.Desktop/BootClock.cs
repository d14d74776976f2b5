using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Seconds since the machine has started. This clock goes on while the machine sleeps, and the player can't set it.</summary>
static class BootClock
{
    const int LinuxBootClock = 7;
    const int MacBootClock = 6;

    struct TimeSpec
    {
        public nint Seconds;
        public nint Nanoseconds;
    }

    [DllImport("libc")] static extern int clock_gettime(int clock, out TimeSpec now);

    /// <summary>On Windows the plain timer does the same.</summary>
    public static double Seconds =>
        !OperatingSystem.IsWindows() && clock_gettime(OperatingSystem.IsMacOS() ? MacBootClock : LinuxBootClock, out var now) == 0
            ? now.Seconds + now.Nanoseconds / 1e9
            : Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;
}
