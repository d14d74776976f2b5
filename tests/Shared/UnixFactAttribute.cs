namespace Kestrova.Tests;

/// <summary>Left out on Windows, which lacks what the test does to programs.</summary>
sealed class UnixFactAttribute : FactAttribute
{
    public UnixFactAttribute() => Skip = OperatingSystem.IsWindows() ? "needs a Unix shell and its signals" : null;
}
