/*
 * Records which goals were reached and answers whether a given key is among them. Objectives and
 * challenges live in the lists of their mission, which FindPlayerMission looks up; achievements
 * live in one list for the whole save. An entry arrives through an Add method, counts as recent
 * while its state is recentlyComplete, and becomes complete through an Update method. Nothing here
 * saves directly.
 */
namespace Kestrova;

/// <summary>Objectives, challenges and achievements that were reached. The entries are those of the save, not copies.</summary>
public static partial class PersistentDataManager
{
    /// <summary>
    /// FindAll builds a new list around the same entry objects. Adding to the result leaves the
    /// save alone, but changing an entry changes the save. Null stays null; a list without recent
    /// entries gives an empty one.
    /// </summary>
    static List<LocalAchievementData>? GetRecentlyCompleted(List<LocalAchievementData>? entries) =>
        entries?.FindAll(entry => entry.m_completionState == CompletionState.recentlyComplete);

    static void MarkComplete(List<LocalAchievementData>? entries) =>
        GetRecentlyCompleted(entries)?.ForEach(entry => entry.m_completionState = CompletionState.complete);

    /// <summary>
    /// Comparing with true turns the null of an unknown mission into false.
    /// </summary>
    static bool Has(List<LocalAchievementData>? entries, string key) => entries?.Exists(entry => entry.m_pk == key) == true;

    /// <summary><paramref name="isliveevent"/> isn't read.</summary>
    public static List<LocalAchievementData>? GetCompletedObjectivesForAMission(string? missionPK, bool isliveevent = false) =>
        FindPlayerMission(missionPK)?.completedObjectives;

    /// <summary>Returns the objectives that were reached in the last flight, until its results have been shown.</summary>
    public static List<LocalAchievementData>? GetRecentlyCompletedObjectivesForAMission(string missionPK) =>
        GetRecentlyCompleted(GetCompletedObjectivesForAMission(missionPK));

    public static bool IsCompletedObjective(string missionPK, string objectivePK) =>
        Has(GetCompletedObjectivesForAMission(missionPK), objectivePK);

    /// <summary>
    /// Call it after the results were shown, since the recent list is empty from then on.
    /// </summary>
    public static void UpdateRecentlyCompletedObjectivesToCompletedObjectives(string missionPK) =>
        MarkComplete(GetCompletedObjectivesForAMission(missionPK));

    /// <summary>Notes a reached objective and wins its mission. A known objective is only replaced; with <paramref name="forceAdd"/> it also gets a second entry.</summary>
    public static void AddCompletedObjective(string missionPK, LocalAchievementData? completedObjective, bool forceAdd)
    {
        // A mission that the save doesn't know has no list, so its objective is dropped and no
        // mission is won.
        if (completedObjective is null || GetCompletedObjectivesForAMission(missionPK) is not { } entries)
            return;

        var index = entries.FindIndex(entry => entry.m_pk == completedObjective.m_pk);
        if (index >= 0)
        {
            // With A and B stored, a new A gives A, B and ends here; with forceAdd it gives A, B,
            // A, and the mission is set as completed again.
            entries[index] = completedObjective;
            if (!forceAdd)
                return;
        }

        entries.Add(completedObjective);
        if (StaticDataFinder.GetMission(missionPK) is { } mission)
            SetMissionEventCompleted(mission, isInGame: true, isCommingSoon: false);
    }

    /// <summary>
    /// This is the save's own list: ClearMissionData also empties it for a caller who still holds
    /// it.
    /// </summary>
    public static List<LocalAchievementData>? GetCompletedChallengesForAMission(string? missionPK) =>
        FindPlayerMission(missionPK)?.completedChallenges;

    /// <summary>Returns the challenges that were won in the last flight, until its results have been shown.</summary>
    public static List<LocalAchievementData>? GetRecentlyCompletedChallengesForAMission(string missionPK) =>
        GetRecentlyCompleted(GetCompletedChallengesForAMission(missionPK));

    public static bool IsCompletedChallenge(string missionPK, string challengePK) =>
        Has(GetCompletedChallengesForAMission(missionPK), challengePK);

    public static void UpdateRecentlyCompletedChallengesToCompletedChallenge(string missionPK) =>
        MarkComplete(GetCompletedChallengesForAMission(missionPK));

    /// <summary>Doesn't save.</summary>
    public static void AddCompletedChallenge(string missionPK, LocalAchievementData? completedChallenge)
    {
        if (completedChallenge is null || GetCompletedChallengesForAMission(missionPK) is not { } entries)
            return;

        // Only the state is copied; the stored object stays, and other values of the new one are
        // ignored.
        if (entries.Find(entry => entry.m_pk == completedChallenge.m_pk) is { } existing)
            existing.m_completionState = completedChallenge.m_completionState;
        else
            entries.Add(completedChallenge);
    }

    public static List<LocalAchievementData> GetCompletedAchievements() => LoadedPlayerData.completedAchievements;
    public static bool IsCompletedAchievement(string achievementPK) => Has(GetCompletedAchievements(), achievementPK);

    /// <summary>Doesn't save.</summary>
    public static void AddCompletedAchievement(LocalAchievementData? completedAchievement)
    {
        if (completedAchievement is null)
            return;

        var entries = GetCompletedAchievements();
        var index = entries.FindIndex(entry => entry.m_pk == completedAchievement.m_pk);
        // Replacing in place keeps one entry per key and its position.
        if (index >= 0)
            entries[index] = completedAchievement;
        else
            entries.Add(completedAchievement);
    }
}
