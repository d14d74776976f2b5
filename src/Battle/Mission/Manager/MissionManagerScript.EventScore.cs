using ScoringSystem;

namespace Kestrova;

/// <summary>A live event may score by rules of its own.</summary>
public sealed partial class MissionManagerScript
{
    /// <summary>A live event's own scoring rules; null when kills score as usual.</summary>
    ScoreConfig? scoreConfig;

    /// <summary>The points of the latest kill. Only the multiplier and the seconds won go on through the mission.</summary>
    readonly ScoreMultiplierValue scoreMultiplierValue = new(0, 1);

    /// <summary>The multiplier of the latest kill that a live event's own rules scored, kept for the statistics; 0 before the first. Nothing is multiplied by it.</summary>
    public static int MissionScoreMultiplier
    {
        get => state.Value.ScoreMultiplier;
        private set => state.Value.ScoreMultiplier = value;
    }

    /// <summary>The live event that is being flown; null in other modes, in which <see cref="EventManager.currentEvent"/> keeps the last event.</summary>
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

    /// <summary>Scores kills by the event's own rules. <paramref name="value"/> is the amount by which the statistic has changed.</summary>
    void UpdateLiveEventMissionScore(string stat, float value, UniqueUnitType unit)
    {
        if (unit == UniqueUnitType.None || stat is not (KillsByPlayer or "AlliesKilledByPlayer"))
            return;

        scoreMultiplierValue.Reset(Modifier.SCORE);
        if (scoreConfig!.GetScore(unit) is { } rule)
            scoreMultiplierValue.Modify(rule);
        else
            scoreMultiplierValue.SetMultiplier(EventMultiplier * value);

        foreach (var lossRule in m_LossRules)
            if (lossRule.m_Condition == LossCondition.TimeExpired)
            {
                var end = lossRule.m_Threshold + scoreMultiplierValue.Time;
                MessageManagerScript.MissionIsTimeContrained(end);
                CancelCall(MissionLossTimer);
                lossTime = end;
                After(end - MissionTime, MissionLossTimer);
            }

        MissionScoreMultiplier = (int)scoreMultiplierValue.Multiplier;
        var score = (int)scoreMultiplierValue.Score;
        AddScore(score, scoreMultiplierValue.Multiplier);
        SetStatistic("MissionScoreEventMultiplier", MissionScoreMultiplier);
    }
}
