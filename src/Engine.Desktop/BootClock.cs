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

    public static double Seconds
    {
        get
        {
            if (OperatingSystem.IsWindows())
                return TimerSeconds;

            var clock = OperatingSystem.IsMacOS() ? MacBootClock : LinuxBootClock;
            var error = clock_gettime(clock, out var now);
            return error == 0 ? now.Seconds + now.Nanoseconds / 1e9 : TimerSeconds;
        }
    }

    /// <summary>Goes on while the machine sleeps only on Windows.</summary>
    static double TimerSeconds => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;
}
