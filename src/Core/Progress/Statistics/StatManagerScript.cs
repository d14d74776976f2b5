namespace Kestrova;

/// <summary>Counts the running mission's statistics, and hands them over to the player's progress when the next scene is there.</summary>
public sealed class StatManagerScript : LastingManager<StatManagerScript>
{
    const string MenuSceneName = "frontend_F";

    readonly float[] m_StatList = new float[StatsKey.Names.Length];

    /// <summary>The part of <see cref="m_StatList"/> that the player's progress has already.</summary>
    readonly float[] addedStats = new float[StatsKey.Names.Length];

    /// <summary>0 for what wasn't counted.</summary>
    public static float GetStat(string name) => GetStat(StatsKey.Parse(name));
    public static float GetStat(StatsKey key) => Instance.m_StatList[key.Number];

    /// <summary>The sum over all missions, with the running one.</summary>
    public static float GetTotal(string name) => GetStat(name) - Instance.addedStats[StatsKey.Parse(name).Number]
        + (PersistentDataManager.GetStats(name)?.statValue ?? 0);

    protected override void OnCreated()
    {
        base.OnCreated();
        Owner.Tag = "StatManager";
        Listen(MessageManagerScript.IncStatEventList, OnIncStat);
        Listen(MessageManagerScript.SetStatEventList, OnSetStat);
        Listen(Scene.Loaded, OnSceneLoaded);
    }

    void OnIncStat(string stat, float amount, UniqueUnitType unit)
    {
        if (Find(stat, amount) is not { } key)
            return;

        m_StatList[key.Number] += amount;
        RaiseChange(stat, amount, StatChangeType.Add, unit);
    }

    /// <summary>
    /// Null for an unknown name, which would share one counter with others, and for an amount that isn't finite, which would stay in the
    /// save for good.
    /// </summary>
    static StatsKey? Find(string stat, float amount)
    {
        var key = StatsKey.Parse(stat);
        if (!key.IsKnown)
            Game.Current.Log.Error($"There is no statistic '{stat}'.");

        return key.IsKnown && float.IsFinite(amount) ? key : null;
    }

    void OnSetStat(string stat, float amount, UniqueUnitType unit)
    {
        if (Find(stat, amount) is not { } key || m_StatList[key.Number] == amount)
            return;

        m_StatList[key.Number] = amount;
        RaiseChange(stat, amount, StatChangeType.Set, unit);
    }

    /// <summary>Catches errors of listeners, so that they don't stop the unit that fires or dies.</summary>
    static void RaiseChange(string stat, float amount, StatChangeType changeType, UniqueUnitType unit)
    {
        try
        {
            MessageManagerScript.StatChangedEvent(stat, amount, changeType, unit);
        }
        catch (Exception error)
        {
            Game.Current.Report(error);
        }
    }

    void OnSceneLoaded(string scene)
    {
        if (Prefs.GetText(LoadingScene.NextSceneKey) is not ("" or MenuSceneName))
            Prefs.Set("MissionDuration", 0f);

        ClearStats();
    }

    /// <summary>Adds the running mission's statistics to the player's progress. Doesn't save.</summary>
    public void AddStatsToProgress()
    {
        for (var key = 0; key < m_StatList.Length; key++)
        {
            var increase = m_StatList[key] - addedStats[key];
            if (increase == 0)
                continue;   // most statistics don't change, and would fill the save

            PersistentDataManager.UpdateStat(StatsKey.Names[key], increase);
            addedStats[key] = m_StatList[key];
        }
    }

    /// <summary>Adds the running mission's statistics to the player's progress, saves it, and starts again from 0.</summary>
    public void ClearStats()
    {
        var hasSave = PersistentDataManager.playerData != null;
        if (hasSave)
            AddStatsToProgress();

        Array.Clear(m_StatList);
        Array.Clear(addedStats);
        foreach (var name in StatsKey.Names)
            MessageManagerScript.StatResetEvent(name);

        if (!hasSave)
            return;

        PersistentDataManager.UpdatePlayerStats();
        PersistentDataManager.SaveStatData();
    }

    /// <summary>A player who leaves a survival mission early doesn't keep its statistics.</summary>
    protected override void OnQuit()
    {
        if (PersistentDataManager.playerData?.selectedMission != null
            && PersistentDataManager.GetCurrentMissionStaticData() is { type: not missionType.Survival })
            ClearStats();   // first adds them to the player's progress
    }
}
