/*
 * Fills each mission up to three open challenges outside a match, counts statistics for them and
 * notes finished ones in the save. A changed statistic runs through OnStatChanged to UpdateStats
 * and then UpdateCompletionStatus, where met challenges leave the list through SetComplete and
 * gather in recentlyCompletedAnalysts. Their places stay empty until OnMissionEndEvent or
 * ManuallyComplete calls GetAndBuildAnalystsForMission. In a match that refill does nothing, and
 * SetPvpChallengs supplies the list instead.
 */
namespace Kestrova;

/// <summary>Follows the challenges of the mission that is being played.</summary>
public sealed partial class MissionChallengeManager : MissionGoalManager<MissionChallengeManager>
{
    /// <summary>Challenges that a mission has open at once.</summary>
    const int MAX_ACTIVE_CHALLENGES = 3;

    public override void Init()
    {
        base.Init();
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEndEvent);
        Listen(MessageManagerScript.MissionStartEventList, OnMissionStartEvent);
        Listen(MessageManagerScript.ChallengeCompletedEventList, SetLastEndedChallenge);
        Listen(MessageManagerScript.ChallengeFailedEventList, SetLastEndedChallenge);
        Listen(MessageManagerScript.NewChallengeEventList, OnNewChallengeActivated);
    }

    /// <summary>
    /// Keeps the order of the static data, which decides what challenges come next. An entry in the
    /// save excludes a challenge even if its state is only recentlyComplete.
    /// </summary>
    public override List<AchievementStaticData> GetIncompleteAchievements(string missionPK) =>
        StaticAchievementManager.GetIncompleteAchievementsFromLists(StaticDataFinder.GetChallengesFromMission(missionPK),
            PersistentDataManager.GetCompletedChallengesForAMission(missionPK));

    /// <summary>Fills the mission's challenges up once fewer than three are open. All of them begin anew.</summary>
    public override void GetAndBuildAnalystsForMission(string missionPK)
    {
        // An unknown mission gives null and returns here as well, while an empty list goes on.
        // Example: one of three challenges was completed, so Count is 2, and the first three
        // incomplete ones get new analysts, including the two that were open.
        if (PersistentDataManager.IsMatch || GetAnalysts(missionPK) is not { Count: < MAX_ACTIVE_CHALLENGES })
            return;

        var next = GetIncompleteAchievements(missionPK).Take(MAX_ACTIVE_CHALLENGES).ToList();
        AnalystsDictionary[missionPK] = StaticAchievementManager.BuildAnalysts(next, loadProgress: false);
        // No record left although the mission has challenges means that all are completed. A
        // mission without challenges reports nothing.
        if (next.Count == 0 && StaticDataFinder.GetChallengesFromMission(missionPK).Count > 0)
            MessageManagerScript.IncStatEvent("ChallengesCompleted" + missionPK, 1, UniqueUnitType.None);
    }

    protected override void OnStatChanged(string statName, float changeAmount, StatChangeType changeType, UniqueUnitType unit)
    {
        if (Current is not { Count: > 0 } analysts)
            return;

        // The whole list is counted first and completed after that, because completing removes
        // analysts and would break the loop in UpdateStats.
        UpdateStats(analysts, StatsKey.Parse(statName), changeAmount, changeType);
        UpdateCompletionStatus(analysts, CurrentMission!);
    }

    /// <summary>Challenges of a match that wait for their turn don't count yet.</summary>
    protected override bool IsWaiting(AnalystScript analyst) =>
        analyst is { m_ActivateContext: ActivationContext.CustomStart, m_Active: false };

    /// <summary>
    /// A time event reaches every challenge that counts this statistic, but its amount may be the
    /// time of another one. So each gets its own: with challenges running for 10 and 40 seconds, an
    /// event that carries 10 still gives them 10 and 40.
    /// </summary>
    protected override float AmountFor(AnalystScript analyst, StatsKey stat, float amount)
    {
        if (stat == StatsKey.ChallengeDuration)
            return analyst.ElapsedTime;

        return stat == StatsKey.ChallengeTimer ? PersistentDataManager.GetTimeScale : amount;   // the present time in seconds, despite the name
    }

    protected override void UpdateStats(List<AnalystScript> analysts, StatsKey stat, float changeAmount,
        StatChangeType changeType)
    {
        foreach (var analyst in analysts)
            Update(analyst, stat, changeAmount, changeType);
    }

    /// <summary>Challenges whose units are marked. In a match only the one for rocket soldiers is among them: they are hard to tell from others.</summary>
    public List<AchievementStaticData> GetChallengesWithMarkedUnits(string missionPK)
    {
        if (!PersistentDataManager.IsMatch)
            return GetActiveAchievements(missionPK);

        var challenge = PVP_ChallengesManager.Self.GetCurrentChallenge?.AchievementData;
        return challenge is { targetType: nameof(UnitType.SoldierRPG) } ? [challenge] : [];
    }

    bool IsMet(AnalystScript analyst) => !IsWaiting(analyst) && analyst.AreAllConditionsMet();

    protected override void UpdateCompletionStatus(List<AnalystScript> analysts, string missionPK)
    {
        // FindAll makes a new list, so SetComplete can remove from the original during the loop.
        foreach (var analyst in analysts.FindAll(IsMet))
            SetRecentlyComplete(analyst, missionPK);
    }

    /// <summary>Updates the challenges that measure time.</summary>
    public void UpdatePerSecond()
    {
        if (Current is not { Count: > 0 } analysts)
            return;

        // Loops over a copy, since a raised statistic can complete a challenge and take it out of
        // the list.
        foreach (var analyst in analysts.FindAll(analyst => analyst.m_Active))
            foreach (var condition in analyst.m_Conditions)
                if (condition.m_statKey == StatsKey.ChallengeDuration)
                    MessageManagerScript.SetStatEvent("ChallengeDuration", analyst.ElapsedTime, UniqueUnitType.None);
                else if (condition.m_statKey == StatsKey.ChallengeTimer)
                    MessageManagerScript.SetStatEvent("ChallengeTimer", PersistentDataManager.GetTimeScale, UniqueUnitType.None);
    }

    protected override void SetRecentlyComplete(AnalystScript analyst, string missionPK)
    {
        if (SetComplete(analyst, missionPK, CompletionState.recentlyComplete))
            recentlyCompletedAnalysts.Add(analyst);
    }

    /// <summary>False for a challenge that the save knows as completed.</summary>
    bool SetComplete(AnalystScript analyst, string missionPK, CompletionState state)
    {
        // Removed even if the save already has it, so that it stops counting. The save is changed
        // before the event is raised, so listeners find the challenge completed there.
        GetAnalysts(missionPK)?.Remove(analyst);
        if (PersistentDataManager.IsCompletedChallenge(missionPK, analyst.m_AchievementPK))
            return false;

        Complete(missionPK, ToAchievementData(analyst, state));
        MessageManagerScript.ChallengeCompletedEvent(analyst);
        return true;
    }

    protected override void Complete(string missionPK, LocalAchievementData achievement) =>
        PersistentDataManager.AddCompletedChallenge(missionPK, achievement);

    /// <summary>Completes a challenge that the player paid to skip.</summary>
    public void ManuallyComplete(string achievementPK, string missionPK)
    {
        if (!TryGetAnalystFromAchievementPK(achievementPK, out var analyst, missionPK))
            return;

        // The state is complete at once, without the stop in recentlyCompletedAnalysts that
        // challenges met in play make.
        if (SetComplete(analyst!, missionPK, CompletionState.complete) && PluginKeyMaster.Instance.OnlineMode)
            GameSync.SaveGameOnServer();

        GetAndBuildAnalystsForMission(missionPK);
    }

    public void SetChallengeCompleted(int index) => SetChallengeCompleted(Current?.ElementAtOrDefault(index));

    public void SetChallengeCompleted(AnalystScript? analyst)
    {
        if (analyst is null || Current is not { } analysts)
            return;

        // Takes the usual way to completion, so save and event follow. A match challenge that
        // still waits isn't completed, as IsMet leaves it out.
        analyst.SetCompleted();
        UpdateCompletionStatus(analysts, CurrentMission!);
    }

    void OnMissionEndEvent(MissionState endState)
    {
        MissionManagerScript.SaveStatistics();
        Prefs.Set("zombieKills", (int)StatManagerScript.GetStat("AnyZombieEnemiesKilledByPlayer"));
        Prefs.Set("zombieLargeKills", (int)StatManagerScript.GetStat("Zombie_BoomshinerEnemiesKilledByPlayer"));
        Prefs.Set("zombieSuperKills", (int)StatManagerScript.GetStat("Zombie_WreckerEnemiesKilledByPlayer"));
        // The outcome of the mission makes no difference: places freed during it are filled after
        // a defeat too.
        if (CurrentMission is { } mission)
            GetAndBuildAnalystsForMission(mission);
    }
}
