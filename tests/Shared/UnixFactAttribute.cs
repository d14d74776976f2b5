namespace Kestrova.Tests;

/// <summary>Skipped on Windows, which has no Unix shell and no signals.</summary>
sealed class UnixFactAttribute : FactAttribute
{
    public UnixFactAttribute() => Skip = OperatingSystem.IsWindows() ? "needs a Unix shell and its signals" : null;
}
