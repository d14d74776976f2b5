/*
 * Keeps one mission's results, which SetAttempts and SetWinCount update separately from the state
 * in which a flight ended.
 */
namespace Kestrova;

/// <summary>How a mission went so far.</summary>
public sealed class PlayerMissionData : BasePlayerData
{
    public bool locked;
    public bool ISComplete;
    public List<LocalAchievementData> completedObjectives = [];
    public List<LocalAchievementData> completedChallenges = [];

    /// <summary>The defeats since the last victory, not all attempts.</summary>
    public int attempts;

    /// <summary>All victories.</summary>
    public int noOfWins;

    /// <summary>
    /// Computed from the other fields, so it isn't saved; a single defeat, victory, objective or
    /// challenge makes it false.
    /// </summary>
    public bool IsUntouched => !locked && !ISComplete && attempts + noOfWins + completedObjectives.Count + completedChallenges.Count == 0;

    public PlayerMissionData() { }
    public PlayerMissionData(string pk) => this.pk = pk;

    /// <summary>
    /// Two defeats and then a victory take attempts from 0 to 1, 2 and back to 0. Invalid counts as
    /// a defeat.
    /// </summary>
    public void SetAttempts(MissionState endState)
    {
        if (IsVictory(endState))
            attempts = 0;
        else if (endState is MissionState.Invalid or > MissionState.Completed_Survival)   // the defeats follow the victories
            attempts++;
    }

    /// <summary>
    /// Each call with a victory counts, so call it once per flight.
    /// </summary>
    public void SetWinCount(MissionState endState)
    {
        if (IsVictory(endState))
            noOfWins++;
    }

    public static bool IsVictory(MissionState endState) =>
        endState is MissionState.Completed or MissionState.Completed_Survival;
}
