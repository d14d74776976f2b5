namespace Kestrova;

/// How a mission went so far.
public sealed class PlayerMissionData : BasePlayerData
{
    public bool locked, ISComplete;
    public List<LocalAchievementData> completedObjectives = [], completedChallenges = [];

    /// Defeats since the last victory, and all victories.
    public int attempts, noOfWins;

    public bool IsUntouched => !locked && !ISComplete && attempts + noOfWins + completedObjectives.Count + completedChallenges.Count == 0;

    public PlayerMissionData() { }
    public PlayerMissionData(string pk) => this.pk = pk;

    public void SetAttempts(MissionState endState)
    {
        if (IsVictory(endState))
            attempts = 0;
        else if (endState is MissionState.Invalid or > MissionState.Completed_Survival)
            attempts++;
    }

    public void SetWinCount(MissionState endState)
    {
        if (IsVictory(endState))
            noOfWins++;
    }

    public static bool IsVictory(MissionState endState) =>
        endState is MissionState.Completed or MissionState.Completed_Survival;
}
