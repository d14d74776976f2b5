namespace Kestrova;

/// <summary>Follows the goals of the mission that is being played. Every mission has a list of its own.</summary>
public abstract class MissionGoalManager<T> : SingletonGoalManager<T> where T : MissionGoalManager<T>, new()
{
    /// <summary>A statistic that is set to less than this begins anew.</summary>
    const float ResetThreshold = 0.000001f;

    public Dictionary<string, List<AnalystScript>> AnalystsDictionary { get; } = [];

    protected static string? CurrentMission => PersistentDataManager.playerData?.selectedMission?.pk;

    protected List<AnalystScript>? Current => GetAnalysts(CurrentMission);

    /// <summary>All analysts of a mission: an empty list until they are made, null for an unknown mission.</summary>
    protected List<AnalystScript>? GetAnalysts(string? missionPK) =>
        missionPK is null ? null : AnalystsDictionary.GetValueOrDefault(missionPK);

    public override void Init()
    {
        Listen(MessageManagerScript.AchievementActivationChangeList, OnActivationChange);
        Listen(MessageManagerScript.StatResetEventList, OnStatReset);
        Listen(MessageManagerScript.StatChangedEventList, OnStatChanged);
        GetAndBuildAnalysts();
    }

    public override void GetAndBuildAnalysts()
    {
        var missions = StaticDataFinder.GetAllMissions();
        foreach (var mission in missions)
            AnalystsDictionary[mission.pk] = [];

        foreach (var mission in missions)
            GetAndBuildAnalystsForMission(mission.pk);
    }

    /// <summary>Makes the analysts of a mission, and puts them into <see cref="AnalystsDictionary"/>.</summary>
    public abstract void GetAndBuildAnalystsForMission(string missionPK);

    public override List<AnalystScript>? GetActiveAnalysts(string missionPK) =>
        GetAnalysts(missionPK) is { } analysts ? StaticAchievementManager.GetActiveAnalystsFromList(analysts) : null;

    public override bool TryGetAnalystFromAchievementPK(string achievementPK, out AnalystScript? analystToReturn, string missionPK)
    {
        analystToReturn = GetAnalysts(missionPK)?.Find(analyst => analyst.m_AchievementPK == achievementPK);
        return analystToReturn != null;
    }

    /// <summary>Passes a change of a statistic on to a goal. True if the goal counts this statistic. Setting it to 0 starts the whole goal anew.</summary>
    protected bool Update(AnalystScript analyst, StatsKey stat, float amount, StatChangeType changeType)
    {
        var isCounted = false;
        foreach (var condition in analyst.m_Conditions)
        {
            if (condition.m_statKey != stat)
                continue;

            if (changeType == StatChangeType.Set && amount < ResetThreshold)
                analyst.ResetEventConditions(false);

            if (!IsWaiting(analyst))
                condition.ChangeCount(AmountFor(analyst, stat, amount), changeType);

            isCounted = true;
        }

        return isCounted;
    }

    /// <summary>Nothing counts for a goal that waits for its turn.</summary>
    protected virtual bool IsWaiting(AnalystScript analyst) => false;

    /// <summary>The amount to count. Goals that measure time replace it.</summary>
    protected virtual float AmountFor(AnalystScript analyst, StatsKey stat, float amount) => amount;

    protected override void UpdateAnalystActivations(ActivationContext activationChange)
    {
        foreach (var analyst in Current ?? [])
            if (analyst.m_ActivateContext == activationChange)
                StaticAchievementManager.ActivateAnalyst(analyst, activate: true);
    }

    protected override void UpdateAnalystDeactivations(ActivationContext activationChange)
    {
        foreach (var analyst in StaticAchievementManager.GetActiveAnalystsFromList(Current ?? []))   // those that are shown, started or not
        {
            if (analyst.m_DeactivateContext != activationChange)
                continue;

            if (analyst.AreAllConditionsMet())
                SetRecentlyComplete(analyst, CurrentMission!);

            StaticAchievementManager.ActivateAnalyst(analyst, activate: false);
        }
    }

    public override void CompleteAllRecentlyComplete()
    {
        foreach (var analyst in recentlyCompletedAnalysts)
            if (CurrentMission is { } mission)
                Complete(mission, ToAchievementData(analyst, CompletionState.complete));

        recentlyCompletedAnalysts.Clear();
    }

    /// <summary>Notes the goal in the save.</summary>
    protected abstract void Complete(string missionPK, LocalAchievementData achievement);

    protected static LocalAchievementData ToAchievementData(AnalystScript analyst, CompletionState state) =>
        new() { m_pk = analyst.m_AchievementPK, m_completionState = state };
}
