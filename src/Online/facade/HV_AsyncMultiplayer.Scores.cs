/*
 * Takes a player's scores and returns without sending or keeping them.
 */
namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    public void UpdateProfileScores(string userName, Dictionary<string, string> scores, string? leagueId, string? tag) { }
}
