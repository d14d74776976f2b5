/*
 * Counts statistics for the mission's objective and records once per flight that it was reached.
 * OnStatChanged passes each change to UpdateStats, which hands a met objective to
 * SetRecentlyComplete. Unlike a finished challenge, the analyst stays in its list with its
 * conditions met, so reachedObjective has to stop repeated completions until the next MissionStart
 * clears it.
 */
namespace Kestrova;

/// <summary>Follows the objective of the mission that is being played: the one thing that it asks of the player.</summary>
public sealed class MissionObjectiveManager : MissionGoalManager<MissionObjectiveManager>
{
    /// <summary>The objective that was reached in this flight. It counts once.</summary>
    AnalystScript? reachedObjective;

    public override List<AchievementStaticData> GetIncompleteAchievements(string missionPK) =>
        StaticAchievementManager.GetIncompleteAchievementsFromLists(StaticDataFinder.GetObjectivesFromMission(missionPK) ?? [],
            PersistentDataManager.GetCompletedObjectivesForAMission(missionPK));

    /// <summary>Makes the analyst of the mission's objective. An objective that was reached before can be reached again.</summary>
    public override void GetAndBuildAnalystsForMission(string missionPK)
    {
        // Unknown missions have no key and are skipped. A mission without an objective keeps the
        // list it has.
        if (AnalystsDictionary.ContainsKey(missionPK) && StaticDataFinder.GetObjectiveFromMission(missionPK) is { } objective)
            AnalystsDictionary[missionPK] = StaticAchievementManager.BuildAnalysts(objective);
    }

    public override void OnActivationChange(ActivationContext activationChange)
    {
        // Cleared before the base acts on the change, so a completion that follows from it counts
        // for the new flight.
        if (activationChange == ActivationContext.MissionStart)
            reachedObjective = null;

        base.OnActivationChange(activationChange);
    }

    protected override void OnStatChanged(string statName, float changeAmount, StatChangeType changeType, UniqueUnitType unit)
    {
        if (Current is { Count: > 0 } analysts)
            UpdateStats(analysts, StatsKey.Parse(statName), changeAmount, changeType);
    }

    protected override void UpdateStats(List<AnalystScript> analysts, StatsKey stat, float changeAmount,
        StatChangeType changeType)
    {
        // Update is true only if the goal counts this statistic, so unrelated changes trigger no
        // check. Nothing leaves the list here, so the loop needs no copy.
        foreach (var analyst in analysts)
            if (Update(analyst, stat, changeAmount, changeType) && analyst.AreAllConditionsMet())
                SetRecentlyComplete(analyst, CurrentMission!);
    }

    protected override void UpdateCompletionStatus(List<AnalystScript> analysts, string missionPK)
    {
        foreach (var analyst in analysts)
            if (analyst.AreAllConditionsMet())
                SetRecentlyComplete(analyst, missionPK);
    }

    protected override void SetRecentlyComplete(AnalystScript analyst, string missionPK)
    {
        if (reachedObjective == analyst)
            return;

        // Set before the event below: if that statistic leads back here, the objective is already
        // marked and doesn't count twice.
        reachedObjective = analyst;
        // When the objective was reached in an earlier flight, only this entry is left out; the
        // statistic and recentlyCompletedAnalysts still follow.
        if (!PersistentDataManager.IsCompletedObjective(missionPK, analyst.m_AchievementPK))
            Complete(missionPK, ToAchievementData(analyst, CompletionState.recentlyComplete));

        MessageManagerScript.IncStatEvent("MissionCompleted" + missionPK, 1, UniqueUnitType.None);
        recentlyCompletedAnalysts.Add(analyst);
    }

    protected override void Complete(string missionPK, LocalAchievementData achievement) =>
        PersistentDataManager.AddCompletedObjective(missionPK, achievement, forceAdd: false);
}
