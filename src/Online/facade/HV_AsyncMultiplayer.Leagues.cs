/*
 * Takes a request for running leagues and returns at once, raising no event.
 */
namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    public void GetRunningLeagues_HV(string? tag) { }
}
