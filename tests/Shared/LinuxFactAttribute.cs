namespace Kestrova.Tests;

/// <summary>Skipped on systems that don't show the threads of other programs as files.</summary>
sealed class LinuxFactAttribute : FactAttribute
{
    public LinuxFactAttribute() => Skip = OperatingSystem.IsLinux() ? null : "needs /proc and /dev/shm";
}
