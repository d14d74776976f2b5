using ScoringSystem;

namespace Kestrova;

/// <summary>A live event may score by rules of its own.</summary>
public sealed partial class MissionManagerScript
{
    /// <summary>The event's rules; null when it scores as usual.</summary>
    ScoreConfig? scoreConfig;
    ScoreMultiplierValue scoreMultiplierValue = new(0, 1);

    public static int MissionScoreMultiplier
    {
        get => state.Value.ScoreMultiplier;
        private set => state.Value.ScoreMultiplier = value;
    }

    /// <summary>The event that is flown. 'currentEvent' itself keeps the last one, also in the campaign.</summary>
    internal static EventData? CurrentEvent =>
        PersistentDataManager.gameMode == GameMode.LEMode ? HV_AsyncController.EventManager.currentEvent : null;

    static float EventMultiplier => CurrentEvent?.modeData.ScoreMultiplier ?? 1;

    void InitScoringSystem()
    {
        MissionScoreMultiplier = 0;
        if (CurrentEvent is not { useScoreConfig: true } current)
            return;

        scoreConfig = ScoringDataManager.Instance.GetConfig(GameMode.LEMode);
        scoreConfig?.FromString(current.scoreConfigData);
    }

    void UpdateLiveEventMissionScore(string stat, float value, UniqueUnitType unit)
    {
        if (unit == UniqueUnitType.None || stat is not (KillStatSuffix or "AlliesKilledByPlayer"))
            return;

        var running = scoreMultiplierValue;
        running.Reset(Modifier.SCORE);
        if (scoreConfig!.GetScore(unit) is { } rule)
            running.Modify(rule);
        else
            running.SetMultiplier(EventMultiplier * value);

        foreach (var limit in m_LossRules)
            if (limit.m_Condition == LossCondition.TimeExpired)
            {
                var end = limit.m_Threshold + running.Time;
                MessageManagerScript.MissionIsTimeContrained(end);
                CancelCall(MissionLossTimer);
                lossTime = end;
                After(end - MissionTime, MissionLossTimer);
            }

        MissionScoreMultiplier = (int)running.Multiplier;
        var score = (int)running.Score;
        AddScore(score, running.Multiplier);
        Note("MissionScoreEventMultiplier", MissionScoreMultiplier);
    }
}
