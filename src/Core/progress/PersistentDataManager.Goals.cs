namespace Kestrova;

/// <summary>Objectives, challenges and achievements that were reached. The lists are the save's own.</summary>
public static partial class PersistentDataManager
{
    static List<LocalAchievementData>? Recent(List<LocalAchievementData>? reached) =>
        reached?.FindAll(entry => entry.m_completionState == CompletionState.recentlyComplete);

    static void Settle(List<LocalAchievementData>? reached) =>
        Recent(reached)?.ForEach(entry => entry.m_completionState = CompletionState.complete);

    static bool Has(List<LocalAchievementData>? reached, string key) => reached?.Exists(entry => entry.m_pk == key) == true;

    public static List<LocalAchievementData>? GetCompletedObjectivesForAMission(string? missionPK, bool isliveevent = false) =>
        FindMission(missionPK)?.completedObjectives;

    public static List<LocalAchievementData>? GetRecentlyCompletedObjectivesForAMission(string missionPK) =>
        Recent(GetCompletedObjectivesForAMission(missionPK));

    public static bool IsCompletedObjective(string missionPK, string objectivePK) =>
        Has(GetCompletedObjectivesForAMission(missionPK), objectivePK);

    public static void UpdateRecentlyCompletedObjectivesToCompletedObjectives(string missionPK) =>
        Settle(GetCompletedObjectivesForAMission(missionPK));

    /// <summary>Notes a reached objective and wins its mission. A known objective only takes the new state, unless <paramref name="forceAdd"/> is set.</summary>
    public static void AddCompletedObjective(string missionPK, LocalAchievementData? completedObjective, bool forceAdd)
    {
        if (completedObjective is null || GetCompletedObjectivesForAMission(missionPK) is not { } reached)
            return;

        if (reached.FindIndex(entry => entry.m_pk == completedObjective.m_pk) is >= 0 and var known)
        {
            reached[known] = completedObjective;
            if (!forceAdd)
                return;
        }

        reached.Add(completedObjective);
        if (StaticDataFinder.GetMission(missionPK) is { } mission)
            SetMissionEventCompleted(mission, true, false);
    }

    public static List<LocalAchievementData>? GetCompletedChallengesForAMission(string? missionPK) =>
        FindMission(missionPK)?.completedChallenges;

    public static List<LocalAchievementData>? GetRecentlyCompletedChallengesForAMission(string missionPK) =>
        Recent(GetCompletedChallengesForAMission(missionPK));

    public static bool IsCompletedChallenge(string missionPK, string challengePK) =>
        Has(GetCompletedChallengesForAMission(missionPK), challengePK);

    public static void UpdateRecentlyCompletedChallengesToCompletedChallenge(string missionPK) =>
        Settle(GetCompletedChallengesForAMission(missionPK));

    /// <summary>Doesn't save.</summary>
    public static void AddCompletedChallenge(string missionPK, LocalAchievementData? completedChallenge)
    {
        if (completedChallenge is null || GetCompletedChallengesForAMission(missionPK) is not { } reached)
            return;

        if (reached.Find(entry => entry.m_pk == completedChallenge.m_pk) is { } known)
            known.m_completionState = completedChallenge.m_completionState;
        else
            reached.Add(completedChallenge);
    }

    public static List<LocalAchievementData> GetCompletedAchievements() => Player.completedAchievements;
    public static bool IsCompletedAchievement(string achievementPK) => Has(GetCompletedAchievements(), achievementPK);

    /// <summary>Doesn't save.</summary>
    public static void AddCompletedAchievement(LocalAchievementData? completedAchievement)
    {
        if (completedAchievement is null)
            return;

        var reached = GetCompletedAchievements();
        if (reached.FindIndex(entry => entry.m_pk == completedAchievement.m_pk) is >= 0 and var known)
            reached[known] = completedAchievement;
        else
            reached.Add(completedAchievement);
    }
}
