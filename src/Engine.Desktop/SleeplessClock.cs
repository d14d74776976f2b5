using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// Goes on while the machine sleeps, so that what takes real hours has got on when the player opens it again. Nobody can set it.
static class SleeplessClock
{
    const int LinuxSinceBoot = 7, MacSinceBoot = 6;

    struct Moment
    {
        public nint Seconds, Nanoseconds;
    }

    [DllImport("libc")] static extern int clock_gettime(int clock, out Moment now);

    /// On Windows the plain timer does the same.
    public static double Seconds =>
        !OperatingSystem.IsWindows() && clock_gettime(OperatingSystem.IsMacOS() ? MacSinceBoot : LinuxSinceBoot, out var now) == 0
            ? now.Seconds + now.Nanoseconds / 1e9
            : Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;
}
