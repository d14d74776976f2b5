namespace Kestrova.Tests;

/// <summary>Skipped in Debug builds, which write a log and have further menus for testers.</summary>
sealed class ReleaseFactAttribute : FactAttribute
{
    public ReleaseFactAttribute() => Skip = Build.IsDevelopment ? "needs a Release build" : null;
}
