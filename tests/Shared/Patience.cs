namespace Kestrova.Tests;

/// <summary>How long a test waits for another program or player before it gives up. It is long, since a machine may be busy.</summary>
static class Patience
{
    public static readonly TimeSpan Longest = TimeSpan.FromMinutes(5);
}
