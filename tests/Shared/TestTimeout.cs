namespace Kestrova.Tests;

/// <summary>How long a test waits for another program or player before it gives up. It is long, since a machine may be busy.</summary>
static class TestTimeout
{
    public static readonly TimeSpan Max = TimeSpan.FromMinutes(5);
}
