/*
 * Keeps one analyst for each achievement still to be reached and takes it off the list once its
 * conditions are met. Init must run first: it subscribes to the signals and fills the list. From
 * then on a stat change passes through OnStatChanged, UpdateStats and UpdateCompletionStatus to
 * SetRecentlyComplete, which saves, pays and announces. Reached goals wait in
 * recentlyCompletedAnalysts until CompleteAllRecentlyComplete records them as complete.
 * Achievements belong to no mission, so the missionPK parameters have no effect here.
 */
namespace Kestrova;

/// <summary>
/// Follows the achievements of the whole game. What is reached is noted and paid in one save, so a killed game has both or neither; screens
/// show it afterwards.
/// </summary>
public sealed class GlobalAchievementManager : SingletonGoalManager<GlobalAchievementManager>
{
    List<AnalystScript> analysts = [];

    /// <summary>Achievements that are still to be reached.</summary>
    public IReadOnlyList<AnalystScript> Analysts => analysts;

    public override void Init()
    {
        Listen(MessageManagerScript.AchievementActivationChangeList, OnActivationChange);
        Listen(MessageManagerScript.StatChangedEventList, OnStatChanged);
        GetAndBuildAnalysts();
        // Loaded progress may already meet a goal's conditions, and no further stat change need
        // come to reveal it.
        UpdateCompletionStatus(analysts, "");
    }

    public override void GetAndBuildAnalysts() => analysts = StaticAchievementManager.BuildAnalysts(GetIncompleteAchievements(""), loadProgress: true);

    public override List<AchievementStaticData> GetIncompleteAchievements(string missionPK) =>
        StaticAchievementManager.GetIncompleteAchievementsFromLists(StaticDataFinder.GetAllAchievements(),
            PersistentDataManager.GetCompletedAchievements());

    public override List<AnalystScript> GetActiveAnalysts(string missionPK) =>
        StaticAchievementManager.GetActiveAnalystsFromList(analysts);

    /// <summary>
    /// Returns false for a reached achievement, since its analyst has left the list;
    /// AchievementSeries.Progress then reports a full share of 1.
    /// </summary>
    public override bool TryGetAnalystFromAchievementPK(string achievementPK, out AnalystScript? analystToReturn, string missionPK = "")
    {
        analystToReturn = analysts.Find(analyst => analyst.m_AchievementPK == achievementPK);
        return analystToReturn != null;
    }

    protected override void OnStatChanged(string statName, float changeAmount, StatChangeType changeType, UniqueUnitType unit)
    {
        var stat = StatsKey.Parse(statName);
        if (!IsCounted(stat))   // most don't, and each shot changes several
            return;

        UpdateStats(analysts, stat, changeAmount, changeType);
        UpdateCompletionStatus(analysts, "");
    }

    /// <summary>
    /// Looks at started and stopped goals alike, as UpdateStats does, so the two agree on which
    /// stats matter.
    /// </summary>
    bool IsCounted(StatsKey stat)
    {
        foreach (var analyst in analysts)
            foreach (var condition in analyst.m_Conditions)
                if (condition.m_statKey == stat)
                    return true;

        return false;
    }

    protected override void UpdateStats(List<AnalystScript> analysts, StatsKey stat, float changeAmount, StatChangeType changeType)
    {
        foreach (var analyst in analysts)
            foreach (var condition in analyst.m_Conditions)
                if (condition.m_statKey == stat)
                    condition.ChangeCount(changeAmount, changeType);
    }

    /// <summary>Notes what was reached. The reward of one achievement may complete another.</summary>
    protected override void UpdateCompletionStatus(List<AnalystScript> analysts, string missionPK)
    {
        // FindAll copies the matches, so SetRecentlyComplete can remove from the list meanwhile.
        // If A and B are met and A's reward completes C, the nested call finds B and C; the outer
        // loop then comes to B again, which the check for completed achievements has to turn away.
        foreach (var analyst in analysts.FindAll(analyst => analyst.AreAllConditionsMet()))
            SetRecentlyComplete(analyst, missionPK);
    }

    protected override void UpdateAnalystActivations(ActivationContext activationChange)
    {
        foreach (var analyst in analysts)
            if (analyst.m_ActivateContext == activationChange)
                StaticAchievementManager.ActivateAnalyst(analyst, activate: true);
    }

    protected override void UpdateAnalystDeactivations(ActivationContext activationChange)
    {
        // SetRecentlyComplete removes from the analysts field during this loop, so
        // GetActiveAnalysts has to hand out a separate list.
        foreach (var analyst in GetActiveAnalysts(""))
        {
            if (analyst.m_DeactivateContext != activationChange)
                continue;

            // The conditions are checked before the goal is stopped, so that one met at this very
            // moment still counts.
            if (analyst.AreAllConditionsMet())
                SetRecentlyComplete(analyst, "");

            StaticAchievementManager.ActivateAnalyst(analyst, activate: false);
        }
    }

    protected override void SetRecentlyComplete(AnalystScript analyst, string missionPK)
    {
        // Removal comes first, so that stat changes set off by the reward don't find this analyst
        // again. One without a record is dropped unpaid.
        analysts.Remove(analyst);
        if (PersistentDataManager.IsCompletedAchievement(analyst.m_AchievementPK)
            || StaticDataFinder.GetAchievementFromPK(analyst.m_AchievementPK) is not { } achievement)
            return;

        using (PersistentDataManager.SaveTogether())
        {
            SaveCompletion(analyst, CompletionState.recentlyComplete);
            PersistentDataManager.AddAcheiementReward(achievement);
            PersistentDataManager.SavePlayerData();
        }

        // Announcements follow the closed save, so whoever reacts to them finds the achievement
        // recorded and paid.
        PersistentDataManager.achievementsToDisplay.Add(analyst);
        MessageManagerScript.AchievementProgressedEvent(analyst);   // the achievement is complete
        recentlyCompletedAnalysts.Add(analyst);
        SocialManagerScript.OnAchievementProgress(analyst);
        Rudid_Analytics_Adapter.TrackAchievementUnlocked(achievement);
    }

    public override void CompleteAllRecentlyComplete()
    {
        // Stores each goal again under the same key, now as complete; no reward is paid here.
        recentlyCompletedAnalysts.ForEach(analyst => SaveCompletion(analyst, CompletionState.complete));
        recentlyCompletedAnalysts.Clear();
    }

    static void SaveCompletion(AnalystScript analyst, CompletionState state) =>
        PersistentDataManager.AddCompletedAchievement(new() { m_pk = analyst.m_AchievementPK, m_completionState = state });
}
