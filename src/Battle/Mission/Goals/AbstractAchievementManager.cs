namespace Kestrova;

/// <summary>Follows goals: feeds them what happens, starts and stops them, and notes which are reached.</summary>
public abstract class AbstractAchievementManager
{
    protected readonly List<AnalystScript> recentlyCompletedAnalysts = [];

    Action? removeListeners;

    /// <summary>Goals that were reached since the results were last shown.</summary>
    public List<AnalystScript> RecentlyCompletedAnalysts => recentlyCompletedAnalysts;

    public abstract void Init();

    /// <summary>Makes the analysts of all goals that this manager follows, in place of the present ones.</summary>
    public abstract void GetAndBuildAnalysts();

    /// <summary>Goals that are shown now, started or not. Null for a mission that isn't known.</summary>
    public abstract List<AnalystScript>? GetActiveAnalysts(string missionPK);
    public abstract List<AchievementStaticData> GetIncompleteAchievements(string missionPK);
    public abstract bool TryGetAnalystFromAchievementPK(string achievementPK, out AnalystScript? analystToReturn,
        string missionPK);
    protected abstract void OnStatChanged(string statName, float changeAmount, StatChangeType changeType, UniqueUnitType unit);

    /// <summary>Starts or stops tracking the goals that name this moment, such as the start of a mission.</summary>
    public virtual void OnActivationChange(ActivationContext activationChange)
    {
        UpdateAnalystActivations(activationChange);
        UpdateAnalystDeactivations(activationChange);
    }

    protected abstract void UpdateStats(List<AnalystScript> analysts, StatsKey stat, float changeAmount,
        StatChangeType changeType);
    protected abstract void UpdateCompletionStatus(List<AnalystScript> analysts, string missionPK);
    protected abstract void UpdateAnalystActivations(ActivationContext activationChange);
    protected abstract void UpdateAnalystDeactivations(ActivationContext activationChange);
    protected abstract void SetRecentlyComplete(AnalystScript analyst, string missionPK);

    /// <summary>Saves the goals in <see cref="RecentlyCompletedAnalysts"/> as complete, and empties that list.</summary>
    public abstract void CompleteAllRecentlyComplete();

    /// <summary>The records of the goals that are shown now, started or not.</summary>
    public List<AchievementStaticData> GetActiveAchievements(string missionPK) =>
    [
        .. (GetActiveAnalysts(missionPK) ?? [])
            .Select(analyst => StaticDataFinder.GetAchievementFromPK(analyst.m_AchievementPK)).OfType<AchievementStaticData>(),
    ];

    protected void OnStatReset(string statName) => OnStatChanged(statName, 0, StatChangeType.Set, UniqueUnitType.None);

    protected void Listen<TCall>(SignalOf<TCall> signal, TCall call) where TCall : Delegate
    {
        signal.Add(call);
        removeListeners += () => signal.Remove(call);
    }

    public virtual void Destroy()
    {
        removeListeners?.Invoke();
        removeListeners = null;
    }
}
