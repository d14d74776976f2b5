namespace Kestrova.Tests;

/// How long a test waits for another program or player before it gives up. A machine may be busy, or stand still for a while.
static class Patience
{
    public static readonly TimeSpan Longest = TimeSpan.FromMinutes(5);
}
